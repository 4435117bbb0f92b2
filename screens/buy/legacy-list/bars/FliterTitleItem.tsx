/*
 * Draws a pill-shaped button in two forms. As a drop-down title it has an arrow that follows
 * `isShow`, and as the drawer's button a funnel that follows `filterSelect`. Whether the panel is
 * open is also told to assistive technology.
 */
import Funnel from 'lucide-react-native/icons/funnel';
import { type StyleProp, StyleSheet, Text, type ViewStyle } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { CommonSubTitleGrayColor, ThemeColor } from '#/core/constants/colors';
import { radius, space } from '#/core/constants/theme';
import { Caret } from '#/screens/buy/panels/Caret';

interface FliterTitleItemProps {
  /**
   * Also the accessible name of the button, so it changes with the choice that it shows.
   */
  title: string;
  /** Whether this item's panel is open. */
  isShow: boolean;
  /** Shows a filter icon in place of the arrow. */
  isSifting?: boolean;
  /** Whether a filter is in force. */
  filterSelect?: boolean;
  backgroundColor?: string;
  itemStyle?: StyleProp<ViewStyle>;
  onClickFliter?: () => void;
}

/** A pill that opens a drop-down or the filter drawer. */
export function FliterTitleItem({
  title,
  isShow,
  isSifting = false,
  filterSelect = false,
  backgroundColor = '#F2F2F2',
  itemStyle,
  onClickFliter,
}: FliterTitleItemProps) {
  // The text follows `filterSelect` alone. Opening a panel recolours just the arrow.
  const label = filterSelect ? CommonStyle.text12BlackStyle : CommonStyle.text12SubTitleStyle;
  return (
    <Touchable
      label={title}
      aria-expanded={isShow}
      hitSlop={{ top: space.sm, bottom: space.sm }}
      onPress={onClickFliter}
      style={[CommonStyle.rowCenter, styles.pill, { backgroundColor }, itemStyle]}
    >
      <Text numberOfLines={1} style={[label, !isSifting && styles.bounded]}>
        {title}
      </Text>
      {isSifting ? (
        <Funnel size={12} color={filterSelect ? ThemeColor : CommonSubTitleGrayColor} />
      ) : (
        <Caret open={isShow} size={10} color={isShow ? ThemeColor : CommonSubTitleGrayColor} />
      )}
    </Touchable>
  );
}

/**
 * At 26 the pill is low for a finger, so `hitSlop` adds room above and below. `bounded` keeps the
 * text of the arrow form between 40 and 60 wide, so a long server name is cut off and leaves room
 * for the arrow.
 */
const styles = StyleSheet.create({
  pill: {
    height: 26,
    gap: space.xs,
    marginHorizontal: 3,
    paddingHorizontal: space.xs,
    borderRadius: radius.xl,
  },
  bounded: { flexShrink: 1, minWidth: 40, maxWidth: 60, textAlign: 'center' },
});
