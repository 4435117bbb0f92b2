import { StyleSheet, View } from 'react-native';
import { FormRows } from '#/components/form/FormRows';
import { FormSwitcher } from '#/components/form/publish/inputs/FormSwitcher';
import { useShowTip } from '#/components/form/publish/page/TipAlert';
import { rowStyles } from '#/components/form/rows/rowStyles';
import type { Form } from '#/components/form/useForm';
import { CommonSeparator } from '#/components/layout/CommonSeparator';
import { LoadState } from '#/components/lists/LoadState';
import { isFilled } from '#/core/validation/emptiness';

interface SwitchedFormProps {
  title: string;
  /** Shown by the tips icon. */
  explanation?: string | null;
  form: Form;
  isOn: boolean;
  turn: (on: boolean) => void;
  leavingClears?: boolean;
}

/** An option that a seller can add to the goods: a switch and, while it is on, a form. */
export function SwitchedForm(props: SwitchedFormProps) {
  const { title, explanation, form, isOn, turn, leavingClears } = props;
  const showTip = useShowTip();
  const { status, fields, reload } = form;
  return (
    <View style={rowStyles.shared}>
      <FormSwitcher
        title={title}
        open={isOn}
        switcherChanged={turn}
        showTipsIcon={isFilled(explanation)}
        tapDefaultTips={() => isFilled(explanation) && showTip({ message: explanation })}
      />
      <View style={!isOn && styles.hidden}>
        {fields.length > 0 && <CommonSeparator />}
        {status === 'ready' ? (
          <FormRows form={form} leavingClears={leavingClears} separated />
        ) : (
          <LoadState status={status} onRetry={reload} style={styles.pending} />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  hidden: { display: 'none' },
  pending: { minHeight: 160, paddingBottom: 0 },
});
