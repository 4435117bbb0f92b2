import { useState } from 'react';
import { useHeaderMenu } from '#/components/header/useHeaderMenu';
import { Page } from '#/components/layout/Page';
import { TabPager } from '#/components/tabs/TabPager';
import { CommonBlack } from '#/core/constants/colors';
import { RecordTabs } from '#/screens/pay/ledger/RecordTabs';
import { FastPaymentCardsList } from '#/screens/pay/quick-pay-cards/FastPaymentCardsList';
import { WithdrawCardsList } from './WithdrawCardsList';

const TABS = [
  { key: 'withdraw', label: '提现银行卡' },
  { key: 'quickPay', label: '快捷支付银行卡' },
];

export function BankCardManage() {
  useHeaderMenu({ tintColor: CommonBlack });
  const [tab, setTab] = useState('withdraw');
  const strip = { tabs: TABS, value: tab, onChange: setTab };

  return (
    <Page>
      <TabPager
        {...strip}
        renderStrip={() => <RecordTabs {...strip} />}
        renderPage={(key) => (key === 'withdraw' ? <WithdrawCardsList /> : <FastPaymentCardsList />)}
      />
    </Page>
  );
}
