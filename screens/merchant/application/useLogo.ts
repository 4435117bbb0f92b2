import { useRef } from 'react';
import { usePictureUploads } from '#/core/uploads/usePictureUploads';

/** The one picture that a merchant may add to the application. */
export function useLogo(hasArrived: () => Promise<boolean>) {
  // An application that waits for the picture reads its address before the next render.
  const address = useRef<string>(undefined);
  const uploads = usePictureUploads({
    max: 1,
    onChange: ([picture]) => {
      address.current = picture?.url;
    },
  });
  return { uploads, hasArrived, address: () => address.current };
}
