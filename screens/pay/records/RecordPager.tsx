import { type ReactNode, useState } from 'react';
import { Page } from '#/components/layout/Page';
import { RecordTabs } from '#/components/tabs/RecordTabs';
import { TabPager } from '#/components/tabs/TabPager';

type Tab<Key> = { key: Key; label: string };

interface RecordPagerProps<Key> {
  tabs: readonly [Tab<Key>, ...Tab<Key>[]];
  renderPage(key: Key): ReactNode;
  swipeEnabled?: boolean;
}

/** A screen of tabs that each have a list of their own, made when it is first shown. */
export function RecordPager<Key extends string>({ tabs, ...pager }: RecordPagerProps<Key>) {
  const [value, onChange] = useState(tabs[0].key);
  const strip = { tabs, value, onChange };

  return (
    <Page>
      <TabPager {...strip} {...pager} renderStrip={() => <RecordTabs {...strip} />} />
    </Page>
  );
}
