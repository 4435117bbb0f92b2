import { useLayoutEffect, useState } from 'react';
import { Card } from '#/components/layout/Card';
import { FocusAwareStatusBar } from '#/components/layout/FocusAwareStatusBar';
import { Page } from '#/components/layout/Page';
import { LoadState } from '#/components/lists/LoadState';
import { HiddenPayPage } from '#/components/pay/HiddenPayPage';
import { type QuickPayCard, quickPayApi } from '#/core/api/newpay/quickPay';
import { useAppEvent } from '#/core/events/useAppEvent';
import { useLoad } from '#/core/hooks/useLoad';
import { useHoldsDraft } from '#/core/navigation/drafts';
import type { ScreenProps } from '#/core/navigation/routes';
import { useOnFront } from '#/core/navigation/useOnFront';
import { askOpenPayments } from '#/core/pay/paymentState';
import { call } from '#/core/request/call';
import { DIAMONDS } from '#/screens/pay/diamond-exchange/amount';
import { AmountDue } from './AmountDue';
import { OWN_FUNDS } from './amounts';
import { BankCardSelectModal } from './dialogs/BankCardSelectModal';
import { CashierDialogs } from './dialogs/CashierDialogs';
import { ExchangeStrip } from './ExchangeStrip';
import { PayBar } from './PayBar';
import { CombinedShares } from './pay-types/CombinedShares';
import { OwnFundsRow } from './pay-types/OwnFundsRow';
import { PayTypeList } from './pay-types/PayTypeList';
import { useCashDesk } from './useCashDesk';
import { type Bill, usePayInfo } from './usePayInfo';

type Props = ScreenProps<'CashDesk'>;

/** The cashier for every payment in the app. Nothing can be paid until the amount is on the screen. */
export function CashDesk(props: Props) {
  const { orderId } = props.route.params;
  useHoldsDraft();
  const bill = usePayInfo(orderId);
  const cards = useLoad((options) => call(quickPayApi.cards, undefined, options), { key: orderId });
  useAppEvent('RefreshJDPayCardList', cards.reload);
  // Diamonds bought from here can pay this bill, also when they are credited late.
  useAppEvent('PayOrderCharged', (payOrderId) => payOrderId !== orderId && bill.reload());
  useOnFront(() => {
    void askOpenPayments(DIAMONDS, (each) => each !== orderId);
    void bill.reload();
    void cards.reload();
  });

  return (
    <>
      <FocusAwareStatusBar barStyle="dark-content" />
      {bill.data ? (
        <Checkout {...props} bill={bill.data} cards={cards.data ?? []} reloadBill={bill.reload} />
      ) : (
        <Page>
          <LoadState status={bill.status === 'loading' ? 'loading' : 'failed'} onRetry={bill.reload} />
        </Page>
      )}
    </>
  );
}

interface CheckoutProps extends Props {
  bill: Bill;
  cards: QuickPayCard[];
  reloadBill(): unknown;
}

function Checkout({ navigation, route, bill, cards, reloadBill }: CheckoutProps) {
  const desk = useCashDesk(route, bill, cards, reloadBill);
  const [isPickingCard, setPickingCard] = useState(false);
  const { info, selection, quote, outside } = desk;
  const { combined } = selection;

  useLayoutEffect(
    () => navigation.setOptions({ title: combined ? '组合支付' : '收银台' }),
    [navigation, combined],
  );

  return (
    <Page scroll footer={<PayBar quote={quote} busy={desk.isSubmitting} toPay={desk.toPay} />}>
      {!combined && <AmountDue quote={quote} />}
      <Card flush>
        {combined ? (
          <CombinedShares info={info} otherPart={quote.otherPart} />
        ) : (
          <OwnFundsRow
            info={info}
            selected={selection.payType === OWN_FUNDS}
            onSelect={() => desk.getChangePayStyle(OWN_FUNDS)}
          />
        )}
        {!combined && !info.IsCharge && <ExchangeStrip payOrderId={route.params.orderId} />}
        <PayTypeList
          info={info}
          selection={selection}
          card={desk.card}
          onSelect={desk.getChangePayStyle}
          onChangeCard={() => setPickingCard(true)}
        />
      </Card>

      <BankCardSelectModal
        visible={isPickingCard}
        cards={cards}
        hideModal={() => setPickingCard(false)}
        onSelectBindBankPay={(card) => {
          setPickingCard(false);
          desk.pickCard(card);
        }}
        onBindNewBankPay={() => {
          setPickingCard(false);
          desk.onBindNewBankPay();
        }}
      />
      <CashierDialogs info={info} desk={desk} />
      <HiddenPayPage page={outside.hiddenPage} />
    </Page>
  );
}
