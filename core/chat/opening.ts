import { pushScreen, replaceScreen, type ScreenHandle } from '#/core/navigation/navigate';
import type { RootStackParams } from '#/core/navigation/routes';

export interface ChatOpening {
  /** The chat takes the place of this screen rather than being pushed. */
  replace?: ScreenHandle;
  /** No chat opens for a user who has gone on. */
  isStillThere?(): boolean;
}

type ChatRoute = 'OrderServiceChatDetail' | 'AfterOrderChatDetail';

/** Tells whether the chat was opened. */
export function showChat(name: ChatRoute, params: RootStackParams[ChatRoute], opening: ChatOpening) {
  if (opening.isStillThere?.() === false) return false;
  if (opening.replace) replaceScreen(opening.replace, name, params);
  else pushScreen(name, params);
  return true;
}
