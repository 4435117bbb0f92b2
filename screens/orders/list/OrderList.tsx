import type { FlashListRef } from '@shopify/flash-list';
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { CommonSeparator } from '#/components/layout/CommonSeparator';
import { PagedList } from '#/components/lists/PagedList';
import type { CardToggles } from '#/components/order/card/CardToggleRow';
import { CurrentRole } from '#/core/api/order/codes';
import { CommonTransparent } from '#/core/constants/colors';
import { useDelayedEffect } from '#/core/hooks/useDelayedEffect';
import type { NamedOrder } from '#/core/orders/gameNames';
import { useOrderChanges } from '#/core/orders/useOrderChanges';
import { buyerBar, sellerBar } from '#/screens/orders/actions/bars';
import { SINGLE_SCREEN_OPTIONS, USUAL_OPTIONS } from '#/screens/orders/actions/options';
import { useRowActions } from '#/screens/orders/actions/useRowActions';
import { OrderRow } from './OrderRow';
import type { OrderListState } from './useOrderList';

const REWIND_DELAY_MS = 500;

interface OrderListProps {
  list: OrderListState;
  toggles: CardToggles;
  /** False for the page of a tab that isn't selected. */
  isShown?: boolean;
}

/** The rows of every order list, with their actions. */
export function OrderList({ list, toggles, isShown = true }: OrderListProps) {
  const { side, kind, premiums } = list;
  const options = kind === 'singleScreen' ? SINGLE_SCREEN_OPTIONS : USUAL_OPTIONS;
  const { press, dialogs } = useRowActions({ role: side.role, premiums, options });
  // The page of another tab reloads anyway when that tab is selected.
  useOrderChanges(() => isShown && list.reload(), { isBeingRead: list.isExtended });
  const hasRows = list.rows.length > 0;
  const scroller = useRewind(hasRows && kind !== 'search');

  // In a browser, an empty or hidden list also reports that its end was reached.
  async function loadMore() {
    if (isShown && hasRows) await list.loadMore();
  }

  return (
    <View style={styles.fill}>
      <PagedList
        ref={scroller}
        list={{ ...list, loadMore }}
        ItemSeparatorComponent={kind === 'search' ? Hairline : undefined}
        renderItem={({ item }) => (
          <OrderRow
            order={item}
            bar={side.role === CurrentRole.Buyer ? buyerBar(item, premiums, options) : sellerBar(item)}
            toggles={toggles}
            onPress={(what) => press(what, item)}
          />
        )}
        contentContainerStyle={styles.content}
      />
      {dialogs}
    </View>
  );
}

function Hairline() {
  return <CommonSeparator bgColor={CommonTransparent} leftMargin={20} rightMargin={20} />;
}

/** Scrolls the list to its top shortly after its first rows have loaded. */
function useRewind(hasRows: boolean) {
  const scroller = useRef<FlashListRef<NamedOrder>>(null);
  const rewind = () => scroller.current?.scrollToOffset({ offset: 0, animated: true });
  useDelayedEffect(rewind, REWIND_DELAY_MS, hasRows);
  return scroller;
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { paddingVertical: 5 },
});
