import { createContext, useState } from 'react';

export const PICTURE_PROGRESS = '图片上传中...';

/** Hears of every picture that the rows below it upload or delete, and whether that was done. */
export const UploadWatch = createContext<(upload: Promise<boolean>) => void>(() => {});

/**
 * Lets a form wait for its pictures, so that it sends each one that was picked and none that was deleted. Whatever else a
 * user has chosen and the services have yet to give, such as a saved account, is watched alike.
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
    /** Resolves once no picture is on its way, with whether none has failed meanwhile. */
    async haveArrived() {
      let areAllHere = true;
      while (underWay.size > 0) areAllHere = (await Promise.all(underWay)).every(Boolean) && areAllHere;
      return areAllHere;
    },
  };
}
