import { Text, type TextProps } from 'react-native';
import { useIsInFront } from '#/core/navigation/useIsInFront';

interface InlineLinkProps extends Omit<TextProps, 'role' | 'onPress'> {
  onPress: () => void;
}

/** A link inside a text. It heeds a press as `Touchable` does, which no text can hold. */
export function InlineLink({ onPress, ...rest }: InlineLinkProps) {
  const isInFront = useIsInFront();
  return <Text role="link" suppressHighlighting onPress={() => isInFront() && onPress()} {...rest} />;
}
