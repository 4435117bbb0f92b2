import { StyleSheet, Text, View } from 'react-native';
import { Price } from '#/components/goods/Price';
import { smallRendition } from '#/components/picture/address';
import { Picture } from '#/components/picture/Picture';
import { CommonLightGrayColor, CommonTitleGrayColor } from '#/core/constants/colors';
import { fontSize, radius, space } from '#/core/constants/theme';
import { saveNumber } from '#/core/money/format';
import type { NamedGoodsLine } from '#/core/orders/gameNames';

const PICTURE_SIDE = 60;
export const TEXT_INDENT = PICTURE_SIDE + space.md;

interface GoodsLineProps {
  line: Pick<NamedGoodsLine, 'Title' | 'route' | 'icon'> &
    Partial<Pick<NamedGoodsLine, 'DealPrice' | 'GoodsCount'>>;
  isCompact?: boolean;
  /** Stands at the end of the route's line. */
  note?: string;
  /** Strikes the price through, since a lower one is offered. */
  isPriceStruck?: boolean;
  /** Leaves out the price and the count. */
  hidesFigures?: boolean;
}

export function GoodsLine({ line, isCompact, note, isPriceStruck, hidesFigures }: GoodsLineProps) {
  const count = line.GoodsCount ?? '';
  return (
    <View style={styles.line}>
      <Picture uri={smallRendition(line.icon)} style={styles.picture} />
      <View style={styles.texts}>
        <Text numberOfLines={2} style={styles.title}>
          {line.Title}
        </Text>
        <View style={styles.figures}>
          <Text numberOfLines={1} style={[styles.note, styles.route]}>
            {line.route}
          </Text>
          {note && <Text style={styles.note}>{note}</Text>}
        </View>
        {!hidesFigures && (
          <View style={styles.figures}>
            {isPriceStruck ? (
              <Text style={[styles.note, styles.struck]}>
                {line.DealPrice !== undefined && `¥ ${saveNumber(line.DealPrice, 2)}`}
              </Text>
            ) : (
              <Price
                amount={line.DealPrice}
                size={fontSize.title}
                color={CommonTitleGrayColor}
                spaced
                perUnit
              />
            )}
            <Text style={styles.note}>{isCompact ? ` x${count}` : ` 共${count}件`}</Text>
          </View>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', gap: space.md },
  picture: { width: PICTURE_SIDE, height: PICTURE_SIDE, borderRadius: radius.lg },
  texts: { flex: 1, justifyContent: 'space-between', gap: space.xxs },
  title: { fontSize: fontSize.note, lineHeight: 18, color: CommonTitleGrayColor },
  route: { flex: 1 },
  struck: { textDecorationLine: 'line-through' },
  note: { fontSize: fontSize.caption, color: CommonLightGrayColor },
  figures: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between' },
});
