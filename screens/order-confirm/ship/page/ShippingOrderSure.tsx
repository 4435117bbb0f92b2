import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AgreementDialog } from '#/components/form/prompts/AgreementDialog';
import { FocusAwareStatusBar } from '#/components/layout/FocusAwareStatusBar';
import { topBarHeight } from '#/core/constants/metrics';
import type { ScreenProps } from '#/core/navigation/routes';
import { useScreenFocused } from '#/core/navigation/useScreenFocused';
import { useAgreement } from '#/screens/order-confirm/frame/useAgreement';
import { clearPhoneNum, useClearPhoneNumOnFocus } from '#/screens/order-confirm/ordering/clearPhoneNum';
import { BAND } from '#/screens/order-confirm/ship/page/band';
import { ShippingPage } from '#/screens/order-confirm/ship/page/ShippingPage';
import { useShipping } from '#/screens/order-confirm/ship/useShipping';

/** How often the screen has got the focus back. */
function useReturns() {
  const isFocused = useScreenFocused();
  const [seen, setSeen] = useState({ isFocused, returns: 0 });
  if (seen.isFocused !== isFocused) setSeen({ isFocused, returns: seen.returns + Number(isFocused) });
  return seen.returns;
}

/**
 * The older, full-page way of selling to a receiving offer. A return to this page resets the forms. The count, the
 * consent and an order that is being sent stay.
 */
export function ShippingOrderSure({ route }: ScreenProps<'ShippingOrderSure'>) {
  const { shopNumber, goodsNum } = route.params;
  const { top } = useSafeAreaInsets();
  const [count, setCount] = useState(String(goodsNum ?? ''));
  const agreement = useAgreement();
  const pressWith = useShipping(count, clearPhoneNum);
  useClearPhoneNumOnFocus();

  const returns = useReturns();
  const { reloadAddress } = agreement;
  useEffect(() => {
    if (returns > 0) reloadAddress();
  }, [returns, reloadAddress]);

  return (
    <>
      <FocusAwareStatusBar barStyle="light-content" />
      <LinearGradient {...BAND} style={{ height: top + topBarHeight }} />
      <ShippingPage
        key={returns}
        shopNumber={shopNumber}
        count={count}
        setCount={setCount}
        agreement={agreement}
        pressWith={pressWith}
      />
      <AgreementDialog {...agreement.dialog} />
    </>
  );
}
