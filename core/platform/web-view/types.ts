import type { ReactElement, Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface PageMessage {
  text: string;
  /** Whether the page that posted it lies on one of these https sites. HTML that the app supplied never does. */
  isFrom(sites: readonly string[]): boolean;
}

export interface PageVisit {
  url: string;
  /** Returns the view to the page before, when there is one. */
  stepBack(): void;
}

export interface WebViewHandle {
  /** Sends the page a "message" event. A browser delivers it only on the origin that was opened. */
  postMessage(text: string): void;
  /** Calls a global function of the page. A browser asks the page to, by posting it `{ call, args }`. */
  callFunction(name: string, ...args: string[]): void;
}

/**
 * A frame shows neither its navigations nor its clicks. In a browser, `shouldLoad` and `onVisit` therefore
 * hear only of the addresses that the platform's own pages post as `{ pageAddress }`.
 */
export interface WebViewProps {
  source: { uri: string } | { html: string };
  /** Names the view for a screen reader. */
  label: string;
  /**
   * Asked before each navigation. Addresses for other apps then go to the system, unless another screen covers the
   * view's own, and the page stays.
   */
  shouldLoad?(url: string): boolean;
  /** The view has begun to show another address. */
  onVisit?(visit: PageVisit): void;
  onMessage?(message: PageMessage): void;
  onLoadEnd?(): void;
  /** The page could not be had. A browser can tell this only of a host that does not answer. */
  onLoadError?(): void;
  /** No app has taken an address that the page has handed over. Only phones tell. */
  onNoApp?(): void;
  /** The page can answer no more: on phones, the system may have ended it. */
  onPageGone?(): void;
  /** What phones show in place of a page that could not be had, or that the system has ended. */
  renderFailure?(retry: () => void): ReactElement;
  /** Android: lets an https page load what a browser would let it load over http. */
  allowsMixedContent?: boolean;
  /** Android's back key leads back through the pages that the view has shown, before it leaves the screen. */
  stepsBack?: boolean;
  /** Runs in the page after each load, on phones. */
  scriptAfterLoad?: string;
  /** Shown while the first page loads; "large" unless given. */
  spinner?: 'large' | 'small' | 'none';
  /** Lets what lies behind the view show through a page without a background. */
  transparent?: boolean;
  /** On phones. */
  hidesScrollIndicator?: boolean;
  style?: StyleProp<ViewStyle>;
  ref?: Ref<WebViewHandle>;
}
