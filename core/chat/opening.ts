import { CurrentRole } from '#/core/api/order/codes';
import { pushScreen, replaceScreen, type ScreenHandle } from '#/core/navigation/navigate';
import type { RootStackParams } from '#/core/navigation/routes';
import { partnerTitle } from './groups';

export interface ChatOpening {
  /** The chat takes the place of this screen rather than being pushed. */
  replace?: ScreenHandle;
  /** If it returns false, the user has left the screen, and no chat opens. */
  isStillThere?(): boolean;
}

const SERVICE_TITLES = { OrderServiceChatDetail: '与客服聊天中', AfterOrderChatDetail: '与接手客服聊天中' };

type ChatRoute = keyof typeof SERVICE_TITLES;

/**
 * Opens the chat of an order or a case, and returns whether it did. Open these chats only through this function. The
 * title says who the user is talking to, and only customer service may appear as customer service.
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
