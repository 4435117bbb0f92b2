import { Text, type TextProps } from 'react-native';
import { useHeedPress } from '#/core/navigation/useHeedPress';

interface InlineLinkProps extends Omit<TextProps, 'role' | 'onPress'> {
  onPress: () => void;
}

/** A link inside a text. It heeds a press as `Touchable` does, which no text can hold. */
export function InlineLink({ onPress, ...rest }: InlineLinkProps) {
  const heedPress = useHeedPress();
  return <Text role="link" suppressHighlighting onPress={() => heedPress() && onPress()} {...rest} />;
}
