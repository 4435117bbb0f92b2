import { StyleSheet, Text, View } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { CommonLightGrayColor, CommonWhite, ThemeColor } from '#/core/constants/colors';
import { fontSize, shadow } from '#/core/constants/theme';
import { useThrottledPress } from '#/core/hooks/useThrottledPress';
import { SESSION_PRESS_GAP_MS } from './sessionPressGap';

/** Takes the place of the tools and the text box once the conversation has ended. */
export function SessionEnd({ startNewSession }: { startNewSession: () => void }) {
  const start = useThrottledPress(startNewSession, SESSION_PRESS_GAP_MS);
  return (
    <View style={styles.line}>
      <Text style={styles.text}>对话已结束，您可以</Text>
      <Touchable role="link" label="开始新的会话" onPress={start} hitSlop={12}>
        <Text style={[styles.text, styles.link]}>开始新的会话</Text>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    height: 96,
    backgroundColor: CommonWhite,
    boxShadow: shadow.floating,
  },
  text: { fontSize: fontSize.note, color: CommonLightGrayColor },
  link: { color: ThemeColor },
});
