import { PageButton } from '#/components/controls/PageButton';
import { useSubmitLock, type Work } from '#/core/hooks/useSubmitLock';
import { useThrottledPress } from '#/core/hooks/useThrottledPress';
import { dismissKeyboard } from '#/core/platform/keyboard';

const THROTTLE_MS = 1500;

export interface SubmitButtonProps {
  label: string;
  enabled: boolean;
  /** No press counts until this has finished. */
  onPress: Work;
}

/** The button under a form. It ends the editing before it acts. */
export function SubmitButton({ label, enabled, onPress }: SubmitButtonProps) {
  const submit = useSubmitLock(onPress);
  const press = useThrottledPress(() => {
    dismissKeyboard();
    void submit();
  }, THROTTLE_MS);
  return <PageButton label={label} disabled={!enabled} busy={submit.busy} onPress={press} />;
}
