import { type ReactNode, useState } from 'react';
import { TabPager } from '#/components/tabs/TabPager';
import type { Tab } from '#/components/tabs/TabStrip';
import { TABBED_LOOK } from '#/components/tabs/tabLooks';
import type { TabPageProps } from '#/core/hooks/useTabPage';
import { BOTH_OFF, CardToggleRow, type CardToggles } from './CardToggleRow';

export interface CardPageProps<Query extends { TabStatus: string }> extends TabPageProps<Query> {
  toggles: CardToggles;
}

interface CardPagerProps<Query extends { TabStatus: string }> {
  tabs: readonly Tab<string>[];
  /** The `TabStatus` of the tab that shows. */
  value: string;
  onChange: (tab: string) => void;
  /** The tab and filters that the screen last asked for. */
  announcement: Query;
  /** Lets a seller show role names and game accounts on the cards. */
  hasToggles?: boolean;
  renderPage: (page: CardPageProps<Query>) => ReactNode;
}

/** Lists of cards under tabs. The row that shows or hides names and accounts appears with the first cards. */
export function CardPager<Query extends { TabStatus: string }>({
  announcement,
  hasToggles = true,
  renderPage,
  ...strip
}: CardPagerProps<Query>) {
  const [toggles, setToggles] = useState(BOTH_OFF);
  const [hasRows, setHasRows] = useState(false);

  return (
    <TabPager
      {...TABBED_LOOK}
      {...strip}
      renderStrip={(tabStrip) => (
        <>
          {tabStrip}
          {hasToggles && hasRows && <CardToggleRow value={toggles} onChange={setToggles} />}
        </>
      )}
      renderPage={(type) =>
        renderPage({ type, announcement, toggles, isShown: type === strip.value, onLoaded: setHasRows })
      }
    />
  );
}
