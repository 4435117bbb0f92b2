import { useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button } from '#/components/controls/Button';
import { useHeaderAction } from '#/components/header/useHeaderAction';
import { FilledField } from '#/components/inputs/FilledField';
import { Card } from '#/components/layout/Card';
import { Page } from '#/components/layout/Page';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { cdKeysApi } from '#/core/api/gift/cdKeys';
import { CommonTitleGrayColor } from '#/core/constants/colors';
import { topBarHeight } from '#/core/constants/metrics';
import { fontSize, radius, space } from '#/core/constants/theme';
import { useSafeRequest } from '#/core/hooks/useSafeRequest';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { useThrottledPress } from '#/core/hooks/useThrottledPress';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import { call } from '#/core/request/call';
import type { Outcome } from '#/core/request/outcome';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { Helper } from '#/core/validation/emptiness';
import { GiftBackdrop } from './GiftBackdrop';
import { loadRedeemed } from './loadRedeemed';

const THROTTLE_MS = 1000;

export function CdkExchange() {
  const [code, setCode] = useState('');
  const { top } = useSafeAreaInsets();

  const openRecords = useThrottledPress(
    () => NavigationHelper.pushNextComponent('CdkExchangeList', ''),
    THROTTLE_MS,
  );
  useHeaderAction('兑换记录', openRecords, styles.records);

  const exchange = useSafeRequest((cdkey: string) => call(cdKeysApi.redeem, { cdkey }), findRedeemed);

  /** Looks for a code whose redemption got no answer. If the code was redeemed, another attempt would be refused. */
  async function findRedeemed(cdkey: string, sent: string): Promise<Outcome<boolean> | undefined> {
    // The lost answer was about another code. If the list has this code, it was redeemed on another day.
    if (cdkey !== sent) return undefined;
    const redeemed = await loadRedeemed(1);
    if (!redeemed.ok) return redeemed;
    const isOwn = redeemed.data?.PageResult?.some(({ CDKeyCode }) => CDKeyCode === cdkey.trim());
    return isOwn ? { ok: true, data: true } : undefined;
  }

  const redeem = useSubmitLock(async () => {
    if (Helper.isEmpty(code)) return ToastUtil.showText('CDKEY不能为空');
    const redeemed = await exchange(code);
    if (!redeemed.ok || !redeemed.data) return;
    ToastUtil.showText('兑换成功');
    setCode('');
  });
  const commite = useThrottledPress(redeem, THROTTLE_MS);

  return (
    <Page scroll>
      <GiftBackdrop headerHeight={top + topBarHeight} />
      <Card style={styles.card}>
        <Text role="heading" style={[CommonStyle.text18BStyle, styles.heading]}>
          CDK兑换
        </Text>
        <FilledField
          label="兑换码"
          placeholder="请输入兑换码"
          value={code}
          onChangeText={setCode}
          style={styles.input}
        />
        <Button label="确定兑换" busy={redeem.busy} onPress={commite} />
      </Card>
    </Page>
  );
}

const styles = StyleSheet.create({
  records: { fontWeight: 'normal', color: CommonTitleGrayColor },
  card: { gap: space.xl, padding: space.xl, borderRadius: radius.xl },
  heading: { textAlign: 'center' },
  input: { fontSize: fontSize.title },
});
