import { useAsk } from '#/components/dialogs/DialogHost';
import { ImageViewerModal } from '#/components/media/ImageViewerModal';

interface Screenshots {
  images: { url: string | null | undefined }[];
  index?: number;
  title?: string;
}

/** Returns the function that shows the pictures of a row or a page. */
export function useScreenshotViewer() {
  const ask = useAsk();
  return ({ images, index, title = '来自卖家截图' }: Screenshots) =>
    void ask(
      (visible, reply) => (
        <ImageViewerModal
          show={visible}
          images={images}
          index={index}
          imgTitle={title}
          closeViewerModle={() => reply()}
        />
      ),
      'pictures',
    );
}
