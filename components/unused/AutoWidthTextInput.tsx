import { useState } from 'react';
import { StyledTextInput, type StyledTextInputProps } from '#/components/inputs/StyledTextInput';

/** A one-line input as wide as its text, unless its style gives it a width. */
export function AutoWidthTextInput({ style, ...input }: StyledTextInputProps) {
  const [width, setWidth] = useState(0);
  return (
    <StyledTextInput
      {...input}
      multiline={false}
      onContentSizeChange={({ nativeEvent }) => setWidth(nativeEvent.contentSize.width)}
      style={[{ width }, style]}
    />
  );
}
