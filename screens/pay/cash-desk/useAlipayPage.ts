import { useDecision } from '#/components/dialogs/useDecision';
import { AliPayDev, AliPayRelease, AliPaySandboxDev, AliPaySandboxRelease } from '#/core/constants/settings';
import { useHiddenPage } from '#/core/pay/useHiddenPage';
import { alipay } from '#/core/platform/alipay';
import { originOf } from '#/core/text/origins';
import { ToastUtil } from '#/core/toast/ToastUtil';

const OPEN_API_BASES = [AliPayDev, AliPayRelease, AliPaySandboxDev, AliPaySandboxRelease].filter(Boolean);

/** Such a page shows nothing: it only redirects to the Alipay app. */
const isOpenApiPage = (address: string) =>
  originOf(address) !== undefined && OPEN_API_BASES.some((base) => address.includes(base));

/** Takes the user to an Alipay pay page. The cashier draws `hiddenPage`, when there is one. */
export function useAlipayPage() {
  const decide = useDecision();
  const { page: hiddenPage, load, showSpinner, hideSpinner } = useHiddenPage();

  async function open(address: string) {
    if (alipay.startsFromHiddenPage && isOpenApiPage(address)) return load(address);
    showSpinner();
    if (await alipay.openPage(address)) return;
    hideSpinner();
    if (alipay.startsFromHiddenPage) return ToastUtil.showText('请先安装支付宝');
    // A browser opens a tab only right after a press, so ask for another one.
    const decision = await decide({ title: '付款页面未能打开', main: '打开付款页面' });
    if (decision === 'main') await alipay.openPage(address);
  }

  return { hiddenPage, open, hideSpinner };
}
