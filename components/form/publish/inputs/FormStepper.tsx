/*
 * Lets the seller set a number of pieces by two buttons or by typing. Each change goes through
 * `save`, which updates the local copy and reports to the parent. `typedPieces` turns typed text
 * into a value within the limit, and "" is let through while the field is being edited. When
 * editing ends, `settledPieces` replaces a value below 1.
 */
import Minus from 'lucide-react-native/icons/minus';
import Plus from 'lucide-react-native/icons/plus';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { IconButton } from '#/components/controls/IconButton';
import { FormLine } from '#/components/form/rows/FormLine';
import { rowStyles } from '#/components/form/rows/rowStyles';
import { TextField } from '#/components/inputs/TextField';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { CommonF7F8FC } from '#/core/constants/colors';
import { radius, space } from '#/core/constants/theme';
import type { FieldCheckResult } from '#/core/forms/values';
import { useDraft } from '#/core/hooks/useDraft';
import { useBlurOnKeyboardHide } from '#/core/platform/keyboard';
import { type Pieces, settledPieces, typedPieces } from '#/core/publish/pieces';

interface FormStepperProps {
  title: string;
  isRequired?: boolean;
  content?: Pieces;
  /** No limit if 0 or missing. */
  max?: number;
  checkResult?: FieldCheckResult;
  extraStyle?: StyleProp<ViewStyle>;
  /**
   * Handed to the line, which does the locking; the buttons and the field do not look at it.
   */
  disableInteraction?: boolean;
  /** Gets "" while the field is empty. */
  onSaveText: (pieces: Pieces) => void;
}

/** The row in which a seller sets how many pieces are for sale. */
export function FormStepper(props: FormStepperProps) {
  const { title, max, onSaveText } = props;
  const [pieces, setPieces] = useDraft(props.content ?? 1);
  // An empty field counts as 0, so the minus button is disabled and the plus button gives 1.
  const count = Number(pieces);
  const field = useBlurOnKeyboardHide();

  // The local copy lets the field show the new value without waiting for the parent.
  function save(next: Pieces) {
    setPieces(next);
    onSaveText(next);
  }

  // At the end of editing only a count below 1 is saved, so a valid number is not reported twice.
  // The plus button checks that there is a limit first, because with a `max` of 0 each count would
  // be at or above it. With a `max` of 5, the button is disabled from 5 on.
  return (
    <FormLine
      title={title}
      suffix={max ? <Text style={CommonStyle.text12LightStyle}>{`(限${max}件)`}</Text> : null}
      isRequired={props.isRequired}
      finding={props.checkResult}
      isLocked={props.disableInteraction}
      style={[rowStyles.card, props.extraStyle]}
    >
      <View style={rowStyles.valueSide}>
        <IconButton
          label={`减少${title}`}
          icon={Minus}
          size={16}
          box={32}
          disabled={count <= 1}
          onPress={() => save(count - 1)}
        />
        <TextField
          ref={field}
          label={title}
          keyboardType="number-pad"
          value={String(pieces)}
          onChangeText={(text) => save(typedPieces(text, max))}
          onEndEditing={() => count < 1 && save(settledPieces(pieces))}
          style={styles.field}
        />
        <IconButton
          label={`增加${title}`}
          icon={Plus}
          size={16}
          box={32}
          disabled={Boolean(max) && count >= Number(max)}
          onPress={() => save(count + 1)}
        />
      </View>
    </FormLine>
  );
}

/**
 * The fixed width keeps the buttons in place as digits are added.
 */
const styles = StyleSheet.create({
  field: {
    width: 56,
    height: 30,
    marginHorizontal: space.xxs,
    borderRadius: radius.sm,
    backgroundColor: CommonF7F8FC,
    textAlign: 'center',
  },
});
