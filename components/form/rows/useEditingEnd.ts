import { useStableCallback } from '#/core/hooks/useStableCallback';
import { useTimeout } from '#/core/hooks/useTimeout';
import { device } from '#/core/platform/device';

const BLUR_DELAY_MS = 200;

/** In a browser editing ends a moment after the blur, so that a click on the clear button still counts. */
export function useEditingEnd(text: string, onEnd: (text: string) => void) {
  const timeout = useTimeout();
  const endWithCurrentText = useStableCallback(() => onEnd(text));
  return {
    onEndEditing: (finalText: string) =>
      device.os === 'web' ? timeout.start(endWithCurrentText, BLUR_DELAY_MS) : onEnd(finalText),
    /** The focus has come back in time. */
    resume: timeout.cancel,
  };
}
