import { sdk } from '#/core/platform/sdk/sdk';
import type { SharedPage } from '#/core/platform/sdk/types';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { MomentsIcon, QQIcon, WeChatIcon } from './icons';

const CHAT = 0;
const MOMENTS = 1;

const weChat = { isInstalled: () => sdk.weChat.isInstalled(), missing: '未安装微信！' };
const qq = { isInstalled: () => sdk.qq.isInstalled(), missing: '未安装QQ！' };

export const SHARE_TARGETS = [
  { label: '微信', Icon: WeChatIcon, app: weChat, share: (page: SharedPage) => sdk.weChat.share(page, CHAT) },
  { label: 'QQ', Icon: QQIcon, app: qq, share: (page: SharedPage) => sdk.qq.share(page) },
  {
    label: '朋友圈',
    Icon: MomentsIcon,
    app: weChat,
    share: (page: SharedPage) => sdk.weChat.share(page, MOMENTS),
  },
];

export type ShareTarget = (typeof SHARE_TARGETS)[number];

/** Hands the page to the other app, if that is installed, without waiting for the result. */
export async function shareTo({ app, share }: ShareTarget, page: SharedPage) {
  if (await app.isInstalled().catch(() => false)) share(page);
  else ToastUtil.showText(app.missing);
}
