import { ToastUtil } from '#/core/toast/ToastUtil';

/** The argument of the hub event "connectresult". */
export interface ConnectResult {
  arguments?: ({ Msg?: unknown } | null)[];
}

export function toastConnectResult(result: ConnectResult | null | undefined) {
  const message = result?.arguments?.[0]?.Msg;
  if (typeof message === 'string') ToastUtil.showText(message);
}
