import type { KeyboardTypeOptions } from 'react-native';
import { FormLine } from '#/components/form/rows/FormLine';
import { rowStyles } from '#/components/form/rows/rowStyles';
import { ClearableField } from '#/components/inputs/ClearableField';
import { useDraft } from '#/core/hooks/useDraft';

interface RowInputTextViewProps {
  title?: string;
  /** A new value replaces what has been typed. */
  userInput?: string;
  editable?: boolean;
  showClear?: boolean;
  placeholder?: string;
  keyboardType?: KeyboardTypeOptions;
  onChangeText?: (text: string) => void;
}

export function RowInputTextView({
  title = '',
  userInput = '',
  showClear = true,
  onChangeText,
  ...input
}: RowInputTextViewProps) {
  const [text, setText] = useDraft(userInput);

  function change(typed: string) {
    setText(typed);
    onChangeText?.(typed);
  }

  return (
    <FormLine title={title} style={rowStyles.ground}>
      <ClearableField
        {...input}
        label={title}
        value={text}
        maxLength={30}
        onChangeText={change}
        clears={showClear ? 'always' : 'never'}
        style={rowStyles.input}
      />
    </FormLine>
  );
}
