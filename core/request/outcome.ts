import { type ResponseEnvelope, ResultCode } from '#/core/api/envelope';

export interface Success<Data> {
  ok: true;
  data: Data;
}

/** The service answered, and said no. */
export interface Refusal {
  ok: false;
  kind: 'refusal';
  code: number;
  message: string;
  envelope: ResponseEnvelope;
}

/** A refusal by the app itself, in the same form as a service's. */
export const createRefusal = (message: string, ResultData: unknown = null): Refusal => ({
  ok: false,
  kind: 'refusal',
  code: 0,
  message,
  envelope: { StatusData: { ResultCode: 0, ResultData } },
});

/**
 * No readable answer came, so the service may or may not have acted. The user has been told, unless the request was
 * silent.
 */
export interface TransportFailure {
  ok: false;
  kind: 'transport';
  /** The request had no effect. The service had refused it, and the network failed before it could be sent again. */
  isUndone?: true;
}

export type Failure = Refusal | TransportFailure;

/** Every call ends in exactly one of these. */
export type Outcome<Data> = Success<Data> | Failure;

export const NO_ANSWER: TransportFailure = { ok: false, kind: 'transport' };

/** Whether no answer came. The service may have acted all the same. */
export const hasNoAnswer = (outcome: Outcome<unknown>): outcome is TransportFailure =>
  !outcome.ok && outcome.kind === 'transport';

/** Whether the service wants a new child token first, and so has not answered the request itself. */
export const needsSession = (outcome: Outcome<unknown>) =>
  !outcome.ok && outcome.kind === 'refusal' && outcome.code === ResultCode.ChildTokenExpired;

/** Whether the service has said no. */
export const isRefused = (outcome: Outcome<unknown>): outcome is Refusal =>
  !outcome.ok && outcome.kind === 'refusal' && !needsSession(outcome);

/**
 * Whether a request may have taken effect although no answer came. If the request moves money, don't offer it again
 * until a service has said whether it took effect.
 */
export const mayBeDone = (outcome: Outcome<unknown>) => hasNoAnswer(outcome) && !outcome.isUndone;

/** For a query whose caller only needs to know that there is nothing to show. */
export const dataOrNull = <Data>(outcome: Outcome<Data>) => (outcome.ok ? (outcome.data ?? null) : null);
