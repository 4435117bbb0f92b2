export interface PictureSource {
  uri: string;
  headers?: Record<string, string>;
}

/** What the image view loads: a guarded picture is asked for with its token. Null while not ready. */
export function usePictureSource(
  uri: string,
  token: string | null | undefined,
  _onError: () => void,
): PictureSource | null {
  return token ? { uri, headers: { Authorization: token } } : { uri };
}
