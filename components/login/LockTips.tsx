/*
 * Renders a sentence with two links in it, one to the robot chat and one to the appeal page. Both
 * are built by `link`, which wraps the opening of the page in the same readiness check and closing
 * step.
 */
import { StyleSheet, Text } from 'react-native';
import { InlineLink } from '#/components/controls/InlineLink';
import { CommonLightGrayColor } from '#/core/constants/colors';
import { fontSize, space } from '#/core/constants/theme';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import { navigationRef } from '#/core/navigation/navigationRef';

const openAppeal = () => NavigationHelper.pushNextComponent('AccountUnblock', '账户解封申诉');

/** Links to help for the owner of a blocked account. Both call `onClose` after they have opened their page. */
export function LockTips({ onClose }: { onClose?: () => void }) {
  const link = (label: string, open: () => void) => {
    function follow() {
      // Until navigation is ready, no page could open. Leaving here also skips `onClose`, so the
      // tips don't vanish without taking the user anywhere.
      if (!navigationRef.isReady()) return;
      open();
      onClose?.();
    }
    return (
      <InlineLink onPress={follow} style={styles.link}>
        {label}
      </InlineLink>
    );
  };

  return (
    <Text style={styles.tips}>
      如有疑问，请{link('联系客服', NavigationHelper.goToRobotChat)}或{link('账户解封申诉', openAppeal)}
    </Text>
  );
}

const styles = StyleSheet.create({
  tips: {
    marginTop: space.sm,
    fontSize: fontSize.caption,
    lineHeight: 18,
    color: CommonLightGrayColor,
    textAlign: 'center',
  },
  link: { color: '#1677ff' },
});
