import type { StatusData } from '#/core/api/envelope';
import { crashReporter } from '#/core/platform/crashReporter';
import { reachable } from '#/core/platform/hosts';
import { withoutQuery } from './address';
import { transportFailure } from './failures';
import { fetchWithin, type RequestOptions } from './fetchWithin';
import { NO_ANSWER, type Outcome, type TransportFailure } from './outcome';
import { readEnvelope } from './readEnvelope';

const TIME_LIMIT_MS = 30_000;

interface ExchangeOptions {
  timeLimitMs?: number;
  /** Whether a transport failure also goes to the crash reporter. */
  isReported?: boolean;
  /** Neither shows nor reports a transport failure. */
  isSilent?: boolean;
}

/** One round trip, within a time limit. Shows a transport failure, and leaves a refusal to its caller. */
export async function exchange<Data>(
  address: string,
  init: RequestOptions,
  { timeLimitMs = TIME_LIMIT_MS, isReported = false, isSilent = false }: ExchangeOptions = {},
): Promise<Outcome<StatusData<Data>>> {
  function fail(prefix: string, cause: unknown): TransportFailure {
    if (isSilent) return NO_ANSWER;
    const report = `${prefix}: 请求地址:${withoutQuery(address)},错误原因:${cause}`;
    if (isReported) crashReporter.captureException(new Error(report));
    return transportFailure();
  }

  return fetchWithin(timeLimitMs, reachable(address), init, (response) => response.text()).then(
    // The body is never quoted: a broken reply can still hold a token.
    (body) => readEnvelope<Data>(body) ?? fail('网络请求错误', 'The reply is not a response envelope'),
    (error) => fail('网络报错', error),
  );
}
