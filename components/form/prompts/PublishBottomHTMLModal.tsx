import { FormSheet, SheetButtons, SheetCloseButton } from '#/components/form/sheets/FormSheet';
import { useShowing } from '#/components/form/sheets/useShowing';
import { TidiedPage } from './TidiedPage';

interface PublishBottomHTMLModalProps {
  url: string | null | undefined;
  visible: boolean;
  /** The accessible name; it is not drawn. "购买须知" also adds a close icon. */
  title?: string;
  /** No button when empty. */
  bottomBtnTitle?: string;
  onTapAgree?: (bottomBtnTitle: string) => void;
  onHiddeModal?: () => void;
}

/** A notice's page in a sheet that closes only by its own button or close icon. */
export function PublishBottomHTMLModal(props: PublishBottomHTMLModalProps) {
  const { title, bottomBtnTitle = '' } = props;
  const { visible, hide } = useShowing(props.visible, props.onHiddeModal);
  const label = title || '须知';

  function agree() {
    props.onTapAgree?.(bottomBtnTitle);
    hide();
  }

  return (
    <FormSheet visible={visible} label={label}>
      <TidiedPage url={props.url} label={`${label}内容`} pullUp={60} />
      {title === '购买须知' && <SheetCloseButton onPress={hide} />}
      {bottomBtnTitle !== '' && <SheetButtons filled={[bottomBtnTitle, agree]} />}
    </FormSheet>
  );
}
