import { LoadState } from '#/components/lists/LoadState';
import { publishingApi } from '#/core/api/goods/publishing';
import { OrderDealType } from '#/core/api/order/codes';
import { useLoad } from '#/core/hooks/useLoad';
import type { ScreenProps } from '#/core/navigation/routes';
import { useFrontLock } from '#/core/navigation/useFrontLock';
import { goodsTypeOf } from '#/core/publish/goodsTypeOf';
import { call } from '#/core/request/call';
import { NextBar } from '#/screens/account-publish/wizard/NextBar';
import { WizardPage } from '#/screens/account-publish/wizard/WizardPage';

/** The wizard's first step, in which a seller describes the account or the equipment. */
export function PublishAccountEquipmentFirstPage({ route }: ScreenProps<'PublishAccountEquipmentFirstPage'>) {
  const { info } = route.params;
  const { lastId, dealType } = info;
  const shop = useLoad(() =>
    call(publishingApi.publishShop, {
      GameType: lastId,
      GoodsType: goodsTypeOf(info),
      DealType: dealType,
      IsDbdmj: dealType === OrderDealType.Mall,
    }),
  );
  const next = useFrontLock(() => undefined);

  return (
    <WizardPage title="第一步，提交商品信息" info={info} footer={<NextBar onNext={next} />}>
      <LoadState status={shop.status} onRetry={shop.reload} />
    </WizardPage>
  );
}
