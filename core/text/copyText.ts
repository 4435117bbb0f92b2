import { clipboard } from '#/core/platform/clipboard';
import { ToastUtil } from '#/core/toast/ToastUtil';

/** Says so only when the text did reach the clipboard. */
export async function copyText(text: string, toast = '复制成功') {
  if (await clipboard.copy(text)) ToastUtil.showText(toast);
}
