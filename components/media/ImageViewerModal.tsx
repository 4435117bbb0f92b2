import { PictureViewer } from './PictureViewer';

interface ImageViewerModalProps {
  show: boolean;
  images: { url: string | null | undefined }[];
  index?: number;
  imgTitle?: string;
  /** Must set `show` back to false. */
  closeViewerModle: () => void;
}

/** The picture viewer that a screen embeds. Unlike the gallery, it cannot save. */
export function ImageViewerModal({ show, images, index, imgTitle, closeViewerModle }: ImageViewerModalProps) {
  return (
    <PictureViewer
      visible={show}
      pictures={images}
      index={index}
      title={imgTitle}
      onClose={() => closeViewerModle()}
    />
  );
}
