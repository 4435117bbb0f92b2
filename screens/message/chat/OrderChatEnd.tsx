import { StyleSheet, Text } from 'react-native';
import { InlineLink } from '#/components/controls/InlineLink';
import { CommonLightGrayColor, ThemeColor } from '#/core/constants/colors';
import { fontSize, space } from '#/core/constants/theme';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';

/** This text already sends the user to customer service, so no link is added to it. */
export const NO_PARTNERS = '暂不支持买卖双方会话，请联系客服';

/** Takes the place of the input bar once a chat has ended. */
export function OrderChatEnd({ visiable, content }: { visiable: boolean; content: string }) {
  if (!visiable) return null;
  return (
    <Text style={styles.line}>
      <Text>{content}</Text>
      {!content.includes(NO_PARTNERS) && (
        <InlineLink onPress={() => NavigationHelper.goToRobotChat()} style={styles.link}>
          联系咨询客服
        </InlineLink>
      )}
    </Text>
  );
}

const styles = StyleSheet.create({
  line: {
    paddingHorizontal: space.sm,
    paddingVertical: space.lg,
    fontSize: fontSize.caption,
    lineHeight: 20,
    color: CommonLightGrayColor,
    textAlign: 'center',
  },
  link: { color: ThemeColor },
});
