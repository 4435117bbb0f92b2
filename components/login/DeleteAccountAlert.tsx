import { CommonAlert } from '#/components/dialogs/CommonAlert';

interface Props {
  visible: boolean;
  onSureClick: () => void;
  onCancelClick: () => void;
}

/** Warns that logging in revokes the account's pending cancellation. `useCancellation` drives it. */
export function DeleteAccountAlert({ visible, onSureClick, onCancelClick }: Props) {
  return (
    <CommonAlert
      visible={visible}
      title="您确定要登录账户吗？"
      message="您已申请账户注销，如您继续登录账户则视为撤销账户注销。"
      cancel="取消"
      sure="继续登录"
      cancelClick={onCancelClick}
      sureClick={onSureClick}
      onBack={onCancelClick}
    />
  );
}
