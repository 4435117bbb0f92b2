/*
 * Draws one text row that is either an input or, with `selectorStyle`, a value to tap. The text is
 * a local draft of `content`, and each change is reported through `onSaveText`. Typed text passes
 * the decimal limit and then the mask, which returns the text to store, while the input itself
 * shows `mask.shown`. Typing also drops the finding from the last check.
 */
import { memo } from 'react';
import { StyleSheet, Text } from 'react-native';
import type { TextRowProps } from '#/components/form/rowTypes';
import { ClearableField } from '#/components/inputs/ClearableField';
import { EyeButton } from '#/components/inputs/EyeButton';
import { CommonLightGrayColor } from '#/core/constants/colors';
import { fontSize, space } from '#/core/constants/theme';
import type { FieldCheckResult } from '#/core/forms/values';
import { useDraft } from '#/core/hooks/useDraft';
import { checkDecimalInput } from '#/core/money/input';
import type { DigitsOf } from '#/core/text/digits';
import { ChosenValue, FormLine } from './FormLine';
import { rowStyles } from './rowStyles';
import { useFinding } from './useFinding';
import { useStoredMask } from './useStoredMask';

interface FormInputProps extends TextRowProps {
  /** Shown in brackets after the title. */
  unit?: string | null;
  unitTextColor?: string;
  /** Shown at the row's right end. */
  secondUnit?: string;
  secondUnitColor?: string;
  /** Shows the value as a text to tap, not as an input. */
  selectorStyle?: boolean;
  showArrow?: boolean;
  /**
   * `false` makes the input read-only and removes the eye button. Unlike `disableInteraction`, it
   * does not grey out the line.
   */
  canEdit?: boolean;
  digits?: DigitsOf;
  secureEntry?: boolean;
  /** Limits the text to an amount with this many decimals. A negative number sets no limit. */
  decimalPlaces?: number;
  checkResult?: FieldCheckResult;
  onFocus?: (sectionIndex: number, rowIndex: number) => void;
  /**
   * Called for taps with `selectorStyle`. That style has no input, so `onFocus` and `onSaveText`
   * don't fire there.
   */
  textInputSelect?: (sectionIndex: number, rowIndex: number) => void;
}

/** The one-line text row of the publish and confirm layouts. */
export const FormInput = memo(function FormInput(props: FormInputProps) {
  const { title, unit, secondUnit, secureEntry = false, disableInteraction, canEdit = true } = props;
  // The default of -1 means no decimal limit. A row without a position reports 0 for both indexes.
  const { placeholder = '请输入', decimalPlaces = -1, sectionIndex = 0, rowIndex = 0 } = props;
  const [text, setText] = useDraft(props.content ?? '');
  const [isMasked, setMasked] = useDraft(secureEntry);
  const mask = useStoredMask(secureEntry, text);
  const [finding, dropFinding] = useFinding(props.checkResult);

  function save(typed: string) {
    // The input may show something other than the stored text, so `typeOver` works out the new
    // text. The same result is kept and reported, so the draft and the parent agree.
    const next = mask.typeOver(typed);
    setText(next);
    props.onSaveText?.(next, sectionIndex, rowIndex);
  }

  // An empty unit counts as none, which avoids a bare "()".
  const unitText = unit ? (
    <Text
      numberOfLines={1}
      style={[styles.unit, { color: props.unitTextColor ?? '#666666' }]}
    >{`(${unit})`}</Text>
  ) : null;

  return (
    <FormLine
      title={title}
      suffix={unitText}
      isRequired={props.isRequired}
      onTips={props.showTipsIcon && (() => props.tapDefaultTips?.(sectionIndex, rowIndex))}
      finding={finding}
      isLocked={disableInteraction}
      style={[rowStyles.ground, props.extraStyle]}
    >
      {props.selectorStyle ? (
        <ChosenValue
          label={title}
          value={text}
          placeholder={placeholder}
          arrow={props.showArrow ? 'right' : undefined}
          disabled={disableInteraction}
          onPress={() => props.textInputSelect?.(sectionIndex, rowIndex)}
        />
      ) : (
        <ClearableField
          label={title}
          value={mask.shown}
          placeholder={placeholder}
          keyboardType={props.keyboardType}
          maxLength={props.maxLength ?? 1000}
          digits={props.digits}
          secureTextEntry={isMasked}
          autoComplete={secureEntry ? 'off' : undefined}
          editable={canEdit && !disableInteraction}
          onFocus={() => {
            // The mask learns of the focus before the caller does.
            mask.setFocus(true);
            props.onFocus?.(sectionIndex, rowIndex);
          }}
          onBlur={() => mask.setFocus(false)}
          onChangeText={(typed) => {
            // The limit applies before the text is stored, so `onSaveText` reports the limited
            // text. 0 is a limit too, and only a negative number turns it off.
            save(decimalPlaces >= 0 ? checkDecimalInput(typed, decimalPlaces) : typed);
            dropFinding();
          }}
          onClear={() => save('')}
          onEndEditing={(final) => props.onEndEditing?.(mask.settle(final), sectionIndex, rowIndex)}
          style={rowStyles.input}
        />
      )}
      {secureEntry && canEdit && <EyeButton masked={isMasked} onChange={setMasked} />}
      {secondUnit ? (
        <Text
          numberOfLines={1}
          style={[styles.secondUnit, { color: props.secondUnitColor ?? CommonLightGrayColor }]}
        >
          {secondUnit}
        </Text>
      ) : null}
    </FormLine>
  );
});

/**
 * The caps of 80 keep a long unit from taking the field's room. The text is cut to one line
 * instead.
 */
const styles = StyleSheet.create({
  unit: { maxWidth: 80, marginLeft: space.xxs, fontSize: fontSize.caption },
  secondUnit: { maxWidth: 80, marginLeft: space.xs, fontSize: fontSize.body },
});
