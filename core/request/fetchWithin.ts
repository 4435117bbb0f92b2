import { Platform } from 'react-native';

export interface RequestOptions extends RequestInit {
  headers?: Record<string, string>;
}

/**
 * An address or an answer can hold a password or a token, so neither may reach the disk. Phones know no `cache`, and an
 * iPhone heeds the header only with both words. A browser would first ask the service whether it may send one.
 */
const KEEPS_NOTHING: RequestOptions =
  Platform.OS === 'web' ? { cache: 'no-store' } : { headers: { 'Cache-Control': 'no-cache, no-store' } };

/**
 * Sends a request and reads the answer, both within a time limit. An iPhone says nothing when an answer breaks off, so
 * whatever is fetched needs one.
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
