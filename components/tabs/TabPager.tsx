import type { ReactNode } from 'react';
import { useWindowDimensions } from 'react-native';
import { TabView } from 'react-native-tab-view';
import { clipped } from '#/core/constants/theme';
import { useReducedMotion } from '#/core/platform/appearance/reducedMotion';
import { FocusScope } from '#/core/platform/focus/FocusScope';
import { swallowNextClick } from '#/core/platform/gestures/swallowNextClick';
import { TabStrip, type TabStripProps } from './TabStrip';

interface TabPagerProps<Key> extends TabStripProps<Key> {
  renderPage: (key: Key) => ReactNode;
  /** Wraps the strip or replaces it; return null when it stands elsewhere, as in the header. */
  renderStrip?: (strip: ReactNode) => ReactNode;
  /** Turn this off if the pages' rows can be swiped themselves. */
  swipeEnabled?: boolean;
  /** Mounts every page from the start, and changes between them without sliding. */
  eager?: boolean;
}

const asItIs = (strip: ReactNode) => strip;

/** Pages side by side under a tab strip. A page is mounted when first reached, and then kept. */
export function TabPager<Key extends string | number>({
  renderPage,
  renderStrip = asItIs,
  swipeEnabled = true,
  eager = false,
  ...strip
}: TabPagerProps<Key>) {
  const { tabs, value, onChange } = strip;
  const { width } = useWindowDimensions();
  const isStill = useReducedMotion();
  const routes = tabs.map(({ key }) => ({ key: String(key), tabKey: key }));
  const index = Math.max(
    tabs.findIndex(({ key }) => key === value),
    0,
  );

  return (
    <TabView
      lazy={!eager}
      animationEnabled={!eager && !isStill}
      style={clipped}
      navigationState={{ index, routes }}
      initialLayout={{ width }}
      swipeEnabled={swipeEnabled}
      onSwipeEnd={swallowNextClick}
      onIndexChange={(next) => onChange(tabs[next]?.key ?? value)}
      renderTabBar={() => renderStrip(<TabStrip {...strip} />)}
      renderScene={({ route }) => (
        <FocusScope active={route.key === routes[index]?.key}>{renderPage(route.tabKey)}</FocusScope>
      )}
    />
  );
}
