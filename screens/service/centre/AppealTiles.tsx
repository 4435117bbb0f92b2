/*
 * Shows a card of tiles that each lead to one appeal page. Everything that differs between them,
 * including whether a login is needed, stands in one constant table, and a single tile component
 * draws an entry and handles its press. To add an appeal, add an entry with a registered route and
 * a text of its own, since the text is also the key.
 */
import FileSearch from 'lucide-react-native/icons/file-search';
import IdCard from 'lucide-react-native/icons/id-card';
import Smartphone from 'lucide-react-native/icons/smartphone';
import UserLock from 'lucide-react-native/icons/user-lock';
import { StyleSheet, Text } from 'react-native';
import { GradientIcon } from '#/components/art/GradientIcon';
import { Touchable } from '#/components/controls/Touchable';
import { Card } from '#/components/layout/Card';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { primaryGradient, space } from '#/core/constants/theme';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { passLoginGate } from '#/core/navigation/gates';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';

/** Users who have lost access to their account can't log in first. */
const APPEALS = [
  {
    text: '账户解封申诉',
    icon: UserLock,
    colors: primaryGradient,
    route: 'AccountUnblock',
    needsLogin: false,
  },
  {
    text: '手机换绑申诉',
    icon: Smartphone,
    colors: ['#62C3FF', '#2A82E4'],
    route: 'PhoneAppealNew',
    needsLogin: false,
  },
  {
    text: '修改实名申诉',
    icon: IdCard,
    colors: ['#4FDDA6', '#12B886'],
    route: 'ModifyRealNameAppeals',
    needsLogin: true,
  },
  {
    text: '申诉结果查询',
    icon: FileSearch,
    colors: ['#B79CFF', '#7C5CFC'],
    route: 'AppealResult',
    needsLogin: true,
  },
] as const;

/**
 * Derived from the table, so the route stays a union of the exact names listed there instead of
 * any string.
 */
type Appeal = (typeof APPEALS)[number];

function AppealTile({ appeal: { text, icon, colors, route, needsLogin } }: { appeal: Appeal }) {
  // The lock covers the wait for the login gate as well as the navigation, so a double tap doesn't
  // open the page twice.
  const handleAppealPress = useSubmitLock(async () => {
    // The gate is asked only for entries that need it; the others go straight on. If it isn't
    // passed, the press ends here without opening the appeal.
    if (needsLogin && !(await passLoginGate())) return;
    // The tile's text goes along with the route.
    NavigationHelper.pushNextComponent(route, text);
  });
  return (
    <Touchable label={text} onPress={handleAppealPress} style={[CommonStyle.viewRow, styles.tile]}>
      <GradientIcon icon={icon} colors={colors} style={styles.icon} />
      <Text numberOfLines={2} style={[CommonStyle.text14BoldDefaultStyle, styles.text]}>
        {text}
      </Text>
    </Touchable>
  );
}

/** The appeals that can be made without the chat. */
export function AppealTiles() {
  return (
    <Card flush style={styles.tiles}>
      {APPEALS.map((appeal) => (
        <AppealTile key={appeal.text} appeal={appeal} />
      ))}
    </Card>
  );
}

/**
 * At half the width each, the four tiles wrap into two rows of two. The text takes the space that
 * the icon leaves and breaks into a second line there.
 */
const styles = StyleSheet.create({
  tiles: { flexDirection: 'row', flexWrap: 'wrap', paddingVertical: space.sm },
  tile: { width: '50%', gap: space.sm, paddingLeft: space.md, paddingVertical: space.md },
  icon: { width: 36, height: 36, borderRadius: 12 },
  text: { flex: 1 },
});
