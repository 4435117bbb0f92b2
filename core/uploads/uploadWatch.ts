import { createContext, useState } from 'react';

export const PICTURE_PROGRESS = '图片上传中...';

/**
 * Called with each upload or deletion of a picture in the rows inside the provider. The promise tells whether it has
 * succeeded.
 */
export const UploadWatch = createContext<(upload: Promise<boolean>) => void>(() => {});

/**
 * Lets a form wait for its pictures, so that it sends each one that was picked and none that was deleted. The form also
 * waits for other choices that are still loading, such as a saved account.
 */
export function useUploadWatch() {
  const [underWay] = useState(() => new Set<Promise<boolean>>());
  return {
    watchUpload(upload: Promise<boolean>) {
      underWay.add(upload);
      void upload.finally(() => underWay.delete(upload));
    },
    /** For a press that must not wait, since what it sends is what the screen shows. */
    isUploading: () => underWay.size > 0,
    /** Resolves once no picture is on its way. False if one has failed meanwhile. */
    async haveArrived() {
      let areAllHere = true;
      while (underWay.size > 0) areAllHere = (await Promise.all(underWay)).every(Boolean) && areAllHere;
      return areAllHere;
    },
  };
}
