/*
 * Returns a picture without a token as it is, and fetches one with a token into an object URL. The
 * result is null until that fetch has succeeded; a new address or token, or unmounting, aborts the
 * request and revokes the URL.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import type { PictureSource } from './pictureSource';

/** A browser's picture cannot send a header, so a guarded one is fetched and shown from memory. */
export function usePictureSource(
  uri: string,
  token: string | null | undefined,
  onError: () => void,
): PictureSource | null {
  const [fetched, setFetched] = useState<{ from: string; objectUrl: string }>();
  const fail = useEffectEvent(onError);

  useEffect(() => {
    if (!token) return;
    const request = new AbortController();
    let objectUrl: string | undefined;

    fetch(uri, { headers: { Authorization: token }, signal: request.signal })
      .then((response) => (response.ok ? response.blob() : Promise.reject(new Error(response.statusText))))
      .then((blob) => {
        // After an abort the cleanup has already run, so nothing would revoke a URL created now.
        if (request.signal.aborted) return;
        objectUrl = URL.createObjectURL(blob);
        setFetched({ from: uri, objectUrl });
      })
      .catch(() => request.signal.aborted || fail());

    return () => {
      request.abort();
      if (objectUrl) URL.revokeObjectURL(objectUrl);
      setFetched(undefined);
    };
  }, [uri, token]);

  if (!token) return { uri };
  // In the first render after `uri` changes, the state still holds the previous picture; comparing
  // `from` keeps it from showing.
  return fetched?.from === uri ? { uri: fetched.objectUrl } : null;
}
