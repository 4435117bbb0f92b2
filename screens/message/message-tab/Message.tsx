import { useEffect } from 'react';
import { RowSeparator } from '#/components/chat/ConversationRow';
import { Page } from '#/components/layout/Page';
import { CommonListViewFooter } from '#/components/lists/CommonListViewFooter';
import { LoadState } from '#/components/lists/LoadState';
import { PagedList } from '#/components/lists/PagedList';
import { CommonWhite } from '#/core/constants/colors';
import { FooterState } from '#/core/hooks/pager';
import type { TabProps } from '#/core/navigation/routes';
import { useWasShown } from '#/core/navigation/useWasShown';
import { FixedRows } from './FixedRows';
import { RecentRow } from './RecentRow';
import { Tiles } from './Tiles';
import { useInbox } from './useInbox';

const MAX_BADGE = 99;

export function Message({ navigation }: TabProps<'Message'>) {
  const { list, counts, showsEndWhenEmpty, remove, newestSiteMessage, newestActivity } = useInbox();

  const total = Math.min(counts.chats + counts.consultation, MAX_BADGE);
  useEffect(() => navigation.setOptions({ tabBarBadge: total || undefined }), [navigation, total]);

  const wasShown = useWasShown();
  if (!wasShown) return null;

  return (
    <Page background={CommonWhite} header={<Tiles counts={counts} />}>
      <PagedList
        list={list}
        pullable={false}
        safeBottom={false}
        getItemType={(row) => row.BusinessId}
        renderItem={({ item }) => <RecentRow row={item} onRemove={remove} />}
        ItemSeparatorComponent={RowSeparator}
        ListHeaderComponent={<FixedRows siteMessage={newestSiteMessage} activity={newestActivity} />}
        // Less tall than a list's own, so that it fits below the fixed rows on a small phone.
        failed={<LoadState status="failed" onRetry={list.reload} />}
        empty={
          <CommonListViewFooter
            state={showsEndWhenEmpty ? FooterState.End : FooterState.Idle}
            needTopBorder={false}
          />
        }
      />
    </Page>
  );
}
