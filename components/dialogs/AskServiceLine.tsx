import { type StyleProp, StyleSheet, Text, type TextStyle } from 'react-native';
import { InlineLink } from '#/components/controls/InlineLink';
import { CommonBlueColor } from '#/core/constants/colors';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';

interface AskServiceLineProps {
  /** Hides a notice that would cover the chat. */
  onLeave?: () => void;
  style?: StyleProp<TextStyle>;
}

/** The last line of what leaves the user no other way on. */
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
