import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { CommonNavigationSearch } from '#/components/header/CommonNavigationSearch';
import { Page } from '#/components/layout/Page';
import { Spinner } from '#/components/lists/Spinner';
import { BOTH_OFF, CardToggleRow } from '#/components/order/card/CardToggleRow';
import { CommonF7F8FC } from '#/core/constants/colors';
import { FooterState } from '#/core/hooks/pager';
import { goBack } from '#/core/navigation/navigate';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { CommonUtils } from '#/core/validation/emptiness';
import { OrderList } from './OrderList';
import { SELLER, type Side } from './sides';
import { useOrderList } from './useOrderList';

const CAN_LOAD_MORE = [FooterState.Idle, FooterState.Failed];

export function OrderSearch({ side }: { side: Side }) {
  const list = useOrderList(side, 'search');
  const [toggles, setToggles] = useState(BOTH_OFF);
  const isLoading = list.hasStarted && list.status === 'loading';
  // If the first search fails, only the header shows.
  const [hasList, setHasList] = useState(false);
  if (!hasList && list.status === 'ready') setHasList(true);

  // After a search without a keyword, the old results stay, but can't be reloaded or continued.
  const [isBlank, setBlank] = useState(false);
  const refuse = async () => ToastUtil.showText('搜索内容不能为空');
  const loadMore = async () => (CAN_LOAD_MORE.includes(list.footer) ? refuse() : undefined);

  function search(Keyword: string) {
    setBlank(CommonUtils.isEmpty(Keyword));
    if (CommonUtils.isEmpty(Keyword)) return refuse();
    list.refresh({ ...list.query, Keyword });
  }

  return (
    <Page>
      <CommonNavigationSearch
        placeholder="请输入订单号或商品关键字"
        bgColor={CommonF7F8FC}
        autoFocus
        searchesOnReturn={false}
        backClick={goBack}
        searchClick={search}
      />
      {side === SELLER && list.rows.length > 0 && <CardToggleRow value={toggles} onChange={setToggles} />}
      {hasList ? (
        <OrderList list={isBlank ? { ...list, refresh: refuse, loadMore } : list} toggles={toggles} />
      ) : (
        isLoading && <Spinner style={styles.spinner} />
      )}
    </Page>
  );
}

const styles = StyleSheet.create({
  spinner: { height: 420 },
});
