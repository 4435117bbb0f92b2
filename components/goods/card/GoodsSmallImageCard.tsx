/*
 * Lays an item out as a square picture beside a column of title, attributes, server and price. The
 * whole card is a press area that opens the item, so its padding and gaps react too. Inside it the
 * picture has a press of its own for the screenshots, and the column has the same press as the
 * card.
 */
import { StyleSheet, Text } from 'react-native';
import { TapArea } from '#/components/controls/TapArea';
import { Touchable } from '#/components/controls/Touchable';
import { AttributeChip } from '#/components/goods/AttributeChip';
import { Price } from '#/components/goods/Price';
import { Picture } from '#/components/picture/Picture';
import { CommonLightGrayColor, CommonLineColor } from '#/core/constants/colors';
import { fontSize, radius } from '#/core/constants/theme';
import { NewGoodsTagView } from './NewGoodsTagView';
import type { PictureCardProps } from './pictureCard';
import { surface } from './surface';

export function GoodsSmallImageCard({
  item,
  picture,
  serverText,
  attrs,
  gotoDetail,
  ImagePreview,
}: PictureCardProps & { attrs: string }) {
  const open = () => gotoDetail?.(item);

  // Without a picture address the frame is left out, and the column takes the full width.
  return (
    <TapArea onPress={open} style={styles.card}>
      {picture ? (
        <Touchable label="查看商品截图" feedback="none" onPress={ImagePreview} style={styles.frame}>
          <Picture uri={picture} style={styles.picture} />
        </Touchable>
      ) : null}
      <Touchable labelledByContent feedback="none" onPress={open} style={styles.column}>
        <NewGoodsTagView item={item} containerStyle={styles.title} />
        <AttributeChip text={attrs} />
        <Text numberOfLines={1} style={styles.server}>
          {serverText}
        </Text>
        <Price amount={item.PromotionPrice} size={20} style={styles.price} />
      </Touchable>
    </TapArea>
  );
}

/**
 * The frame keeps to the top instead of stretching, so the space under the picture belongs to the
 * card's press. The price's automatic top margin pushes it to the foot when the picture is taller
 * than the texts.
 */
const styles = StyleSheet.create({
  card: { ...surface, flexDirection: 'row', gap: 10, padding: 10 },
  frame: { alignSelf: 'flex-start' },
  picture: { width: 106, height: 106, borderRadius: radius.md, backgroundColor: CommonLineColor },
  column: { flex: 1, alignItems: 'flex-start', gap: 3 },
  title: { marginTop: -2 },
  server: {
    alignSelf: 'stretch',
    // Puts the price one point closer than the lines above are to each other.
    marginBottom: -1,
    fontSize: fontSize.caption,
    lineHeight: 17,
    color: CommonLightGrayColor,
  },
  price: { marginTop: 'auto', lineHeight: 22, textAlign: 'left' },
});
