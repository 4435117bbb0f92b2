import { createContext, useState } from 'react';

/** Hears of every picture that the rows below it upload, and whether it arrived. */
export const UploadWatch = createContext<(upload: Promise<boolean>) => void>(() => {});

/** Lets a form wait for its pictures, so that none that was picked is left out of what it sends. */
export function useUploadWatch() {
  const [underWay] = useState(() => new Set<Promise<boolean>>());
  return {
    watchUpload(upload: Promise<boolean>) {
      underWay.add(upload);
      void upload.finally(() => underWay.delete(upload));
    },
    /** Resolves once no picture is on its way, with whether none was lost meanwhile. */
    async haveArrived() {
      let areAllHere = true;
      while (underWay.size > 0) areAllHere = (await Promise.all(underWay)).every(Boolean) && areAllHere;
      return areAllHere;
    },
  };
}
