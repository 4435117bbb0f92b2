import { VerifyWay } from '#/core/api/securityverify/configuration';
import type { PayInfo } from '#/screens/pay/cash-desk/amounts';
import { WAY_TITLES } from '#/screens/pay/cash-desk/submission';
import type { CashDeskModel } from '#/screens/pay/cash-desk/useCashDesk';
import { VerifyDialog } from '#/screens/pay/verification/VerifyDialog';
import { PayCheckingModal } from './PayCheckingModal';
import { PayReminderModal } from './PayReminderModal';
import { QrCodeDialog } from './QrCodeDialog';

/** The dialogs between the pay button and leaving the cashier. */
export function CashierDialogs({ info, desk }: { info: PayInfo; desk: CashDeskModel }) {
  const { selection, quote, verification, outside } = desk;
  const { prompt } = outside;

  return (
    <>
      <VerifyDialog
        // Stays open after a refusal, such as of a wrong password. A prompt, such as "order cancelled", hides it.
        visible={verification.payment !== undefined && !prompt}
        title={WAY_TITLES[verification.way]}
        amount={selection.combined ? info.LeftMoney : quote.total}
        note={selection.combined ? `剩余 ¥ ${quote.otherPart} 由其他方式支付` : undefined}
        isPassword={verification.way === VerifyWay.PayPassword}
        value={verification.text}
        onChangeText={verification.setText}
        sender={verification.sender}
        onCancel={verification.cancel}
        onConfirm={desk.confirmPayFun}
      />
      <QrCodeDialog address={outside.qrAddress} onClose={outside.hideQrCode} onPaid={outside.checkResult} />
      <PayReminderModal
        kind={prompt?.kind === 'checking' ? undefined : prompt?.kind}
        isCharge={info.IsCharge}
        onCloseModal={outside.closePrompt}
        payNow={outside.payAllTheSame}
        checkOverPay={outside.queryThirdPayResult}
        gotoOrderDetail={outside.gotoOrderDetail}
      />
      <PayCheckingModal visible={prompt?.kind === 'checking'} hideModal={outside.closePrompt} />
    </>
  );
}
