import { Platform } from 'react-native';

export interface RequestOptions extends RequestInit {
  headers?: Record<string, string>;
}

/**
 * Keeps addresses and answers off the disk, since they can hold a password or a token. Phones ignore `cache`, and an
 * iPhone obeys the header only with both words. In a browser, the header would cost a preflight request.
 */
const KEEPS_NOTHING: RequestOptions =
  Platform.OS === 'web' ? { cache: 'no-store' } : { headers: { 'Cache-Control': 'no-cache, no-store' } };

/**
 * Sends a request and reads the answer, both within a time limit. Every request needs a limit, since an iPhone reports
 * nothing when an answer breaks off.
 */
export async function fetchWithin<Result>(
  timeLimitMs: number,
  address: string,
  init: RequestOptions,
  read: (response: Response) => Promise<Result>,
): Promise<Result> {
  const abort = new AbortController();
  let timer: ReturnType<typeof setTimeout> | undefined;
  const timeUp = new Promise<never>((_, reject) => {
    timer = setTimeout(() => {
      reject(new Error('请求超时'));
      abort.abort();
    }, timeLimitMs);
  });
  try {
    const reply = fetch(address, {
      ...KEEPS_NOTHING,
      ...init,
      headers: { ...KEEPS_NOTHING.headers, ...init.headers },
      signal: abort.signal,
    });
    return await Promise.race([reply.then(read), timeUp]);
  } finally {
    clearTimeout(timer);
  }
}
