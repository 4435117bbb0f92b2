/*
 * Spreads the gift exchanges over four tabs with a list for each filter. Swiping between them is
 * switched off on the web.
 */
import { useHeaderMenu } from '#/components/header/useHeaderMenu';
import { PresentFilter } from '#/core/api/gift/presents';
import { device } from '#/core/platform/device';
import { RecordPager } from '#/screens/pay/records/RecordPager';
import { MyRedeemedGifts } from './MyRedeemedGifts';

/**
 * `as const` makes this a tuple, as `RecordPager` demands: it starts on the first tab, so there
 * must be one.
 */
const TABS = [
  { key: PresentFilter.All, label: '全部' },
  { key: PresentFilter.Processing, label: '处理中' },
  { key: PresentFilter.Succeeded, label: '兑换成功' },
  { key: PresentFilter.Failed, label: '兑换失败' },
] as const;

export function MyRedeemedGiftsContainer() {
  useHeaderMenu();
  return (
    <RecordPager
      tabs={TABS}
      swipeEnabled={device.os !== 'web'}
      renderPage={(state) => <MyRedeemedGifts state={state} />}
    />
  );
}
