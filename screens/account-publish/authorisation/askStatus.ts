import { type AuthorizeStatus, thirdScreenshotApi } from '#/core/api/goods/thirdScreenshot';
import { requestTo, send } from '#/core/request/send';

/** Both modals ask for the status at this interval. */
export const ASK_EVERY_MS = 1000;

export interface StatusAnswer {
  /** Missing if the service refused the request. */
  status?: AuthorizeStatus;
  message: string;
}

/**
 * Asks for the status once, silently. Returns `undefined` if no answer came. The token is not renewed, so a refusal for
 * an expired child token is final.
 */
export async function askStatus(ThirdAuthorizeId: string): Promise<StatusAnswer | undefined> {
  const request = requestTo(thirdScreenshotApi.status, { ThirdAuthorizeId });
  const { outcome, message = '' } = await send<AuthorizeStatus | null>({ ...request, isSilent: true });
  if (outcome.ok) return { status: Number(outcome.data ?? Number.NaN), message };
  return outcome.kind === 'refusal' ? { message: outcome.message } : undefined;
}
