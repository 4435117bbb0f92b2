/*
 * Lays an item out as a wide picture over a body with its tags, a grid of attributes, and a foot
 * with server and price. The picture and the body are separate press areas, one above the other
 * and not nested, so a press runs either `ImagePreview` or `gotoDetail`, not both. The picture's
 * address and the server text come in ready, while the grid's cells are worked out here from the
 * item.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { Price } from '#/components/goods/Price';
import { Picture } from '#/components/picture/Picture';
import {
  CommonF7F8FC,
  CommonLightGrayColor,
  CommonLineColor,
  CommonTitleGrayColor,
} from '#/core/constants/colors';
import { fontSize, radius, space } from '#/core/constants/theme';
import { getAccountGridAttrs } from './cardTexts';
import { NewGoodsTagView } from './NewGoodsTagView';
import type { PictureCardProps } from './pictureCard';
import { surface } from './surface';

export function AccountLargeImageCard({
  item,
  picture,
  serverText,
  gotoDetail,
  ImagePreview,
}: PictureCardProps) {
  // An empty list leaves out the whole grid, because its padding and background would otherwise
  // show as a blank band.
  const cells = getAccountGridAttrs(item);

  // `gotoDetail` is optional: without it a press on the body does nothing.
  return (
    <View style={styles.card}>
      <Touchable label="查看商品截图" feedback="none" onPress={ImagePreview}>
        <Picture uri={picture} style={styles.picture} />
      </Touchable>
      <Touchable labelledByContent feedback="none" onPress={() => gotoDetail?.(item)} style={styles.body}>
        <NewGoodsTagView item={item} />
        {cells.length > 0 && (
          <View style={styles.grid}>
            {cells.map(({ label, value }, index) => (
              <View key={index} style={styles.cell}>
                <Text numberOfLines={1} style={styles.value}>
                  {value}
                </Text>
                <Text numberOfLines={1} style={styles.label}>
                  {label}
                </Text>
              </View>
            ))}
          </View>
        )}
        <View style={styles.foot}>
          <Text numberOfLines={1} style={styles.server}>
            {serverText}
          </Text>
          <Price amount={item.PromotionPrice} size={20} />
        </View>
      </Touchable>
    </View>
  );
}

/**
 * The cells share the grid's width evenly, so three cells get a third each. Values and labels are
 * held to one line, which keeps the labels level across the grid.
 */
const styles = StyleSheet.create({
  // The other cards' pictures don't reach the corners, so they do without a round clip, which slows down scrolling.
  card: { ...surface, overflow: 'hidden' },
  picture: { height: 162, backgroundColor: CommonLineColor },
  body: { paddingHorizontal: space.md, paddingVertical: 10, gap: space.sm },
  grid: {
    flexDirection: 'row',
    paddingVertical: space.sm,
    borderRadius: radius.md,
    backgroundColor: CommonF7F8FC,
  },
  cell: { flex: 1, gap: space.xxs },
  value: { fontSize: fontSize.note, fontWeight: 'bold', textAlign: 'center', color: CommonTitleGrayColor },
  label: { fontSize: 11, textAlign: 'center', color: CommonLightGrayColor },
  foot: { flexDirection: 'row', alignItems: 'center', gap: space.sm },
  server: { flex: 1, fontSize: fontSize.caption, color: CommonLightGrayColor },
});
