import { use, useEffect, useEffectEvent, useRef } from 'react';
import { View } from 'react-native';
import { ContactCard } from '#/screens/order-confirm/form/ContactCard';
import { RevealContext } from '#/screens/order-confirm/frame/RevealContext';
import type { ContactFinding } from '#/screens/order-confirm/ship/sheet/useFindings';
import type { ReceiveOrder } from '#/screens/order-confirm/ship/useReceiveOrder';

interface ShipperContactProps {
  row: ReceiveOrder['contact']['row'];
  finding: ContactFinding | undefined;
}

/** The contact phone, which comes into view when it alone stops the order. */
export function ShipperContact({ row, finding }: ShipperContactProps) {
  const reveal = use(RevealContext);
  const box = useRef<View>(null);
  const comeIntoView = useEffectEvent(() => box.current && reveal?.(box.current, 0));
  useEffect(() => {
    if (finding?.isFirst) comeIntoView();
  }, [finding]);

  return (
    <View ref={box} collapsable={false}>
      <ContactCard row={row} checkResult={finding?.checkResult} />
    </View>
  );
}
