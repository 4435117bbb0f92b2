import { StyleSheet, Text, View } from 'react-native';
import { Button } from '#/components/controls/Button';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { space } from '#/core/constants/theme';
import { mathRound } from '#/core/money/format';
import { inverseOf } from '#/core/money/offerRates';

interface RecommendedRatioProps {
  /** What a coin should cost, in yuan. */
  scale: number;
  unitName: string;
  onUse: () => void;
}

export function RecommendedRatio({ scale, unitName, onUse }: RecommendedRatioProps) {
  const perYuan = `1元=${mathRound(inverseOf(scale), 4)}${unitName}`;
  const perCoin = `1${unitName}=${mathRound(scale, 4)}元 `;
  return (
    <View style={styles.row}>
      <Text numberOfLines={2} style={[CommonStyle.text12SubTitleStyle, styles.text]}>
        {`推荐比例：${perYuan}，${perCoin}`}
      </Text>
      <Button label="使用" variant="outline" size="small" onPress={onUse} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.sm },
  text: { flex: 1 },
});
