import { StyleSheet, Text, View } from 'react-native';
import { Button } from '#/components/controls/Button';
import { ThemeColor } from '#/core/constants/colors';
import { fontSize, space, themeTint } from '#/core/constants/theme';
import { isFilled } from '#/core/validation/emptiness';
import type { GoodsTip } from '#/screens/goods-detail/detail/tips';

interface TipViewProps {
  tip: GoodsTip | undefined;
  reloadData: (shopNumber: string) => void;
}

/** Says why the goods cannot be bought, and leads from edited goods to their newer version. */
export function TipView({ tip, reloadData }: TipViewProps) {
  if (!tip || !isFilled(tip.text)) return null;
  return (
    <View role="alert" style={styles.strip}>
      <Text numberOfLines={2} style={styles.text}>
        {tip.text}
      </Text>
      {tip.text.includes('编辑') && (
        <Button
          label="点击查看最新商品"
          variant="outline"
          size="small"
          onPress={() => reloadData(tip.shopId)}
          style={styles.pill}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.sm,
    height: 38,
    paddingHorizontal: space.md,
    backgroundColor: themeTint,
  },
  text: { flexShrink: 1, fontSize: fontSize.note, color: ThemeColor },
  pill: { height: 24, paddingHorizontal: space.sm },
});
