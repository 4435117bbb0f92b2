import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { StyleSheet, Text, View } from 'react-native';
import { SellIcon, TabIcon } from '#/app/tabs/TabIcon';
import { Touchable } from '#/components/controls/Touchable';
import { Common333333, CommonEEEEEE, CommonFF3636, CommonWhite, ThemeColor } from '#/core/constants/colors';
import type { TabName } from '#/core/navigation/routes';

const TAB_HEIGHT = 50;
/** The bar's height, without the bottom inset. */
export const TAB_ROW_HEIGHT = TAB_HEIGHT + StyleSheet.hairlineWidth;

const LABELS: Record<TabName, string> = {
  Home: '首页',
  Buy: '我要买',
  EmptySell: '我要卖',
  Message: '消息',
  Mine: '我的',
};

interface TabRowProps extends BottomTabBarProps {
  /** Called instead of opening the pressed tab. Each runs its checks, then opens the tab or another screen. */
  gates: Partial<Record<TabName, () => Promise<unknown>>>;
}

export function TabRow({ state, descriptors, navigation, insets, gates }: TabRowProps) {
  return (
    <View role="tablist" style={[styles.bar, { paddingBottom: insets.bottom }]}>
      {state.routes.map((route, index) => {
        const name = route.name as TabName;
        const focused = index === state.index;
        const badge = descriptors[route.key]?.options.tabBarBadge;

        function press() {
          const pass = gates[name];
          if (pass) return pass();
          navigation.emit({ type: 'tabPress', target: route.key, canPreventDefault: true });
          // Pass no parameters. That also drops those that a link gave the tab for one visit.
          if (!focused) navigation.navigate(route.name);
          return undefined;
        }

        return (
          <Touchable
            key={route.key}
            role="tab"
            label={LABELS[name]}
            feedback="none"
            aria-selected={focused}
            onPress={press}
            style={styles.tab}
          >
            <View style={styles.icon}>
              {name === 'EmptySell' ? <SellIcon /> : <TabIcon name={name} focused={focused} />}
            </View>
            {badge !== undefined && (
              <View style={styles.badge}>
                <Text style={styles.badgeText}>{badge}</Text>
              </View>
            )}
            <Text style={[styles.label, focused && styles.focusedLabel]}>{LABELS[name]}</Text>
          </Touchable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    left: 0,
    zIndex: 1,
    flexDirection: 'row',
    backgroundColor: 'rgba(245, 245, 245, 0.92)',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: CommonEEEEEE,
  },
  // Aligned to the bottom, so that the tall sell icon sticks out of the bar.
  tab: { flex: 1, height: TAB_HEIGHT, alignItems: 'center', justifyContent: 'flex-end', paddingBottom: 5 },
  icon: { marginBottom: 1 },
  label: { flexShrink: 0, fontSize: 10, lineHeight: 14, color: Common333333 },
  focusedLabel: { color: ThemeColor },
  badge: {
    position: 'absolute',
    top: 2,
    left: '55%',
    minWidth: 16,
    paddingHorizontal: 4,
    borderRadius: 8,
    backgroundColor: CommonFF3636,
  },
  badgeText: { fontSize: 10, lineHeight: 16, fontWeight: '600', color: CommonWhite, textAlign: 'center' },
});
