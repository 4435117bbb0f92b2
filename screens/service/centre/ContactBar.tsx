import type { LucideIcon } from 'lucide-react-native';
import MessageCircleMore from 'lucide-react-native/icons/message-circle-more';
import PhoneCall from 'lucide-react-native/icons/phone-call';
import { StyleSheet, Text } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { BottomBar } from '#/components/layout/BottomBar';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { ThemeColor } from '#/core/constants/colors';
import { serviceHotline } from '#/core/constants/settings';
import { useThrottledPress } from '#/core/hooks/useThrottledPress';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import { links } from '#/core/platform/links';

const DIAL_WAIT_MS = 1000;

interface WayProps {
  label: string;
  icon: LucideIcon;
  onPress(): void;
}

const Way = ({ label, icon: Icon, onPress }: WayProps) => (
  <Touchable label={label} onPress={onPress} style={styles.way}>
    <Icon size={20} color={ThemeColor} />
    <Text style={CommonStyle.text12DefaultStyle}>{label}</Text>
  </Touchable>
);

/** Buttons to reach a person, at the foot of the customer-service centre. */
export function ContactBar() {
  // The phone's own dialler takes a moment to come up.
  const dial = useThrottledPress(() => links.leaveFor(`tel:${serviceHotline}`), DIAL_WAIT_MS);
  return (
    <BottomBar raised style={styles.bar}>
      <Way label="在线客服" icon={MessageCircleMore} onPress={() => NavigationHelper.goToRobotChat()} />
      <Way label="热线电话" icon={PhoneCall} onPress={dial} />
    </BottomBar>
  );
}

const styles = StyleSheet.create({
  bar: { height: 50, gap: 0, paddingHorizontal: 0, paddingVertical: 0 },
  way: { flex: 1, height: 50, alignItems: 'center', justifyContent: 'center', gap: 3 },
});
