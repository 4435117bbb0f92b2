import { Fragment } from 'react';
import { Platform, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Touchable } from '#/components/controls/Touchable';
import { Overlay } from '#/components/dialogs/Overlay';
import { CommonSeparator } from '#/components/layout/CommonSeparator';
import { CountBadge } from '#/components/layout/CountBadge';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { Common333333, CommonClearColor, CommonWhite } from '#/core/constants/colors';
import { topBarHeight } from '#/core/constants/metrics';
import { radius, shadow, space } from '#/core/constants/theme';
import { getBelowPhoneTop } from '#/core/platform/appearance/sheetOffsets';
import { useUnread } from '#/core/unread/useUnread';
import { MENU_ENTRIES, type MenuEntry } from './menuEntries';

/** Lets the menu close before the next screen opens. */
const OPEN_DELAY_MS = 500;

interface CommonMenusProps {
  visible: boolean;
  /** Called for a tap outside and for a chosen entry. The parent hides the menu. */
  closeClick: () => void;
  isCustomTop?: boolean;
  customTop?: number;
}

/** The shortcuts that drop from a header's more button. */
export function CommonMenus({ visible, closeClick, isCustomTop = false, customTop = 64 }: CommonMenusProps) {
  const insets = useSafeAreaInsets();
  // Android measures `customTop` from below the status bar, other platforms from the window's top edge.
  const inset = isCustomTop && Platform.OS !== 'android' ? 0 : Math.max(insets.top, getBelowPhoneTop());
  const marginTop = inset + (isCustomTop ? customTop : topBarHeight);

  const choose = (entry: MenuEntry) => {
    closeClick();
    // Open the chosen screen even if the parent has gone by then, so nothing cancels this timer.
    setTimeout(entry.open, OPEN_DELAY_MS);
  };

  return (
    <Overlay
      visible={visible}
      label="快捷菜单"
      maskColor={CommonClearColor}
      onClose={closeClick}
      style={[styles.panel, { marginTop }]}
    >
      <Entries onChoose={choose} />
    </Overlay>
  );
}

function Entries({ onChoose }: { onChoose: (entry: MenuEntry) => void }) {
  const unread = useUnread();
  return (
    <View role="menu" style={styles.entries}>
      {MENU_ENTRIES.map((entry, index) => (
        <Fragment key={entry.label}>
          {index > 0 && <CommonSeparator leftMargin={0} />}
          <Touchable
            label={entry.label}
            role="menuitem"
            feedback="highlight"
            onPress={() => onChoose(entry)}
            style={[CommonStyle.viewRow, styles.row]}
          >
            <entry.icon size={18} color={Common333333} strokeWidth={1.7} />
            <Text style={[CommonStyle.text14DefaultStyle, styles.label]}>{entry.label}</Text>
            {entry.showsUnread && <CountBadge count={unread} />}
          </Touchable>
        </Fragment>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  panel: {
    width: 140,
    alignSelf: 'flex-end',
    marginRight: space.lg,
    borderRadius: radius.lg,
    backgroundColor: CommonWhite,
    boxShadow: shadow.floating,
  },
  entries: { borderRadius: radius.lg, overflow: 'hidden' },
  row: { height: 48, paddingLeft: space.lg },
  label: { marginLeft: space.sm, marginRight: space.xs },
});
