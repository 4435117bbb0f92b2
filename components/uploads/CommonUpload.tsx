import type { ReactNode } from 'react';
import { device } from '#/core/platform/device';
import { COMMON_UPLOAD } from '#/core/uploads/commonUpload';
import type { usePictureUploads } from '#/core/uploads/usePictureUploads';
import { PictureSource } from './PictureSource';

interface CommonUploadProps {
  label: string;
  /** Gets what was chosen, as one picking. */
  uploads: Pick<ReturnType<typeof usePictureUploads>, 'pickFrom'>;
  /** Draws the place that is pressed to add a picture. */
  children: (add: () => void) => ReactNode;
}

/** How evidence is added. */
export function CommonUpload({ label, uploads, children }: CommonUploadProps) {
  const rules = device.os === 'ios' ? COMMON_UPLOAD : undefined;
  return (
    <PictureSource label={label} onChoose={(picker) => uploads.pickFrom(picker, rules)}>
      {children}
    </PictureSource>
  );
}
