import { useState } from 'react';
import { CommonAlert } from '#/components/dialogs/CommonAlert';
import type { useAddedServices } from '#/screens/order-confirm/ordinary/extras/useAddedServices';
import { ZzSwitchView } from '#/screens/order-confirm/ordinary/extras/ZzSwitchView';
import type { OrderedGoods } from '#/screens/order-confirm/ordinary/useGoods';

interface AddedServiceRowsProps {
  services: ReturnType<typeof useAddedServices>;
  formGoods: OrderedGoods['formGoods'];
  amount: number;
}

export function AddedServiceRows({ services, formGoods, amount }: AddedServiceRowsProps) {
  const [explanation, setExplanation] = useState<string>();
  const close = () => setExplanation(undefined);
  return (
    <>
      {services.offered.map((item) => (
        <ZzSwitchView
          key={item.Id}
          {...formGoods}
          item={item}
          goodPrice={amount}
          tapTipsIcon={() => setExplanation(item.BuyExplain)}
          returnList={(formList) => services.report(item.Id, formList)}
        />
      ))}
      <CommonAlert
        visible={explanation !== undefined}
        message={explanation}
        sure="我知道了"
        sureClick={close}
        onBack={close}
      />
    </>
  );
}
