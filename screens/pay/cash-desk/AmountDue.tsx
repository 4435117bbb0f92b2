import { StyleSheet, Text, View } from 'react-native';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { space } from '#/core/constants/theme';
import type { Quote } from './amounts';
import { RollingAmount } from './RollingAmount';

export function AmountDue({ quote: { total, saving } }: { quote: Quote }) {
  return (
    <View style={styles.block}>
      <RollingAmount amount={total} />
      {saving !== undefined && <Text style={CommonStyle.text13ThemeStyle}>{`已减${saving}元`}</Text>}
      <Text style={CommonStyle.text13LightGraryStyle}>应付金额</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { alignItems: 'center', gap: space.xxs, paddingTop: space.xl, paddingBottom: space.lg },
});
