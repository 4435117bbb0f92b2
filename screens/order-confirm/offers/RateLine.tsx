import { StyleSheet, Text, View } from 'react-native';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { space } from '#/core/constants/theme';

/**
 * An offer's price both ways: units per yuan, and yuan per unit. The second wraps below the first if space is short.
 */
export function RateLine({ perYuan, perUnit }: { perYuan: string; perUnit: string }) {
  return (
    <View style={styles.line}>
      <Text style={CommonStyle.text16BThemeStyle}>{perYuan}</Text>
      <Text style={CommonStyle.text12SubTitleStyle}>{perUnit}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'baseline',
    columnGap: space.md,
    rowGap: space.xxs,
  },
});
