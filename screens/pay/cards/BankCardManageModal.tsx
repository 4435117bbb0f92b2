import { ActionSheet } from '#/components/dialogs/ActionSheet';

interface BankCardManageModalProps {
  visible: boolean;
  isDefalut: boolean;
  setDefalut(): void;
  delete(): void;
  hiddeModal(): void;
}

/** What can be done with a withdrawal card or a quick-pay card. */
export function BankCardManageModal(props: BankCardManageModalProps) {
  const remove = { text: '删除', onPress: props.delete };
  const actions = props.isDefalut ? [remove] : [{ text: '设为默认', onPress: props.setDefalut }, remove];
  return (
    <ActionSheet visible={props.visible} label="管理银行卡" actions={actions} onClose={props.hiddeModal} />
  );
}
