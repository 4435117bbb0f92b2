import { COMMON_UPLOAD } from '#/core/uploads/commonUpload';
import type { usePictureUploads } from '#/core/uploads/usePictureUploads';
import { PictureSourceSheet } from './PictureSourceSheet';

interface CommonUploadProps {
  visible: boolean;
  label: string;
  /** Gets what was chosen, as one picking. */
  uploads: Pick<ReturnType<typeof usePictureUploads>, 'pickFrom'>;
  onClose: () => void;
}

/** How evidence is added on iOS: from the album or the camera. */
export function CommonUpload({ uploads, ...sheet }: CommonUploadProps) {
  return <PictureSourceSheet {...sheet} onChoose={(picker) => uploads.pickFrom(picker, COMMON_UPLOAD)} />;
}
