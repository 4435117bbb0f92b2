import { schemeOf } from '#/core/text/origins';

export interface Links {
  /** Hands an address to the system. Resolves to true if anything took it; never rejects. */
  open(url: string): Promise<boolean>;
  /** In a browser, loads the address in the app's own window. */
  leaveFor(url: string): void;
  /** Receives the links that open this app while it runs. Returns the function that stops listening. */
  onLink(listener: (url: string) => void): () => void;
  /**
   * The link that has started the app, if there is one. Android returns the same link again when the user later starts
   * the app from the list of apps. So the link is no sign that anything has just happened.
   */
  startedBy(): Promise<string | null>;
}

const UNSAFE_SCHEMES = ['', 'javascript', 'data', 'file', 'content'];

/** Pages and chat partners supply addresses, and must not get a script run or a local file opened. */
export const mayLeaveTheApp = (url: string) => !UNSAFE_SCHEMES.includes(schemeOf(url));
