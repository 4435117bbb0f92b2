import { Button } from '#/components/controls/Button';
import { useDecision } from '#/components/dialogs/useDecision';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { AuditView } from './AuditView';

interface ApplyWaitViewProps {
  /** Asked before the application is withdrawn. */
  question: string;
  busy: boolean;
  onWithdraw: () => void;
}

/** An application that the platform has not looked at yet. */
export function ApplyWaitView({ question, busy, onWithdraw }: ApplyWaitViewProps) {
  const decide = useDecision();
  const withdraw = useSubmitLock(async () => {
    if (await decide({ title: question })) onWithdraw();
  });

  return (
    <AuditView
      result="waiting"
      title="申请已提交，请等待审核！"
      text="请保持通讯方式畅通，审核人员将尽快与您联系。"
    >
      <Button label="撤销申请" variant="outline" busy={busy} onPress={withdraw} />
    </AuditView>
  );
}
