import type { FlashListRef } from '@shopify/flash-list';
import ListFilter from 'lucide-react-native/icons/list-filter';
import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { RowSeparator } from '#/components/chat/ConversationRow';
import { FilterChip } from '#/components/controls/FilterChip';
import { Touchable } from '#/components/controls/Touchable';
import { Page } from '#/components/layout/Page';
import { PagedList } from '#/components/lists/PagedList';
import type { CurrentRole } from '#/core/api/order/codes';
import { CommonLineColor, CommonSubTitleGrayColor, CommonWhite, ThemeColor } from '#/core/constants/colors';
import { fontSize, space } from '#/core/constants/theme';
import { useOnFront } from '#/core/navigation/useOnFront';
import { FadingEdge } from '#/screens/message/conversations/FadingEdge';
import { OrderItemCell } from '#/screens/message/conversations/rows';
import { OrderChatFilter } from './OrderChatFilter';
import { ALL_ORDERS, OrderChatStateList, QUICK_CHIPS, type StateChoice } from './states';
import { type OrderChatRow, useOrderChats } from './useOrderChats';

interface OrderChatListProps {
  roleType: CurrentRole;
  updateUnreadCount: (total: number) => void;
}

export function OrderChatList({ roleType, updateUnreadCount }: OrderChatListProps) {
  const [filter, setFilter] = useState({ ...ALL_ORDERS, isFromSheet: false });
  const [hasSheet, setSheet] = useState(false);
  const { list, mayOpen, unreadTotal } = useOrderChats(roleType, filter.state);
  useEffect(() => updateUnreadCount(unreadTotal), [updateUnreadCount, unreadTotal]);

  const scroller = useRef<FlashListRef<OrderChatRow>>(null);
  function startOver(load: () => unknown) {
    scroller.current?.scrollToOffset({ offset: 0, animated: true });
    load();
  }
  useOnFront((returned) => returned === 'screen' && startOver(list.reload));

  function choose(choice: StateChoice, isFromSheet: boolean) {
    setFilter({ ...choice, isFromSheet });
    // Choosing another state reloads the list by itself.
    if (choice.state === filter.state) startOver(list.refresh);
  }

  function chooseInSheet(text: string) {
    setSheet(false);
    choose(OrderChatStateList.find((each) => each.text === text) ?? ALL_ORDERS, true);
  }

  const tint = filter.isFromSheet ? ThemeColor : CommonSubTitleGrayColor;
  const filters = (
    <View style={styles.filters}>
      <ScrollView
        horizontal
        role="radiogroup"
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.chips}
      >
        {QUICK_CHIPS[roleType].map((chip) => (
          <FilterChip
            key={chip.text}
            label={chip.text}
            chosen={chip.text === filter.text}
            onPress={() => choose(chip, false)}
          />
        ))}
      </ScrollView>
      <FadingEdge ground={CommonWhite} />
      <Touchable label="筛选" aria-expanded={hasSheet} onPress={() => setSheet(true)} style={styles.more}>
        <Text style={[styles.moreText, { color: tint }]}>筛选</Text>
        <ListFilter size={14} color={tint} />
      </Touchable>
    </View>
  );

  return (
    <Page header={filters} background={CommonWhite}>
      <PagedList
        ref={scroller}
        list={list}
        debounceMs={500}
        ItemSeparatorComponent={RowSeparator}
        renderItem={({ item }) => (
          <OrderItemCell
            order={item}
            unread={item.UnreadNum}
            lastMessage={item.Msg}
            time={item.MsgTime}
            mayOpen={() => mayOpen(item)}
          />
        )}
      />
      <OrderChatFilter
        visible={hasSheet}
        title="订单状态"
        data={OrderChatStateList}
        selectText={OrderChatStateList.find(({ state }) => state === filter.state)?.text}
        sureClick={chooseInSheet}
        cancelClick={() => setSheet(false)}
      />
    </Page>
  );
}

const styles = StyleSheet.create({
  filters: { flexDirection: 'row', height: 50, borderBottomWidth: 1, borderBottomColor: CommonLineColor },
  chips: { alignItems: 'center', gap: space.sm, paddingLeft: space.md, paddingRight: space.lg },
  more: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    paddingHorizontal: space.md,
  },
  moreText: { fontSize: fontSize.note },
});
