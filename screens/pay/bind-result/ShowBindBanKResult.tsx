import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import type { ScreenProps } from '#/core/navigation/routes';
import { BINDING_FAILED, BindResultPage } from './BindResultPage';

/** A fixed page. Its route is registered, and no screen opens it. */
export function ShowBindBanKResult({ route }: ScreenProps<'ShowBindBanKResult'>) {
  return (
    <BindResultPage
      heading="绑定银行卡失败"
      line={BINDING_FAILED}
      onOtherCard={() => NavigationHelper.replaceNextComponent(route.key, 'Sell', '', { fromType: '1' })}
      onOtherPayType={() =>
        NavigationHelper.replaceNextComponent(route.key, 'GoodsPublishListNew', '', { fromType: '1' })
      }
    />
  );
}
