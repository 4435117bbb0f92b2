import { useLayoutEffect } from 'react';
import { StyleSheet, Text } from 'react-native';
import { Button } from '#/components/controls/Button';
import { Page } from '#/components/layout/Page';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { space } from '#/core/constants/theme';
import { useCountdown } from '#/core/hooks/useCountdown';
import { useScreenFocused } from '#/core/navigation/useScreenFocused';
import { NoCardArt } from './NoCardArt';

const WAIT_SECONDS = 10;

interface NoBindBankCardContentViewProps {
  show: boolean;
  addBank(): void;
}

/** Stands in for the form while there is no card, and leads to the card setup by itself. */
export function NoBindBankCardContentView({ show, addBank }: NoBindBankCardContentViewProps) {
  const { seconds, running, start, stop } = useCountdown(addBank);
  const isSeen = useScreenFocused() && show;

  useLayoutEffect(() => {
    if (!isSeen) return;
    start(WAIT_SECONDS);
    return stop;
  }, [isSeen, start, stop]);

  if (!show) return null;
  return (
    <Page contentStyle={styles.page}>
      <NoCardArt />
      <Text role="heading" style={CommonStyle.text16BStyle}>
        您还没有设置提现银行卡！
      </Text>
      <Text style={[CommonStyle.text13LightGraryStyle, !running && styles.stopped]}>
        <Text style={CommonStyle.text13ThemeStyle}>{seconds}</Text>秒后自动进入提现银行卡设置
      </Text>
      <Button
        label="立即设置"
        onPress={() => {
          stop();
          addBank();
        }}
        style={styles.button}
      />
    </Page>
  );
}

const styles = StyleSheet.create({
  page: { alignItems: 'center', gap: space.md, paddingTop: 88 },
  // Keeps its place, so that the button does not move under the finger.
  stopped: { opacity: 0 },
  button: { width: 200, marginTop: space.lg },
});
