import { StyleSheet, Text } from 'react-native';
import { Button } from '#/components/controls/Button';
import { BottomBar } from '#/components/layout/BottomBar';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { space, themeTint } from '#/core/constants/theme';
import type { Quote } from './amounts';

export function PayBar({ quote, busy, toPay }: { quote: Quote; busy: boolean; toPay(): void }) {
  const { remark, buttonText, enabled } = quote;
  return (
    <BottomBar
      above={remark !== '' && <Text style={[CommonStyle.text12ThemeStyle, styles.remark]}>{remark}</Text>}
    >
      <Button label={buttonText} disabled={!enabled} busy={busy} onPress={toPay} style={styles.button} />
    </BottomBar>
  );
}

const styles = StyleSheet.create({
  remark: {
    paddingHorizontal: space.lg,
    paddingVertical: space.sm,
    lineHeight: 18,
    backgroundColor: themeTint,
  },
  button: { flex: 1 },
});
