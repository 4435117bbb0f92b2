/*
 * Shows one side's requests in tabs, with a search button in the header. `side` supplies all that
 * differs between buyer and seller: the tabs, the role and the search route. The selected key is
 * kept here, and each page learns from it whether it is the one in view.
 */
import Search from 'lucide-react-native/icons/search';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { IconButton } from '#/components/controls/IconButton';
import { useHeaderMenu } from '#/components/header/useHeaderMenu';
import { Page } from '#/components/layout/Page';
import { TabPager } from '#/components/tabs/TabPager';
import { TABBED_LOOK } from '#/components/tabs/tabLooks';
import { CurrentRole } from '#/core/api/order/codes';
import { space } from '#/core/constants/theme';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import { device } from '#/core/platform/device';
import { RequestPage } from './RequestPage';
import { ALL, type Side } from './sides';

interface TabbedRequestsProps {
  side: Side;
  /** The index of the tab that shows first. */
  defaultSelect?: number;
}

export function TabbedRequests({ side, defaultSelect = 0 }: TabbedRequestsProps) {
  // The index counts within this side's own tabs, so 2 opens 待确认 for a buyer but 已同意 for a seller.
  // An index without a tab falls back to all requests. It is read on the first render and ignored
  // later.
  const [tab, setTab] = useState(side.tabs[defaultSelect]?.key ?? ALL);
  useHeaderMenu({ before: <SearchButton route={side.searchRoute} /> });

  // Swiping between tabs is off in one case: the seller's tabs in a browser.
  return (
    <Page>
      <TabPager
        {...TABBED_LOOK}
        tabs={side.tabs}
        value={tab}
        onChange={setTab}
        swipeEnabled={side.role === CurrentRole.Buyer || device.os !== 'web'}
        renderPage={(type) => <RequestPage side={side} type={type} isShown={type === tab} />}
      />
    </Page>
  );
}

const SearchButton = ({ route }: { route: Side['searchRoute'] }) => (
  <IconButton
    label="搜索"
    icon={Search}
    size={20}
    onPress={() => NavigationHelper.pushNextComponent(route, '')}
    style={styles.search}
  />
);

const styles = StyleSheet.create({
  // Overlaps the next button's blank edge, so that the title fits on narrow phones.
  search: { marginRight: -space.md },
});
