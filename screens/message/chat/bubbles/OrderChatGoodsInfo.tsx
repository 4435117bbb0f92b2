import { StyleSheet, Text, View } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { Price } from '#/components/goods/Price';
import { Picture } from '#/components/picture/Picture';
import type { ChatGoodsCard } from '#/core/api/imservice/chatMessage';
import { CommonTitleGrayColor, CommonWhite } from '#/core/constants/colors';
import { fontSize, radius, space } from '#/core/constants/theme';
import { useThrottledPress } from '#/core/hooks/useThrottledPress';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import { handleImageUrl } from '#/core/text/addresses';
import { readRecord, textOf } from '#/core/text/json';
import { BubbleFrame, type BubbleProps } from './BubbleFrame';

export function OrderChatGoodsInfo({ row, isSender }: BubbleProps) {
  const card = readRecord<ChatGoodsCard>(row.content.MsgContent);
  const open = useThrottledPress(() => NavigationHelper.goGoodsDetail(textOf(card?.ShopID)), 1000);
  if (!card) return null;

  return (
    <BubbleFrame row={row} isSender={isSender}>
      <Touchable labelledByContent onPress={open} style={[styles.card, isSender ? styles.own : styles.other]}>
        <Picture uri={handleImageUrl(textOf(card.GameIcon))} style={styles.icon} />
        <View style={styles.facts}>
          <Text numberOfLines={2} style={styles.title}>
            {textOf(card.Title)}
          </Text>
          <Price amount={Number(textOf(card.Price)) || 0} size={16} />
        </View>
      </Touchable>
    </BubbleFrame>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    gap: 10,
    width: 280,
    padding: space.md,
    borderRadius: 14,
    backgroundColor: CommonWhite,
  },
  own: { borderTopRightRadius: radius.xs },
  other: { borderTopLeftRadius: radius.xs },
  icon: { width: 64, height: 64, borderRadius: radius.md },
  facts: { flex: 1, justifyContent: 'space-between' },
  title: { fontSize: fontSize.body, lineHeight: 20, color: CommonTitleGrayColor },
});
