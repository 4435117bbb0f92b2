import { useState } from 'react';
import { useHeaderMenu } from '#/components/header/useHeaderMenu';
import { Page } from '#/components/layout/Page';
import { TabPager } from '#/components/tabs/TabPager';
import { PresentFilter } from '#/core/api/gift/presents';
import { device } from '#/core/platform/device';
import { RecordTabs } from '#/screens/pay/ledger/RecordTabs';
import { MyRedeemedGifts } from './MyRedeemedGifts';

const TABS = [
  { key: PresentFilter.All, label: '全部' },
  { key: PresentFilter.Processing, label: '处理中' },
  { key: PresentFilter.Succeeded, label: '兑换成功' },
  { key: PresentFilter.Failed, label: '兑换失败' },
];

export function MyRedeemedGiftsContainer() {
  useHeaderMenu();
  const [tab, setTab] = useState(PresentFilter.All);
  const strip = { tabs: TABS, value: tab, onChange: setTab };

  return (
    <Page>
      <TabPager
        {...strip}
        swipeEnabled={device.os !== 'web'}
        renderStrip={() => <RecordTabs {...strip} />}
        renderPage={(state) => <MyRedeemedGifts state={state} />}
      />
    </Page>
  );
}
