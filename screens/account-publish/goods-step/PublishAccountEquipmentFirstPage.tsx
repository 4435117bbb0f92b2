import { InvisibleAlert } from '#/components/form/publish/page/InvisibleAlert';
import { LoadState } from '#/components/lists/LoadState';
import type { ScreenProps } from '#/core/navigation/routes';
import { useFrontLock } from '#/core/navigation/useFrontLock';
import { NextBar } from '#/screens/account-publish/wizard/NextBar';
import { WizardPage } from '#/screens/account-publish/wizard/WizardPage';
import { useGoodsLoads } from './useGoodsLoads';

/** The wizard's first step, in which a seller describes the account or the equipment. */
export function PublishAccountEquipmentFirstPage({ route }: ScreenProps<'PublishAccountEquipmentFirstPage'>) {
  const { info } = route.params;
  const form = useGoodsLoads(info);
  const next = useFrontLock(() => undefined);

  return (
    <>
      <WizardPage title="第一步，提交商品信息" info={info} footer={<NextBar onNext={next} />}>
        <LoadState status={form.status} onRetry={form.retry} />
      </WizardPage>
      <InvisibleAlert isInvisible={form.shop.IsOnline === false} awaitsAnswer />
      {form.qqLogin.alert}
      {form.greeting.notices}
    </>
  );
}
