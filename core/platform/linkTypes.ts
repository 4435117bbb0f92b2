import { schemeOf } from '#/core/text/origins';

export interface Links {
  /** Hands an address to the system. Resolves with whether anything took it; never rejects. */
  open(url: string): Promise<boolean>;
  /** In a browser, loads the address in the app's own window. */
  leaveFor(url: string): void;
  /** Hears the links that open this app while it runs. Returns the function that stops listening. */
  onLink(listener: (url: string) => void): () => void;
  /**
   * The link that has started the app, if one has. Android gives the same one at each later start from its list of apps,
   * so it is no sign that anything has just happened.
   */
  startedBy(): Promise<string | null>;
}

const UNSAFE_SCHEMES = ['', 'javascript', 'data', 'file', 'content'];

/** Pages and chat partners supply addresses, and must not get a script run or a local file opened. */
export const mayLeaveTheApp = (url: string) => !UNSAFE_SCHEMES.includes(schemeOf(url));
