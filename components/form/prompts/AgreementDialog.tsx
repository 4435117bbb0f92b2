import { FormSheet, SheetButtons, SheetCloseButton } from '#/components/form/sheets/FormSheet';
import { useUntilRedraw } from '#/core/hooks/useUntilRedraw';
import { TidiedPage } from './TidiedPage';

interface AgreementDialogProps {
  url: string | null | undefined;
  visible: boolean;
  /** Offers the two answers in place of the close icon. */
  showBottomBar?: boolean;
  /** Called however the sheet is closed, also after either answer. */
  closeDialog?: () => void;
  onTapAgree?: () => void;
  onTapNotAgree?: () => void;
}

/** An agreement's page in a sheet, to read or to accept. */
export function AgreementDialog(props: AgreementDialogProps) {
  const [visible, setVisible] = useUntilRedraw(props, props.visible);
  const closeAfter = (action?: () => void) => () => {
    action?.();
    props.closeDialog?.();
  };

  return (
    <FormSheet
      visible={visible}
      label="协议"
      height={450}
      onBackgroundTap={closeAfter(() => setVisible(false))}
      onBackKey={closeAfter()}
    >
      <TidiedPage url={props.url} label="协议内容" pullUp={30} spinner="small" />
      {props.showBottomBar ? (
        <SheetButtons
          outlined={['不同意', closeAfter(props.onTapNotAgree)]}
          filled={['我同意', closeAfter(props.onTapAgree)]}
        />
      ) : (
        <SheetCloseButton onPress={closeAfter()} />
      )}
    </FormSheet>
  );
}
