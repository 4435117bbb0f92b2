import { recyclingApi } from '#/core/api/da/recycling';
import { chatLinksApi } from '#/core/api/newuser/chatLinks';
import type { IsStillThere } from '#/core/hooks/useSubmitLock';
import { decodeOnce } from '#/core/links/query';
import { pushTitled } from '#/core/navigation/navigate';
import { call } from '#/core/request/call';
import { ToastUtil } from '#/core/toast/ToastUtil';

/** The part that identifies a merchant's chat link; `undefined` if the link has none. */
export function chatLinkKey(link: string) {
  const [, rest] = link.split('linkUrl=');
  return rest === undefined ? undefined : decodeOnce(rest.replace(/&.*/s, ''));
}

/** Opens the chat with a recycle merchant, or says what is in the way. Await it inside a `useSubmitLock`. */
export async function contactMerchant(isStillThere: IsStillThere, id: string, reloadMerchants: () => void) {
  const status = await call(recyclingApi.merchantStatus, { id });
  if (!status.ok || !isStillThere()) return undefined;
  const { IsOpen, MerchantOpenUrl } = status.data ?? {};
  if (!IsOpen) {
    reloadMerchants();
    return ToastUtil.showText('该商家现在不营业，可联系其他商家');
  }
  if (!MerchantOpenUrl) return ToastUtil.showText('无法获取商家聊天链接');
  const linkUrl = chatLinkKey(MerchantOpenUrl);
  if (linkUrl === undefined) return ToastUtil.showText('商家聊天链接格式错误');
  if (linkUrl === '') return undefined;

  const link = await call(chatLinksApi.check, { linkUrl });
  if (!link.ok || !isStillThere()) return undefined;
  const { GroupId: groupId, IsEnable, Nickname = '' } = link.data ?? {};
  if (!groupId) return ToastUtil.showText('未获取到聊天信息');
  if (String(IsEnable) !== '1') return ToastUtil.showText('无法和对方发起聊天');
  return pushTitled('P2PChat', `与${Nickname}聊天中`, { groupId });
}
