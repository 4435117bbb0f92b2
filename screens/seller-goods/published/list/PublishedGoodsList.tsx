import { StyleSheet, View } from 'react-native';
import { PagedList } from '#/components/lists/PagedList';
import type { CardToggles } from '#/components/order/card/CardToggleRow';
import { BottomView } from '#/screens/seller-goods/published/actions/BottomView';
import { barOf } from '#/screens/seller-goods/published/actions/bar';
import { useRowActions } from '#/screens/seller-goods/published/actions/useRowActions';
import { AmountFields } from '#/screens/seller-goods/published/editing/AmountFields';
import { GoodsListItem } from './GoodsListItem';
import type { PublishedListState } from './usePublishedList';

interface PublishedGoodsListProps {
  state: PublishedListState;
  toggles: CardToggles;
  /** False while another tab's page is in view. */
  isShown?: boolean;
}

/** The rows of every list of published goods, with their actions. */
export function PublishedGoodsList({ state, toggles, isShown = true }: PublishedGoodsListProps) {
  const { behaviour, list, scroller, editing } = state;
  const { press, dialogs } = useRowActions(state, isShown);

  // In a browser, empty and hidden pages ask for more rows, too.
  async function loadMore() {
    if (isShown && list.rows.length > 0) await list.loadMore();
  }

  return (
    <View style={styles.fill}>
      <PagedList
        testID="published-goods"
        ref={scroller}
        list={{ ...list, loadMore }}
        keyboardShouldPersistTaps={behaviour.tapsCloseKeyboard ? 'never' : 'handled'}
        keyboardDismissMode={behaviour.tapsCloseKeyboard ? 'none' : 'on-drag'}
        renderItem={({ item }) => {
          const draft = editing.draft?.GoodsNumber === item.GoodsNumber ? editing.draft : undefined;
          return (
            <GoodsListItem
              goods={item}
              toggles={toggles}
              fields={draft && <AmountFields {...editing} draft={draft} goods={item} />}
              bar={
                <BottomView
                  bar={barOf(item, draft !== undefined, behaviour)}
                  onPress={(action) => press(action, item)}
                />
              }
              onPress={() => press('detail', item)}
            />
          );
        }}
        contentContainerStyle={styles.content}
      />
      {dialogs}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { paddingVertical: 5 },
});
