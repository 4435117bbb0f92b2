import { type ReactNode, useState } from 'react';
import { pickPictures } from '#/core/media/pickPictures';
import { device } from '#/core/platform/device';
import { COMMON_UPLOAD } from '#/core/uploads/commonUpload';
import type { usePictureUploads } from '#/core/uploads/usePictureUploads';
import { PictureSourceSheet } from './PictureSourceSheet';

interface CommonUploadProps {
  label: string;
  /** Gets what was chosen, as one picking. */
  uploads: Pick<ReturnType<typeof usePictureUploads>, 'pickFrom'>;
  /** Draws the place that is pressed to add a picture. */
  children: (add: () => void) => ReactNode;
}

/** How evidence is added: on iOS from the album or the camera, and elsewhere as one picture of the system's library. */
export function CommonUpload({ label, uploads, children }: CommonUploadProps) {
  const [isAsking, setAsking] = useState(false);
  const add = () => (device.os === 'ios' ? setAsking(true) : uploads.pickFrom(() => pickPictures()));

  return (
    <>
      {children(add)}
      <PictureSourceSheet
        visible={isAsking}
        label={label}
        onChoose={(picker) => uploads.pickFrom(picker, COMMON_UPLOAD)}
        onClose={() => setAsking(false)}
      />
    </>
  );
}
