// Browsers read a backslash as a slash, and whatever precedes "@" as a user name.
const WEB_ADDRESS = /^(https?):\/\/(?:[^/\\?#]*@)?([\w.-]+)(?::(\d*))?(?:[/\\?#]|$)/i;
const DEFAULT_PORTS: Record<string, string> = { http: '80', https: '443' };

/** Scheme, host and port of a web address, in one spelling. Nothing for any other text. */
export function originOf(url: string) {
  const [, scheme, host, port] = WEB_ADDRESS.exec(url.toLowerCase()) ?? [];
  if (!scheme) return undefined;
  return port && port !== DEFAULT_PORTS[scheme] ? `${scheme}://${host}:${port}` : `${scheme}://${host}`;
}

export function hasOrigin(url: string, origins: readonly string[]) {
  const origin = originOf(url);
  return origin !== undefined && origins.some((each) => originOf(each) === origin);
}

/** The scheme in lower case. As in a browser, blanks and control characters do not hide it. */
export const schemeOf = (url: string) =>
  /^([a-z][a-z\d+.-]*):/.exec(url.replace(/[\s\p{Cc}]/gu, '').toLowerCase())?.[1] ?? '';
