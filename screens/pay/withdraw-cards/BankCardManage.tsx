import { useHeaderMenu } from '#/components/header/useHeaderMenu';
import { CommonBlack } from '#/core/constants/colors';
import { FastPaymentCardsList } from '#/screens/pay/quick-pay-cards/FastPaymentCardsList';
import { RecordPager } from '#/screens/pay/records/RecordPager';
import { WithdrawCardsList } from './WithdrawCardsList';

const TABS = [
  { key: 'withdraw', label: '提现银行卡' },
  { key: 'quickPay', label: '快捷支付银行卡' },
] as const;

export function BankCardManage() {
  useHeaderMenu({ tintColor: CommonBlack });
  return (
    <RecordPager
      tabs={TABS}
      renderPage={(key) => (key === 'withdraw' ? <WithdrawCardsList /> : <FastPaymentCardsList />)}
    />
  );
}
