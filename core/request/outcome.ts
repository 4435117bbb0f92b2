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

/** What the app itself turns down, in the form in which a service would. */
export const turnedDown = (message: string, ResultData: unknown = null): Refusal => ({
  ok: false,
  kind: 'refusal',
  code: 0,
  message,
  envelope: { StatusData: { ResultCode: 0, ResultData } },
});

/** No readable answer came, so the service may or may not have acted. The user has been told. */
export interface TransportFailure {
  ok: false;
  kind: 'transport';
  /** The service had turned the request away, and the network failed before it could go out again. */
  isUndone?: true;
}

export type Failure = Refusal | TransportFailure;

/** Every call ends in exactly one of these. */
export type Outcome<Data> = Success<Data> | Failure;

export const NO_ANSWER: TransportFailure = { ok: false, kind: 'transport' };

/** Whether no answer came, which is not a no. */
export const isUnheard = (outcome: Outcome<unknown>): outcome is TransportFailure =>
  !outcome.ok && outcome.kind === 'transport';

/** Whether the service wants a newer session first. That is no answer to what it was asked. */
export const needsSession = (outcome: Outcome<unknown>) =>
  !outcome.ok && outcome.kind === 'refusal' && outcome.code === ResultCode.ChildTokenExpired;

/** Whether the service has said no. */
export const isRefused = (outcome: Outcome<unknown>): outcome is Refusal =>
  !outcome.ok && outcome.kind === 'refusal' && !needsSession(outcome);

/**
 * Whether a deed may have been done although no answer came. One that moves money must not be offered again then until a
 * service has said what became of it.
 */
export const mayBeDone = (outcome: Outcome<unknown>) => isUnheard(outcome) && !outcome.isUndone;

/** For a query whose caller only needs to know that there is nothing to show. */
export const dataOrNull = <Data>(outcome: Outcome<Data>) => (outcome.ok ? (outcome.data ?? null) : null);
