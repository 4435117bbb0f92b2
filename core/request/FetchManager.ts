import type { Method } from '#/core/api/service';
import { crashReporter } from '#/core/platform/crashReporter';
import { forOwner } from '#/core/session/owner';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { noteRefusal, toastFailure } from './failures';
import type { Failure, Outcome } from './outcome';
import type { ServiceRequest } from './send';
import { sendWithSession } from './sendWithSession';

export interface CallOptions {
  /** Leaves a refusal's message to the caller: that of every code, or of those listed. */
  quiet?: boolean | readonly number[];
  /** Nobody but the caller hears of any failure. For what tries again by itself. */
  isSilent?: boolean;
}

async function request<Data>(
  what: ServiceRequest,
  { quiet = false, isSilent = what.isSilent }: CallOptions = {},
): Promise<Outcome<Data>> {
  const outcome = await forOwner(sendWithSession<Data>({ ...what, isSilent }));
  if (outcome.ok || outcome.kind === 'transport' || isSilent) return outcome;

  const isQuiet = typeof quiet === 'boolean' ? quiet : quiet.includes(outcome.code);
  noteRefusal(outcome, isQuiet);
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
      // The service has answered and may have acted, so this must not pass for a network failure.
      ToastUtil.hideLoading();
      crashReporter.captureException(error);
    }
  };

/** The request layer, by address. Declared endpoints go through `call`. Each request has exactly one outcome. */
export const FetchManager = {
  request,
  get: withCallbacks('get'),
  post: withCallbacks('post'),
  postJson: withCallbacks('postJson'),
  postJsonOrginData: withCallbacks('postJsonOrginData'),
};
