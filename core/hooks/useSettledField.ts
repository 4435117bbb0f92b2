import { useRef, useState } from 'react';
import { useBlurOnKeyboardHide } from '#/core/platform/keyboard';

/**
 * A field whose value is corrected once the user has edited it. On a phone, a press on a button comes before the field
 * loses the focus. So read the value with `settle`, which corrects it first, and only once.
 *
 *     const quantity = useSettledField('1', withinStock);
 *     <TextField {...quantity.input} value={quantity.value} onChangeText={quantity.edit} />
 *     <Button onPress={() => buy(quantity.settle())} />
 */
export function useSettledField<Value>(initial: Value, correct: (value: Value) => Value) {
  const [value, setValue] = useState(initial);
  const isEdited = useRef(false);
  const ref = useBlurOnKeyboardHide();

  function settle() {
    if (!isEdited.current) return value;
    isEdited.current = false;
    const settled = correct(value);
    setValue(settled);
    return settled;
  }

  return {
    value,
    edit(next: Value) {
      isEdited.current = true;
      setValue(next);
    },
    settle,
    input: {
      ref,
      onFocus() {
        isEdited.current = true;
      },
      onBlur: () => void settle(),
    },
  };
}
