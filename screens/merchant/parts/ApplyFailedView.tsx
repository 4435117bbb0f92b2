import { Button } from '#/components/controls/Button';
import { AuditView } from './AuditView';

interface ApplyFailedViewProps {
  title: string;
  reason: string | undefined;
  busy: boolean;
  onKnown: () => void;
  onApplyAgain: () => void;
}

/** An application that the platform has refused. */
export function ApplyFailedView({ title, reason = '', busy, onKnown, onApplyAgain }: ApplyFailedViewProps) {
  return (
    <AuditView result="refused" title={title} text={`失败原因：${reason}`}>
      <Button label="我知道了" busy={busy} onPress={onKnown} />
      <Button label="重新申请" variant="text" disabled={busy} onPress={onApplyAgain} />
    </AuditView>
  );
}
