import { clipboard } from '#/core/platform/clipboard';
import { ToastUtil } from '#/core/toast/ToastUtil';

/** Shows the toast only if the text was copied. */
export async function copyText(text: string, toast = '复制成功') {
  if (await clipboard.copy(text)) ToastUtil.showText(toast);
}
