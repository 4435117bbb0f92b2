import Ellipsis from 'lucide-react-native/icons/ellipsis';
import { StyleSheet } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { CountBadge } from '#/components/layout/CountBadge';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { CommonTitleGrayColor } from '#/core/constants/colors';
import { useUnread } from '#/core/unread/useUnread';

interface CommonMoreRightButtonProps {
  tintColor?: string;
  showMenus: () => void;
}

/** A header's more button, with the count of unread chat messages. */
export function CommonMoreRightButton({
  tintColor = CommonTitleGrayColor,
  showMenus,
}: CommonMoreRightButtonProps) {
  const unread = useUnread();
  return (
    <Touchable label="更多" onPress={showMenus} style={[CommonStyle.viewColumn, styles.button]}>
      <Ellipsis size={22} color={tintColor} />
      <CountBadge count={unread} max={99} size={15} style={styles.badge} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: { width: 44, height: 44 },
  badge: { position: 'absolute', top: 3, right: 2 },
});
