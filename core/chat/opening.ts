import { CurrentRole } from '#/core/api/order/codes';
import { pushScreen, replaceScreen, type ScreenHandle } from '#/core/navigation/navigate';
import type { RootStackParams } from '#/core/navigation/routes';
import { partnerTitle } from './groups';

export interface ChatOpening {
  /** The chat takes the place of this screen rather than being pushed. */
  replace?: ScreenHandle;
  /** No chat opens for a user who has gone on. */
  isStillThere?(): boolean;
}

const SERVICE_TITLES = { OrderServiceChatDetail: '与客服聊天中', AfterOrderChatDetail: '与接手客服聊天中' };

type ChatRoute = keyof typeof SERVICE_TITLES;

/**
 * Opens the chat of an order or a case, and tells whether it did. Every way there leads through here: the header says to whom
 * the user talks, and nobody but customer service may pass for it.
 */
export function showChat<Name extends ChatRoute>(
  name: Name,
  chat: RootStackParams[Name],
  opening: ChatOpening = {},
) {
  if (opening.isStillThere?.() === false) return false;
  const partner = chat.roleType === CurrentRole.Buyer ? CurrentRole.Seller : CurrentRole.Buyer;
  const params = { ...chat, title: chat.isBuyerSeller ? partnerTitle(partner) : SERVICE_TITLES[name] };
  if (opening.replace) replaceScreen(opening.replace, name, params);
  else pushScreen(name, params);
  return true;
}
