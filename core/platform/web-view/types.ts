import type { ReactElement, Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface PageMessage {
  text: string;
  /** Whether the page that sent this belongs to one of these https sites. False for HTML that the app supplied. */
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
  /** Calls a global function of the page. In a browser, posts `{ call, args }` to the page, which then calls it. */
  callFunction(name: string, ...args: string[]): void;
}

/**
 * In a browser, `shouldLoad` and `onVisit` get only addresses that the platform's own pages post, as `{ pageAddress }`.
 * A frame itself reports neither its navigations nor its clicks.
 */
export interface WebViewProps {
  source: { uri: string } | { html: string };
  /** Names the view for a screen reader. */
  label: string;
  /**
   * Called before each navigation. If it allows an address of another app, the system opens that app, unless another
   * screen covers this one. The page stays.
   */
  shouldLoad?(url: string): boolean;
  /** The view has begun to show another address. */
  onVisit?(visit: PageVisit): void;
  onMessage?(message: PageMessage): void;
  onLoadEnd?(): void;
  /** The page could not be loaded. A browser reports this only if the host does not answer. */
  onLoadError?(): void;
  /** No app could open an address that the page led to. Only on phones. */
  onNoApp?(): void;
  /** The page no longer responds: on phones, the system may have ended it. */
  onPageGone?(): void;
  /** What phones show in place of a page that could not be loaded, or that the system has ended. */
  renderFailure?(retry: () => void): ReactElement;
  /** Android: lets an https page load http content where browsers allow that. */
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
