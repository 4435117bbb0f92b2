import { useState } from 'react';
import { SpecialAttribute } from '#/core/api/form/codes';
import { passwordRepeatComplaint, roleRepeatComplaint, roleSpaceComplaint } from '#/core/forms/records';
import type { RootStackParams } from '#/core/navigation/routes';
import { dismissKeyboard } from '#/core/platform/keyboard';
import { passesInOrder } from '#/screens/order-confirm/form/checks';
import { useFindings } from '#/screens/order-confirm/ship/sheet/useFindings';
import { useNoticeConsent } from '#/screens/order-confirm/ship/sheet/useNoticeConsent';
import { useReceiveOrder } from '#/screens/order-confirm/ship/useReceiveOrder';
import { useShipping } from '#/screens/order-confirm/ship/useShipping';

export function useShippingSheet({ goodsInfo, goodsNum }: RootStackParams['ShippingOrderSureNewModal']) {
  const order = useReceiveOrder(goodsInfo.ShopNumber, 'sheet');
  const offer = order.offer ?? goodsInfo;
  const agreement = useNoticeConsent();
  const { contactFinding, markFaults } = useFindings(order);
  const [typed, setCount] = useState<string>();
  const pressWith = useShipping(typed);
  const count = typed ?? String(goodsNum || (order.offer?.MinNum ?? ''));
  const hasCount = Number(count) > 0;

  function tapNextBtn() {
    dismissKeyboard();
    const records = order.receiveForm.store.records();
    const passes =
      passesInOrder([agreement.complaint, () => (hasCount ? undefined : '请输入出货数量')]) &&
      !markFaults() &&
      passesInOrder([
        () => passwordRepeatComplaint(records),
        () => roleSpaceComplaint(records, [SpecialAttribute.Role]),
        () => roleRepeatComplaint(records),
      ]);
    return passes && order.isLoaded() ? count : undefined;
  }

  return {
    order,
    offer,
    agreement,
    contactFinding,
    count,
    hasCount,
    setCount,
    /** Only an empty count is corrected here. The service checks any other. */
    liftEmptyCount() {
      if (!hasCount) setCount(String(offer.MinNum ?? ''));
    },
    confirm: pressWith(order, tapNextBtn),
  };
}
