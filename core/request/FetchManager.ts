import type { Method } from '#/core/api/service';
import { crashReporter } from '#/core/platform/crashReporter';
import { forCurrentUser } from '#/core/session/owner';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { handleRefusal, toastFailure } from './failures';
import type { Failure, Outcome } from './outcome';
import type { ServiceRequest } from './send';
import { sendWithSession } from './sendWithSession';

export interface CallOptions {
  /** Doesn't show refusals: true for all of them, or the codes that the caller shows itself. */
  quiet?: boolean | readonly number[];
  /** Shows and reports no failure at all. For requests that are repeated automatically. */
  isSilent?: boolean;
}

async function request<Data>(
  what: ServiceRequest,
  { quiet = false, isSilent = what.isSilent }: CallOptions = {},
): Promise<Outcome<Data>> {
  const outcome = await forCurrentUser(sendWithSession<Data>({ ...what, isSilent }));
  if (outcome.ok || outcome.kind === 'transport' || isSilent) return outcome;

  const isQuiet = typeof quiet === 'boolean' ? quiet : quiet.includes(outcome.code);
  handleRefusal(outcome, isQuiet);
  if (!isQuiet) toastFailure(outcome);
  return outcome;
}

const withCallbacks =
  (method: Method) =>
  async <Data>(
    address: string,
    params?: object,
    onSuccess?: (data: Data) => unknown,
    onFailure?: (failure: Failure) => unknown,
  ): Promise<void> => {
    const outcome = await request<Data>({ method, address, params }, { quiet: Boolean(onFailure) });
    try {
      await (outcome.ok ? onSuccess?.(outcome.data) : onFailure?.(outcome));
    } catch (error) {
      // The service has answered and may have acted, so this is no network failure.
      ToastUtil.hideLoading();
      crashReporter.captureException(error);
    }
  };

/** Requests to any address. For declared endpoints, use `call`. */
export const FetchManager = {
  request,
  get: withCallbacks('get'),
  post: withCallbacks('post'),
  postJson: withCallbacks('postJson'),
  postJsonOrginData: withCallbacks('postJsonOrginData'),
};
