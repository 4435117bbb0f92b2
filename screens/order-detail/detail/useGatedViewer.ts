import { useState } from 'react';
import { ImageBrowserTool } from '#/core/media/ImageBrowserTool';
import { viewerPictures } from '#/core/media/imageBrowserItem';
import { passViewingGate } from '#/core/orders/screenshots';
import type { OrderFacts } from './load/facts';
import { isDecidingOnAccount } from './sides';

/** Shows the order's screenshots. Records which ones the buyer of an account has seen, across all openings. */
export function useGatedViewer({ order, screenshots = [] }: OrderFacts) {
  const [startIndex, setStartIndex] = useState<number>();
  const [viewed, setViewed] = useState<ReadonlySet<number>>(new Set());
  const images = viewerPictures(screenshots.map(({ url }) => url));
  const markViewed = (position: number) => setViewed((seen) => new Set(seen).add(position));

  function open(position: number) {
    if (!order || images.length === 0) return;
    if (!isDecidingOnAccount(order)) return ImageBrowserTool.showImage(images, position);
    markViewed(position);
    setStartIndex(position);
  }

  return {
    images,
    startIndex,
    isOpen: startIndex !== undefined,
    open,
    close: () => setStartIndex(undefined),
    markViewed,
    passGate: () => passViewingGate(viewed, images.length),
  };
}
