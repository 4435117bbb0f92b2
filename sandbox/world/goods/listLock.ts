import { LIST_LOCKED } from '#/core/api/goods/listCaptcha';
import { refuse } from '#/sandbox/gateway/refusal';

const GUID = '7c1e5b0a-4d2f-4a68-9b35-e0f6a1c8d247';

/** Makes the goods list demand a captcha. It holds for every caller, since the list needs no login. */
export function createListLock() {
  let isLocked = false;

  return {
    engage() {
      isLocked = true;
    },
    obstacle: () => (isLocked ? refuse(GUID, LIST_LOCKED) : undefined),
    /** False when the guid is not the one that the refusal gave. */
    release(guid: string) {
      if (guid === GUID) isLocked = false;
      return !isLocked;
    },
  };
}
