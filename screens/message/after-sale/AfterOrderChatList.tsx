import { RowSeparator } from '#/components/chat/ConversationRow';
import { Page } from '#/components/layout/Page';
import { PagedList } from '#/components/lists/PagedList';
import { smallIcon } from '#/screens/message/chat/smallIcon';
import { AfterSaleItemCell, iconOf } from '#/screens/message/conversations/rows';
import { useCases } from './useCases';

export function AfterOrderChatList() {
  const list = useCases();
  return (
    <Page>
      <PagedList
        list={list}
        ItemSeparatorComponent={RowSeparator}
        renderItem={({ item }) => (
          <AfterSaleItemCell
            item={item}
            picture={smallIcon(iconOf(item))}
            unread={item.UnreadNum}
            lastMessage={item.Msg}
            time={item.MsgTime}
            serviceTitle="与客服聊天中"
          />
        )}
      />
    </Page>
  );
}
