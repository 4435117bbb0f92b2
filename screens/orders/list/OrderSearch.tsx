import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { CommonNavigationSearch } from '#/components/header/CommonNavigationSearch';
import { Page } from '#/components/layout/Page';
import { Spinner } from '#/components/lists/Spinner';
import { BOTH_OFF, CardToggleRow } from '#/components/order/card/CardToggleRow';
import { CommonF7F8FC } from '#/core/constants/colors';
import { goBack } from '#/core/navigation/navigate';
import { OrderList } from './OrderList';
import { SELLER, type Side } from './sides';
import { useOrderList } from './useOrderList';

export function OrderSearch({ side }: { side: Side }) {
  const list = useOrderList(side, 'search');
  const [toggles, setToggles] = useState(BOTH_OFF);

  return (
    <Page>
      <CommonNavigationSearch
        placeholder="请输入订单号或商品关键字"
        bgColor={CommonF7F8FC}
        autoFocus
        searchesOnReturn={false}
        backClick={goBack}
        searchClick={(Keyword) => list.refreshData({ Keyword })}
      />
      {side === SELLER && list.rows.length > 0 && <CardToggleRow value={toggles} onChange={setToggles} />}
      {list.status === 'ready' ? (
        <OrderList list={list} toggles={toggles} />
      ) : (
        list.isRefreshing && <Spinner style={styles.spinner} />
      )}
    </Page>
  );
}

const styles = StyleSheet.create({
  spinner: { height: 420 },
});
