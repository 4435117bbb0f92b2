import { type AuthorizeStatus, thirdScreenshotApi } from '#/core/api/goods/thirdScreenshot';
import { requestTo, send } from '#/core/request/send';

/** How often both modals ask. */
export const ASK_EVERY_MS = 1000;

export interface StatusAnswer {
  /** Missing when the service has refused to tell. */
  status?: AuthorizeStatus;
  message: string;
}

/**
 * Asks once. An answer that never comes gives nothing, and the next tick asks again. The session is left alone, too:
 * a refusal for want of a child token is final.
 */
export async function askStatus(ThirdAuthorizeId: string): Promise<StatusAnswer | undefined> {
  const request = requestTo(thirdScreenshotApi.status, { ThirdAuthorizeId });
  const { outcome, message = '' } = await send<AuthorizeStatus | null>({ ...request, isSilent: true });
  if (outcome.ok) return { status: Number(outcome.data ?? Number.NaN), message };
  return outcome.kind === 'refusal' ? { message: outcome.message } : undefined;
}
