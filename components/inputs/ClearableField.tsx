import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useTimeout } from '#/core/hooks/useTimeout';
import { device } from '#/core/platform/device';
import { ClearButton } from './ClearButton';
import { TextField, type TextFieldProps } from './TextField';

/**
 * The clear button stays this long after its field has lost the focus. Otherwise the tap that took the focus would not
 * clear the field.
 */
const CLEAR_LINGER_MS = 200;

export interface ClearableFieldProps extends TextFieldProps {
  /** Also called with "" by the clear button, unless there is an `onClear`. */
  onChangeText: (text: string) => void;
  onClear?: () => void;
  /** When the clear button shows, if there is anything to clear. */
  clears?: 'whileEdited' | 'always' | 'never';
  clearSize?: number;
}

/** A field that fills its row, followed by a clear button. */
export function ClearableField({
  onChangeText,
  onClear,
  onFocus,
  onBlur,
  onEndEditing,
  clears = 'whileEdited',
  clearSize,
  style,
  ...field
}: ClearableFieldProps) {
  const [offersClear, setOffersClear] = useState(false);
  const linger = useTimeout();
  const isClearable = clears === 'whileEdited' ? offersClear : clears === 'always' && field.value !== '';

  const change = (text: string) => {
    onChangeText(text);
    setOffersClear(text !== '');
  };

  const clear = () => {
    if (onClear) onClear();
    else onChangeText('');
    setOffersClear(false);
  };

  return (
    <>
      <TextField
        {...field}
        onChangeText={change}
        onFocus={(event) => {
          linger.cancel();
          setOffersClear(device.os === 'android' || field.value !== '');
          onFocus?.(event);
        }}
        onEndEditing={(text) => {
          onEndEditing?.(text);
          if (device.os !== 'web') setOffersClear(false);
        }}
        onBlur={(event) => {
          linger.start(() => setOffersClear(false), CLEAR_LINGER_MS);
          onBlur?.(event);
        }}
        style={[styles.field, style]}
      />
      {isClearable && field.editable !== false && <ClearButton size={clearSize} onPress={clear} />}
    </>
  );
}

const styles = StyleSheet.create({
  field: { flex: 1, alignSelf: 'stretch' },
});
