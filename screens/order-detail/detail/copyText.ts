import { clipboard } from '#/core/platform/clipboard';
import { ToastUtil } from '#/core/toast/ToastUtil';

export async function copyText(text: string, toast: string) {
  if (await clipboard.copy(text)) ToastUtil.showText(toast);
}
