import { useRoute } from '@react-navigation/native';
import { useAppEvent } from '#/core/events/useAppEvent';
import { closeScreen, currentRouteName } from '#/core/navigation/navigate';
import { useScreenFocused } from '#/core/navigation/useScreenFocused';
import { useOwnPayOrders } from '#/core/pay/useOwnPayOrders';
import { useReloadAfterCashier } from '#/core/pay/useReloadAfterCashier';
import { ToastUtil } from '#/core/toast/ToastUtil';

interface ReloadOptions {
  /** When the payment has put another such screen in the cashier's place, this one closes. */
  yields?: boolean;
}

/** For a screen that sells something and shows what has been bought. It reloads however the payment has ended. */
export function useReloadOncePaid(reload: () => void, { yields = false }: ReloadOptions = {}) {
  const { key, name } = useRoute();
  const isFocused = useScreenFocused();

  useAppEvent('OrderPaySuccess', () => {
    if (yields && !isFocused && currentRouteName() === name) closeScreen(key);
    else reload();
  });
  useReloadAfterCashier(key, reload);

  return useOwnPayOrders(() => {
    // Below the cashier, what follows the payment reloads it.
    if (!isFocused) return;
    ToastUtil.showText('上一笔支付已提交，请核对后再操作');
    reload();
  });
}
