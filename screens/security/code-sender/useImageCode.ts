import { useState } from 'react';

/** As it goes along with a request for a code. */
export interface ImageCode {
  GraphicCode: string;
  VerifyCodeGuid: string;
}

type Settle = (code?: ImageCode) => void;

/** Puts the image code before a request. Draw `<ImgCodeVerifyModal {...imageCode.view} />`. */
export function useImageCode() {
  const [settle, setSettle] = useState<Settle>();

  /** Gives nothing when the dialog is cancelled. */
  const solve = () => new Promise<ImageCode | undefined>((resolve) => setSettle(() => resolve));

  function finish(code?: ImageCode) {
    setSettle(undefined);
    settle?.(code);
  }

  const view = {
    visible: settle !== undefined,
    onSaveImgCode: (GraphicCode: string, VerifyCodeGuid: string) => finish({ GraphicCode, VerifyCodeGuid }),
    cancelClick: () => finish(),
  };

  return { solve, view };
}
