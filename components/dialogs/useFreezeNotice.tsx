import { useRef } from 'react';
import { useAsk } from './DialogHost';
import { type Freeze, FunctionFrozenModal } from './FunctionFrozenModal';

/** Gives what tells a user that buying or publishing is frozen. */
export function useFreezeNotice() {
  const ask = useAsk();
  const isOpen = useRef(false);
  return (title: string, reason: Freeze['reason'], expTime: Freeze['expTime'], offersService = true) => {
    // Several taps can be answered with it.
    if (isOpen.current) return;
    isOpen.current = true;
    void ask((visible, reply) => {
      const close = () => {
        isOpen.current = false;
        reply();
      };
      return <FunctionFrozenModal {...{ title, reason, expTime, offersService, visible }} onClose={close} />;
    });
  };
}
