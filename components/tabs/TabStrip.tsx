/*
 * Draws a row of tabs, each with a label, a count badge and, if chosen, a bar at its foot. The
 * parent owns the choice: a press only calls `onChange`, and the strip changes once the new
 * `value` comes back. Tabs share the row equally or, when scrollable, take their own width inside
 * a scroll view. In that case the layout events of strip and tabs feed `useCentredTab`, which
 * scrolls to the chosen tab.
 */
import { type ReactNode, useEffect, useRef, useState } from 'react';
import {
  type LayoutRectangle,
  ScrollView,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { CountBadge } from '#/components/layout/CountBadge';
import {
  CommonSubTitleGrayColor,
  CommonTitleGrayColor,
  CommonWhite,
  ThemeColor,
} from '#/core/constants/colors';
import { fontSize, radius, space } from '#/core/constants/theme';

export interface Tab<Key> {
  key: Key;
  label: string;
  badge?: number;
  /** A larger count shows as this one with a plus. Defaults to 99. */
  badgeMax?: number;
}

export interface TabStripProps<Key> {
  tabs: readonly Tab<Key>[];
  value: Key;
  /** Also called for a press on the chosen tab. */
  onChange: (key: Key) => void;
  /** Tabs take their own width and the strip scrolls; otherwise they share the row equally. */
  scrollable?: boolean;
  textStyle?: StyleProp<TextStyle>;
  /**
   * Applied after `textStyle`, to the chosen tab only, so it wins where both set the same
   * property.
   */
  selectedTextStyle?: StyleProp<TextStyle>;
  /** Replaces the bar under the chosen tab. */
  indicator?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

export function TabStrip<Key extends string | number>({
  tabs,
  value,
  onChange,
  scrollable = false,
  textStyle,
  selectedTextStyle,
  indicator,
  style,
}: TabStripProps<Key>) {
  // Hooks must run on every render, so a strip that doesn't scroll calls this too. It gets no
  // layout events there, its width stays 0, and nothing is scrolled.
  const { scroller, onStripLayout, onTabLayout } = useCentredTab(value);

  const items = tabs.map(({ key, label, badge = 0, badgeMax = 99 }) => {
    // A `value` that belongs to no tab leaves the strip without a chosen one.
    const isSelected = key === value;
    return (
      <Touchable
        key={key}
        label={label}
        role="tab"
        aria-selected={isSelected}
        onPress={() => onChange(key)}
        onLayout={scrollable ? ({ nativeEvent }) => onTabLayout(key, nativeEvent.layout) : undefined}
        style={[styles.tab, scrollable ? styles.ownWidth : styles.sharedWidth]}
      >
        <View style={scrollable && styles.ownLabel}>
          <Text
            numberOfLines={1}
            style={[styles.text, textStyle, isSelected && [styles.selected, selectedTextStyle]]}
          >
            {label}
          </Text>
          <CountBadge count={badge} max={badgeMax} overflowMark="+" style={styles.badge} />
        </View>
        {isSelected && (indicator ?? <View style={styles.indicator} />)}
      </Touchable>
    );
  });

  return (
    <View role="tablist" style={[styles.strip, style]}>
      {scrollable ? (
        <ScrollView
          ref={scroller}
          horizontal
          showsHorizontalScrollIndicator={false}
          onLayout={({ nativeEvent }) => onStripLayout(nativeEvent.layout.width)}
          contentContainerStyle={styles.scrolled}
        >
          {items}
        </ScrollView>
      ) : (
        items
      )}
    </View>
  );
}

/** Keeps the chosen tab in the middle of a strip that scrolls. */
function useCentredTab(value: string | number) {
  const scroller = useRef<ScrollView>(null);
  const [width, setWidth] = useState(0);
  // The middle of each tab by its key, measured from the start of the scrolled content.
  const [centres, setCentres] = useState<Record<string | number, number>>({});
  // Undefined until the tab with this key has been laid out.
  const centre = centres[value];

  // Layouts arrive after the first render, so this depends on the measurements as well as the
  // choice. It also centres the tab again when the strip's width changes or a new label length
  // moves the tab.
  useEffect(() => {
    // In a strip 360 wide, a tab centred at 300 scrolls to 120. One centred at 100 would give -80,
    // which is raised to 0, so the first tabs stay at the strip's start.
    if (centre !== undefined && width > 0) scroller.current?.scrollTo({ x: Math.max(centre - width / 2, 0) });
  }, [centre, width]);

  // Builds on the latest state, because several tabs may report before the next render and would
  // otherwise drop each other's entries. A tab at 80 with a width of 60 is stored as 110.
  const onTabLayout = (key: string | number, layout: LayoutRectangle) =>
    setCentres((known) => ({ ...known, [key]: layout.x + layout.width / 2 }));

  return { scroller, onStripLayout: setWidth, onTabLayout };
}

/**
 * `scrolled` and `ownWidth` both grow, so a scrollable strip with few tabs still fills its row.
 */
const styles = StyleSheet.create({
  strip: { flexDirection: 'row', height: 44, backgroundColor: CommonWhite },
  scrolled: { flexGrow: 1 },
  tab: { alignItems: 'center', justifyContent: 'center' },
  sharedWidth: { flex: 1 },
  ownWidth: { flexGrow: 1, paddingHorizontal: space.md },
  ownLabel: { maxWidth: 200 },
  text: { fontSize: fontSize.body, color: CommonSubTitleGrayColor },
  selected: { fontWeight: '600', color: CommonTitleGrayColor },
  badge: { position: 'absolute', top: -7, left: '100%', marginLeft: -3 },
  indicator: {
    position: 'absolute',
    bottom: 4,
    width: 20,
    height: 3,
    borderRadius: radius.pill,
    backgroundColor: ThemeColor,
  },
});
