import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { Price } from '#/components/goods/Price';
import { Picture } from '#/components/picture/Picture';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { CommonPlateGrayColor, CommonWhite } from '#/core/constants/colors';
import { radius, space } from '#/core/constants/theme';
import { ChatDetailTitleTag } from './ChatDetailTitleTag';

interface ChatGoodsStripProps {
  picture: string | null | undefined;
  dealType: number | undefined;
  title: string | undefined;
  price: number | undefined;
  /** Why the buyer pays more or less than the price. */
  note?: string;
  /** Called for a press anywhere but on a button. */
  onPress?: () => void;
  /** Small buttons, which follow the price and wrap when they must. */
  children?: ReactNode;
}

/** The goods that a chat is about, above its messages. */
export function ChatGoodsStrip({
  picture,
  dealType,
  title,
  price,
  note,
  onPress,
  children,
}: ChatGoodsStripProps) {
  return (
    <View style={styles.strip}>
      {onPress && (
        <Touchable label="查看商品" feedback="highlight" onPress={onPress} style={StyleSheet.absoluteFill} />
      )}
      <View style={[styles.goods, onPress && styles.inert]}>
        <Picture uri={picture} style={styles.picture} />
        <View style={styles.title}>
          <ChatDetailTitleTag dealType={dealType} title={title} />
        </View>
      </View>
      <View style={styles.foot}>
        <View style={[styles.price, styles.inert]}>
          {price !== undefined && <Price amount={price} spaced />}
        </View>
        {children}
      </View>
      {note ? <Text style={[CommonStyle.text12LightStyle, styles.inert]}>{note}</Text> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  strip: {
    gap: space.sm,
    paddingHorizontal: space.md,
    paddingVertical: 10,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: CommonPlateGrayColor,
    backgroundColor: CommonWhite,
  },
  goods: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  picture: { width: 44, height: 44, borderRadius: radius.md },
  title: { flex: 1 },
  foot: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    pointerEvents: 'box-none',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: 6,
  },
  inert: { pointerEvents: 'none' },
  // As high as a price, which may load later.
  price: { flexGrow: 1, minHeight: 22 },
});
