export interface ImageBrowserItem {
  type: 'image' | 'video';
  url: string | null | undefined;
  /** The size it is drawn at until it has loaded. */
  width?: number;
  height?: number;
  props?: { source?: { headers?: { Authorization?: string } } };
}
