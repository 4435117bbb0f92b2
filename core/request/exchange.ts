import { Platform } from 'react-native';
import type { StatusData } from '#/core/api/envelope';
import { crashReporter } from '#/core/platform/crashReporter';
import { reachable } from '#/core/platform/hosts';
import { withoutQuery } from './address';
import { transportFailure } from './failures';
import type { Outcome, TransportFailure } from './outcome';
import { readEnvelope } from './readEnvelope';

const TIME_LIMIT_MS = 30_000;

/** A browser would keep the address on its disk, and a query can hold a password. On a phone this only adds to it. */
const KEEPS_NOTHING: RequestInit = Platform.OS === 'web' ? { cache: 'no-store' } : {};

interface ExchangeOptions {
  timeLimitMs?: number;
  /** Whether a transport failure also goes to the crash reporter. */
  isReported?: boolean;
  /** Nobody but the caller hears of a transport failure. */
  isSilent?: boolean;
}

async function fetchText(address: string, init: RequestInit, timeLimitMs: number): Promise<string> {
  const abort = new AbortController();
  let timer: ReturnType<typeof setTimeout> | undefined;
  const timeUp = new Promise<never>((_, reject) => {
    timer = setTimeout(() => {
      reject(new Error(`No answer within ${timeLimitMs} ms`));
      abort.abort();
    }, timeLimitMs);
  });
  try {
    const reply = fetch(reachable(address), { ...KEEPS_NOTHING, ...init, signal: abort.signal });
    return await Promise.race([reply.then((response) => response.text()), timeUp]);
  } finally {
    clearTimeout(timer);
  }
}

/** One round trip, within a time limit. It announces a transport failure and leaves a refusal to its caller. */
export async function exchange<Data>(
  address: string,
  init: RequestInit,
  { timeLimitMs = TIME_LIMIT_MS, isReported = false, isSilent = false }: ExchangeOptions = {},
): Promise<Outcome<StatusData<Data>>> {
  function fail(prefix: string, cause: unknown): TransportFailure {
    if (isSilent) return { ok: false, kind: 'transport' };
    const report = `${prefix}: 请求地址:${withoutQuery(address)},错误原因:${cause}`;
    if (isReported) crashReporter.captureException(new Error(report));
    return transportFailure();
  }

  return fetchText(address, init, timeLimitMs).then(
    // The body is never quoted: a broken reply can still hold a token.
    (body) => readEnvelope<Data>(body) ?? fail('网络请求错误', 'The reply is not a response envelope'),
    (error) => fail('网络报错', error),
  );
}
