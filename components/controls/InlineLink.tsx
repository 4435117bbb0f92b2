import { Text, type TextProps } from 'react-native';
import { useLastingPress } from './Touchable';

interface InlineLinkProps extends Omit<TextProps, 'role' | 'onPress'> {
  onPress: () => void;
}

/** A link inside a text, which no `Touchable` can stand in. */
export function InlineLink({ onPress, style, ...rest }: InlineLinkProps) {
  const { press, sign } = useLastingPress(onPress);
  return <Text role="link" suppressHighlighting onPress={press} style={[style, sign]} {...rest} />;
}
