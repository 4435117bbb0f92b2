import { createContext, useState } from 'react';

/** Hears of every picture that the rows below it upload. */
export const UploadWatch = createContext<(upload: Promise<unknown>) => void>(() => {});

/** Lets a form wait for its pictures, so that none that was picked is left out of what it sends. */
export function useUploadWatch() {
  const [underWay] = useState(() => new Set<Promise<unknown>>());
  return {
    watchUpload(upload: Promise<unknown>) {
      underWay.add(upload);
      void upload.finally(() => underWay.delete(upload));
    },
    /** Resolves once no picture is on its way. */
    async haveArrived() {
      while (underWay.size > 0) await Promise.all(underWay);
    },
  };
}
