import { useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { Button } from '#/components/controls/Button';
import { PageButton } from '#/components/controls/PageButton';
import { useHeaderMenu } from '#/components/header/useHeaderMenu';
import { BottomBar } from '#/components/layout/BottomBar';
import { Card } from '#/components/layout/Card';
import { Page } from '#/components/layout/Page';
import { RuledCard } from '#/components/layout/RuledCard';
import type { ExtractedAccountField } from '#/core/api/order/gameAccount';
import { ordersApi } from '#/core/api/order/orders';
import { CommonLightGrayColor } from '#/core/constants/colors';
import { fontSize, space } from '#/core/constants/theme';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import type { ScreenProps } from '#/core/navigation/routes';
import { call } from '#/core/request/call';
import { copyText } from '#/core/text/copyText';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { IdentityEntryRow } from '#/screens/order-detail/identity/IdentityEntryRow';
import { EXTRACTION } from '#/screens/order-detail/identity/scenes';
import { useIdentityCheck } from '#/screens/order-detail/identity/useIdentityCheck';
import { OrderSummaryCard } from '#/screens/order-detail/summary/OrderSummaryCard';
import { useOrderSummary } from '#/screens/order-detail/summary/useOrderSummary';
import { AccountInfoRow } from './AccountInfoRow';
import { copiedText, extractRows } from './accountRows';

/** Shows the bought game account to a buyer who has proved who they are. Kept only while the screen is open. */
export function ExtractAccount({ route }: ScreenProps<'ExtractAccount'>) {
  useHeaderMenu();
  const { orderID, isFirstCharge = false } = route.params;
  const summary = useOrderSummary(orderID, (options) =>
    call(ordersApi.detail, { orderId: orderID }, options),
  );
  const check = useIdentityCheck(EXTRACTION);
  const [rows, setRows] = useState<ExtractedAccountField[]>([]);
  const [isAllOpen, setAllOpen] = useState(false);
  const isExtracted = rows.length > 0;

  const submitClick = useSubmitLock(async () => {
    if (check.way === undefined) {
      ToastUtil.showText('获取默认验证方式失败，请等待');
      return check.retryWay();
    }
    const answer = await extractRows(
      { OrderId: orderID, VerifyCode: check.entry, VerifyType: check.way, Purpose: EXTRACTION.Purpose },
      isFirstCharge,
    );
    if (!answer.ok) return;
    if (Array.isArray(answer.data)) setRows(answer.data);
    else ToastUtil.showText('没有账号信息！');
  });

  return (
    <Page scroll footer={isExtracted && <CopyPanel text={copiedText(rows)} />}>
      <OrderSummaryCard orderID={orderID} summary={summary} showsTotalOnly={!summary.gameInfo} />
      {isExtracted ? (
        <RuledCard inset={space.lg}>
          {rows.map((row, index) => (
            <AccountInfoRow key={index} row={row} isAllOpen={isAllOpen} onOpenAll={() => setAllOpen(true)} />
          ))}
        </RuledCard>
      ) : (
        <>
          <Card flush>
            <IdentityEntryRow check={check} />
          </Card>
          <PageButton
            label="提取账号"
            disabled={!check.isComplete}
            busy={submitClick.busy}
            onPress={submitClick}
          />
        </>
      )}
    </Page>
  );
}

function CopyPanel({ text }: { text: string }) {
  return (
    <BottomBar style={styles.panel}>
      <Button label="一键复制" onPress={() => copyText(text, '账号信息已复制！')} />
      <Text style={styles.note}>提取账号后请及时修改游戏密码，并将可换绑资料换绑为自己的安全资料。</Text>
    </BottomBar>
  );
}

const styles = StyleSheet.create({
  panel: { flexDirection: 'column', alignItems: 'stretch', gap: space.sm, paddingVertical: space.md },
  note: {
    alignSelf: 'center',
    maxWidth: 260,
    fontSize: fontSize.caption,
    lineHeight: 17,
    color: CommonLightGrayColor,
    textAlign: 'center',
  },
});
