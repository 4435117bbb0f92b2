import { pushScreen, replaceScreen, type ScreenHandle } from '#/core/navigation/navigate';
import type { RootStackParams } from '#/core/navigation/routes';

export interface ChatOpening {
  /** The chat takes the place of this screen rather than being pushed. */
  replace?: ScreenHandle;
  /** The caller's `useIsMounted()`: no chat opens for a screen that the user has left. */
  isMounted?(): boolean;
}

type ChatRoute = 'OrderServiceChatDetail' | 'AfterOrderChatDetail';

/** Tells whether the chat was opened. */
export function showChat(name: ChatRoute, params: RootStackParams[ChatRoute], opening: ChatOpening) {
  if (opening.isMounted?.() === false) return false;
  if (opening.replace) replaceScreen(opening.replace, name, params);
  else pushScreen(name, params);
  return true;
}
