import { Text, type TextProps } from 'react-native';
import { useLastingPress } from './Touchable';

interface InlineLinkProps extends Omit<TextProps, 'role' | 'onPress'> {
  onPress: () => void;
}

/** A link inside a `Text`, where a `Touchable` cannot be placed. */
export function InlineLink({ onPress, style, ...rest }: InlineLinkProps) {
  const { press, dimmed } = useLastingPress(onPress);
  return <Text role="link" suppressHighlighting onPress={press} style={[style, dimmed]} {...rest} />;
}
