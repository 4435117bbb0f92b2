import { useHeaderAction } from '#/components/header/useHeaderAction';
import { Page } from '#/components/layout/Page';
import { RuledCard } from '#/components/layout/RuledCard';
import { ValueRow } from '#/components/layout/ValueRow';
import { LoadState } from '#/components/lists/LoadState';
import { priceReductionsApi } from '#/core/api/order/priceReductions';
import { space } from '#/core/constants/theme';
import { useLoad } from '#/core/hooks/useLoad';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { useThrottledPress } from '#/core/hooks/useThrottledPress';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import type { ScreenProps } from '#/core/navigation/routes';
import { useOrderChanges } from '#/core/orders/useOrderChanges';
import { call } from '#/core/request/call';
import { linesOf } from './lines';

const THROTTLE_MS = 2000;

export function PriceReductionDetail({ route }: ScreenProps<'PriceReductionDetail'>) {
  const { id, detail: request } = route.params;
  const { status, data, reload } = useLoad(
    (options) => call(priceReductionsApi.detail, { Id: id }, options),
    { key: id },
  );

  useOrderChanges(reload);

  const lookUp = useSubmitLock((_, goodsId: string) => NavigationHelper.goGoodsDetail(goodsId));
  const openGoods = useThrottledPress(() => data && lookUp(data.GoodsNum), THROTTLE_MS);
  useHeaderAction('商品详情', openGoods);

  if (!data) {
    return (
      <Page>
        <LoadState status={status} onRetry={reload} />
      </Page>
    );
  }
  return (
    <Page scroll>
      {request && (
        <RuledCard inset={space.lg}>
          {linesOf(data, request).map(([label, value]) => (
            <ValueRow key={label} title={label} value={String(value ?? '')} wraps={label === '失败原因'} />
          ))}
        </RuledCard>
      )}
    </Page>
  );
}
