import { useAsk } from './DialogHost';
import { type Freeze, FunctionFrozenModal } from './FunctionFrozenModal';

/** Returns the function that tells a user that buying or publishing is frozen. */
export function useFreezeNotice() {
  const ask = useAsk();
  return (title: string, reason: Freeze['reason'], expTime: Freeze['expTime'], offersService = true) =>
    void ask(
      (visible, reply) => (
        <FunctionFrozenModal
          {...{ title, reason, expTime, offersService, visible }}
          onClose={() => reply()}
        />
      ),
      'freeze',
    );
}
