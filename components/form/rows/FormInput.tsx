import { memo } from 'react';
import {
  type KeyboardTypeOptions,
  type StyleProp,
  StyleSheet,
  Text,
  View,
  type ViewStyle,
} from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { ClearableField } from '#/components/inputs/ClearableField';
import { EyeButton } from '#/components/inputs/EyeButton';
import { CommonLightGrayColor } from '#/core/constants/colors';
import { fontSize, space } from '#/core/constants/theme';
import type { FieldCheckResult } from '#/core/forms/values';
import { useDraft } from '#/core/hooks/useDraft';
import { checkDecimalInput } from '#/core/money/input';
import { useSpokenValue } from '#/core/platform/useSpokenValue';
import type { DigitsOf } from '#/core/text/digits';
import { Arrow, RowLabel, Veil } from './rowParts';
import { rowStyles } from './rowStyles';
import { useEditingEnd } from './useEditingEnd';
import { useFinding } from './useFinding';

interface FormInputProps {
  title: string;
  isRequired?: boolean;
  content?: string;
  /** In brackets after the title. */
  unit?: string | null;
  unitTextColor?: string;
  /** At the row's right end. */
  secondUnit?: string;
  secondUnitColor?: string;
  placeholder?: string;
  /** The value is a text to tap instead of an input. */
  selectorStyle?: boolean;
  showArrow?: boolean;
  canEdit?: boolean;
  maxLength?: number;
  digits?: DigitsOf;
  keyboardType?: KeyboardTypeOptions;
  secureEntry?: boolean;
  /** Filters every change to an amount with at most this many decimals, unless negative. */
  decimalPlaces?: number;
  showTipsIcon?: boolean;
  checkResult?: FieldCheckResult;
  disableInteraction?: boolean;
  extraStyle?: StyleProp<ViewStyle>;
  sectionIndex?: number;
  rowIndex?: number;
  onFocus?: (sectionIndex: number, rowIndex: number) => void;
  onSaveText?: (text: string, sectionIndex: number, rowIndex: number) => void;
  onEndEditing?: (text: string, sectionIndex: number, rowIndex: number) => void;
  textInputSelect?: (sectionIndex: number, rowIndex: number) => void;
  tapDefaultTips?: (sectionIndex: number, rowIndex: number) => void;
}

/** The one-line text row of the publish and confirm layouts. */
export const FormInput = memo(function FormInput(props: FormInputProps) {
  const { title, unit, secondUnit, secureEntry = false, disableInteraction, canEdit = true } = props;
  const { placeholder = '请输入', decimalPlaces = -1, sectionIndex = 0, rowIndex = 0 } = props;
  const [text, setText] = useDraft(props.content ?? '');
  const [isMasked, setMasked] = useDraft(secureEntry);
  const [finding, dropFinding] = useFinding(props.checkResult);
  const editing = useEditingEnd(text, (final) => props.onEndEditing?.(final, sectionIndex, rowIndex));

  function save(next: string) {
    setText(next);
    props.onSaveText?.(next, sectionIndex, rowIndex);
  }

  const unitText = unit ? (
    <Text
      numberOfLines={1}
      style={[styles.unit, { color: props.unitTextColor ?? '#666666' }]}
    >{`(${unit})`}</Text>
  ) : null;
  const spoken = useSpokenValue(text);

  return (
    <View
      style={[
        rowStyles.ground,
        rowStyles.line,
        props.extraStyle,
        disableInteraction && rowStyles.untouchable,
      ]}
    >
      <RowLabel
        title={title}
        suffix={unitText}
        isRequired={props.isRequired}
        onTips={props.showTipsIcon && (() => props.tapDefaultTips?.(sectionIndex, rowIndex))}
        finding={finding}
      />
      {props.selectorStyle ? (
        <Touchable
          label={title}
          {...spoken.control}
          hitSlop={12}
          disabled={disableInteraction}
          onPress={() => props.textInputSelect?.(sectionIndex, rowIndex)}
          style={rowStyles.valueSide}
        >
          <Text {...spoken.text} numberOfLines={1} style={[rowStyles.value, !text && rowStyles.placeholder]}>
            {text || placeholder}
          </Text>
          {props.showArrow && <Arrow to="right" />}
        </Touchable>
      ) : (
        <ClearableField
          label={title}
          value={text}
          placeholder={placeholder}
          keyboardType={props.keyboardType}
          maxLength={props.maxLength ?? 1000}
          digits={props.digits}
          secureTextEntry={isMasked}
          autoComplete={secureEntry ? 'off' : undefined}
          editable={canEdit && !disableInteraction}
          onFocus={() => {
            editing.resume();
            props.onFocus?.(sectionIndex, rowIndex);
          }}
          onChangeText={(typed) => {
            save(decimalPlaces >= 0 ? checkDecimalInput(typed, decimalPlaces) : typed);
            dropFinding();
          }}
          onClear={() => save('')}
          onEndEditing={editing.onEndEditing}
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
      {disableInteraction && <Veil />}
    </View>
  );
});

const styles = StyleSheet.create({
  unit: { maxWidth: 80, marginLeft: space.xxs, fontSize: fontSize.caption },
  secondUnit: { maxWidth: 80, marginLeft: space.xs, fontSize: fontSize.body },
});
