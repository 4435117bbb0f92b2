const LONE_SURROGATE = /[\ud800-\udbff][\udc00-\udfff]|([\ud800-\udfff])/g;

function encodeValue(value: unknown): string {
  const text = typeof value === 'object' ? JSON.stringify(value) : String(value);
  // Cutting a text to a length can leave half an emoji, on which `encodeURIComponent` throws.
  return encodeURIComponent(text.replace(LONE_SURROGATE, (whole, lone) => (lone ? '\ufffd' : whole)));
}

/**
 * Appends raw values as a query. Keys stay literal and in order. A list repeats its key. A missing value is left out. A
 * query that the address already holds is not encoded again.
 */
export function buildAddress(address: string, params?: object | null): string {
  if (!params) return address;
  const pairs = Object.entries(params).flatMap(([key, value]) =>
    [value]
      .flat()
      .filter((each) => each !== undefined && each !== null)
      .map((each) => `${key}=${encodeValue(each)}`),
  );
  const start = address.replaceAll('+', '%2B').replace('#', '%23');
  return `${start}${address.includes('?') ? '&' : '?'}${pairs.join('&')}`;
}

export const withoutQuery = (address: string) => address.replace(/\?.*/s, '');
