import { useState } from 'react';
import { ImageViewerModal } from '#/components/media/ImageViewerModal';

interface Screenshots {
  images: { url: string | null | undefined }[];
  index?: number;
  title?: string;
}

/** The one picture viewer of a goods list. The screen draws `viewer`, and its rows call `showScreenshots`. */
export function useScreenshotViewer() {
  const [shown, setShown] = useState<Screenshots>();

  const viewer = (
    <ImageViewerModal
      show={shown !== undefined}
      images={shown?.images ?? []}
      index={shown?.index}
      imgTitle={shown?.title ?? '来自卖家截图'}
      closeViewerModle={() => setShown(undefined)}
    />
  );
  const showScreenshots: (screenshots: Screenshots) => void = setShown;
  return { showScreenshots, viewer };
}
