import { type StyleProp, StyleSheet, Text, type TextStyle } from 'react-native';
import { InlineLink } from '#/components/controls/InlineLink';
import { CommonBlueColor } from '#/core/constants/colors';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';

interface AskServiceLineProps {
  /** Called before the chat opens, to close a notice that would cover it. */
  onLeave?: () => void;
  style?: StyleProp<TextStyle>;
}

/** The last line of a notice that leaves the user nothing else to do: a link to customer service. */
export function AskServiceLine({ onLeave, style }: AskServiceLineProps) {
  function ask() {
    onLeave?.();
    NavigationHelper.goToRobotChat();
  }

  return (
    <Text style={style}>
      如有疑问，请
      <InlineLink onPress={ask} style={styles.link}>
        联系客服
      </InlineLink>
    </Text>
  );
}

const styles = StyleSheet.create({
  link: { color: CommonBlueColor },
});
