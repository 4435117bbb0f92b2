import type { ReactNode } from 'react';
import { device } from '#/core/platform/device';
import { COMMON_UPLOAD } from '#/core/uploads/commonUpload';
import type { usePictureUploads } from '#/core/uploads/usePictureUploads';
import { PictureSource } from './PictureSource';

interface CommonUploadProps {
  label: string;
  /** Receives all pictures of one pick together. */
  uploads: Pick<ReturnType<typeof usePictureUploads>, 'pickFrom'>;
  /** Draws the button for adding a picture, which must call `add`. */
  children: (add: () => void) => ReactNode;
}

/** Lets the user add pictures as evidence. */
export function CommonUpload({ label, uploads, children }: CommonUploadProps) {
  const rules = device.os === 'ios' ? COMMON_UPLOAD : undefined;
  return (
    <PictureSource label={label} onChoose={(picker) => uploads.pickFrom(picker, rules)}>
      {children}
    </PictureSource>
  );
}
