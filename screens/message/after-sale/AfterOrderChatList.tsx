import { StyleSheet } from 'react-native';
import { ConversationCard } from '#/components/chat/ConversationCard';
import { Page } from '#/components/layout/Page';
import { PagedList } from '#/components/lists/PagedList';
import { smallRendition } from '#/components/picture/address';
import { space } from '#/core/constants/theme';
import { AfterSaleItemCell, iconOf } from '#/screens/message/conversations/rows';
import { useCases } from './useCases';

export function AfterOrderChatList() {
  const list = useCases();
  const lastIndex = list.rows.length - 1;
  return (
    <Page>
      <PagedList
        list={list}
        extraData={lastIndex}
        contentContainerStyle={styles.list}
        renderItem={({ item, index }) => (
          <ConversationCard index={index} lastIndex={lastIndex}>
            <AfterSaleItemCell
              item={item}
              picture={smallRendition(iconOf(item))}
              unread={item.UnreadNum}
              lastMessage={item.Msg}
              time={item.MsgTime}
            />
          </ConversationCard>
        )}
      />
    </Page>
  );
}

const styles = StyleSheet.create({
  list: { paddingVertical: space.md },
});
