import dayjs from 'dayjs';
import type { LoginFailureData } from '#/core/api/login/login';
import { DATE } from '#/core/dates/format';
import type { Failure, Refusal } from '#/core/request/outcome';
import { ToastUtil } from '#/core/toast/ToastUtil';

/** What to do for each result code of an endpoint. */
export type Reactions = Partial<Record<number, (data: LoginFailureData) => void>>;

export interface AccountLock {
  reason: string;
  date: string;
}

export const failureData = ({ envelope }: Refusal): LoginFailureData => envelope.StatusData?.ResultData ?? {};

/** Acts on the failure of a quiet login call. A code that is not listed shows its message. */
export function routeFailure(failure: Failure, reactions: Reactions, onUnlisted?: () => void) {
  if (failure.kind !== 'refusal') return;
  const react = reactions[failure.code];
  if (react) return react(failureData(failure));
  onUnlisted?.();
  ToastUtil.showText(failure.message);
}

export function lockOf({ LockRemark, LockExpirationDate }: LoginFailureData): AccountLock {
  // Null, since dayjs would take `undefined` for today.
  const until = dayjs(LockExpirationDate || null);
  return { reason: LockRemark ?? '', date: until.isValid() ? until.format(DATE) : '' };
}
