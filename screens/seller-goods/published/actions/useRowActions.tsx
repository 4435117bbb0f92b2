import { useRef, useState } from 'react';
import { CommonAlert } from '#/components/dialogs/CommonAlert';
import { useDecision } from '#/components/dialogs/useDecision';
import { usePublishGate } from '#/components/dialogs/usePublishGate';
import { GoodsInQuestion } from '#/components/goods/GoodsInQuestion';
import { NO_TOP_CARD, NOT_TOPPABLE, publishedGoodsApi } from '#/core/api/goods/publishedGoods';
import { giftHtml } from '#/core/constants/settings';
import { delay } from '#/core/dates/spans';
import { appEvents } from '#/core/events/appEvents';
import { useIsMounted } from '#/core/hooks/useIsMounted';
import { useLatest } from '#/core/hooks/useLatest';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { useSubmitLock, type Work } from '#/core/hooks/useSubmitLock';
import { useThrottledPress } from '#/core/hooks/useThrottledPress';
import { CommonURLHandler } from '#/core/links/CommonURLHandler';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import { markFront, returnTo } from '#/core/navigation/navigate';
import { useOrderChanges } from '#/core/orders/useOrderChanges';
import { device } from '#/core/platform/device';
import { call } from '#/core/request/call';
import { NO_NETWORK, toastSoon } from '#/core/request/failures';
import { dataOrNull, hasNoAnswer, type Outcome } from '#/core/request/outcome';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { complaintAbout, priceChangeOf } from '#/screens/seller-goods/published/editing/amounts';
import { fullyNamed, type NamedGoods } from '#/screens/seller-goods/published/list/loadGoods';
import type { PublishedListState } from '#/screens/seller-goods/published/list/usePublishedList';
import type { GoodsAction } from './bar';
import { openForm } from './openForm';

/** A button of the bar, or the row itself. */
export type RowPress = GoodsAction | 'detail';

/** An alert with a single button. */
interface PageAlert {
  title: string;
  message?: string;
  sure: string;
}

const SAVED = '已保存修改！';

/** Leaves time to read the toast before the list reloads. */
const actionDelay = () => (device.os === 'android' ? 0 : 1000);

function openPointsMall() {
  if (!returnTo('webView', (page) => page?.url === giftHtml))
    void CommonURLHandler.openURL(giftHtml, '积分商城');
}

/** Handles the presses on a row. The list must render `dialogs`. */
export function useRowActions({ behaviour, list, editing }: PublishedListState, isShown: boolean) {
  const { mayPublish } = usePublishGate();
  const [alert, setAlert] = useState<PageAlert>();
  const decide = useDecision();
  const latest = useLatest();
  const isMounted = useIsMounted();
  // Held until the list shows the result, so that nothing is done twice.
  const carryOut = useSubmitLock((isStillThere, work: Work) => work(isStillThere));
  /** Goods being put on the shelf, until the list shows them there. The seller can press several rows quickly. */
  const shelving = useRef(new Set<string>());
  /** Rows whose goods have, or may have, changed since they were loaded. The next load replaces them. */
  const outdated = useRef(new WeakSet<NamedGoods>());

  // Reload after a sale. A sale lowers the stock, and the service refuses a price change from a row older than the
  // sale. A hidden page reloads whenever it is shown.
  useOrderChanges(() => isShown && list.reload(), {
    isBusy: carryOut.busy,
    isBeingRead: list.isExtended && !editing.draft,
  });

  /**
   * Toasts a success, then reloads the list. Also reloads after a failure. An unanswered request may have succeeded,
   * and refused goods have often changed elsewhere.
   */
  async function finish(row: NamedGoods, answer: Outcome<unknown>, message: string) {
    if (answer.ok || hasNoAnswer(answer)) outdated.current.add(row);
    if (answer.ok) {
      ToastUtil.showText(message);
      await delay(actionDelay());
    }
    if (behaviour.reloadsListBelow) appEvents.emit('NeedRefreshPublishList');
    if (isMounted()) await list.reload();
  }

  const listed = (row: NamedGoods) =>
    list.currentRows().find(({ GoodsNumber }) => GoodsNumber === row.GoodsNumber);

  /** The current row, for actions that must not run twice. `undefined` if the reload failed or the row is gone. */
  async function upToDate(row: NamedGoods) {
    if (!outdated.current.has(row)) return row;
    const failure = await list.reload();
    if (failure) toastSoon(NO_NETWORK);
    return failure ? undefined : listed(row);
  }

  async function toTop(pressed: NamedGoods) {
    const row = await upToDate(pressed);
    if (!row || row.IsTop) return;
    const { GoodsNumber } = row;
    const quiet = [NO_TOP_CARD, NOT_TOPPABLE];
    const answer = await call(publishedGoodsApi.setTop, { GoodsNumber }, { quiet });
    if (answer.ok || hasNoAnswer(answer)) return finish(row, answer, '商品已置顶');
    if (answer.code === NO_TOP_CARD) {
      if (await decide({ title: '您没有可用的商品置顶卡！', main: '立即兑换' })) openPointsMall();
    }
    if (answer.code === NOT_TOPPABLE) setAlert({ title: answer.message, sure: '确定' });
  }

  async function putOnShelf(row: NamedGoods) {
    const { GoodsNumber } = row;
    if (shelving.current.has(GoodsNumber)) return;
    shelving.current.add(GoodsNumber);
    const answer = await (behaviour.shelvesByList
      ? call(publishedGoodsApi.putListOnShelf, { ListGoodsNumber: [GoodsNumber] })
      : call(publishedGoodsApi.putOnShelf, { ShopNo: GoodsNumber }));
    await finish(row, answer, '商品已上架');
    shelving.current.delete(GoodsNumber);
  }

  /** Takes no lock: once confirmed it runs, whatever else is still under way. */
  async function takeOffShelf(row: NamedGoods) {
    const { GoodsNumber, Title, UnitPrice } = row;
    // Name the goods: a new price moves their row, so the seller may have pressed another row by mistake.
    const about = <GoodsInQuestion title={Title} price={UnitPrice} />;
    if (!(await decide({ title: '您确定要取消发布商品吗?', about }))) return;
    const answer = await (behaviour.shelvesByList
      ? call(publishedGoodsApi.takeListOffShelf, { ListGoodsNumber: [GoodsNumber] })
      : call(publishedGoodsApi.takeOffShelf, { ShopNo: GoodsNumber }));
    await finish(row, answer, '商品已下架');
  }

  const currentQuery = useStableCallback(() => list.query);

  async function save(pressed: NamedGoods) {
    const { draft } = editing;
    const row = await upToDate(pressed);
    if (!draft || !row) return;
    const { GoodsNumber, UnitPrice = '', Inventory = 0 } = row;
    const complaint = complaintAbout({ ...draft, price: draft.price ?? String(UnitPrice) });
    if (complaint) return ToastUtil.showText(complaint);

    let liveStock: number | undefined;
    if (draft.stock === undefined) {
      const stock = await call(publishedGoodsApi.inventory, { GoodsNumber }, { quiet: true });
      if (hasNoAnswer(stock)) return;
      // If refused, use the list's stock. Should a sale have outdated it, the service refuses the price change.
      liveStock = Number(dataOrNull(stock) ?? Inventory);
    }
    const change = priceChangeOf(row, draft, liveStock);
    const known = new Set(list.currentRows().map((goods) => goods.GoodsNumber));
    const answer = await call(publishedGoodsApi.changePrice, change);
    await finish(row, answer, SAVED);
    // Saved goods get a new number. So a new row with this price proves the save, unless the filter has changed.
    const isReplaced =
      currentQuery() === list.query &&
      !listed(row) &&
      list.currentRows().some((now) => !known.has(now.GoodsNumber) && now.UnitPrice === change.UnitPrice);
    if (hasNoAnswer(answer) && isReplaced) ToastUtil.showText(SAVED);
    if (answer.ok || isReplaced) editing.stop(GoodsNumber);
  }

  const isInView = useStableCallback(() => isShown);

  /** Runs `work` if the seller may publish. Of several presses in a row, only the last counts. */
  async function onceAllowed(work: () => unknown) {
    const isCurrent = latest.begin();
    if ((await mayPublish()) && isCurrent() && isInView()) work();
  }

  const handlers: Record<RowPress, (row: NamedGoods) => unknown> = {
    detail: useSubmitLock(
      (_, { GoodsNumber }: NamedGoods) =>
        returnTo('GoodsDetail', ({ ShopNumber }) => ShopNumber === GoodsNumber) ||
        NavigationHelper.goGoodsDetail(GoodsNumber),
    ),
    changePrice: (row) => onceAllowed(() => editing.start(row)),
    failReason: ({ FailRemark }) =>
      setAlert({ title: '审核失败原因', message: FailRemark, sure: '我知道了' }),
    edit: useThrottledPress((row: NamedGoods) => {
      const isStillThere = markFront();
      return onceAllowed(async () => {
        const goods = await fullyNamed(row);
        if (goods && isStillThere()) openForm(goods, behaviour.returnsToForm);
      });
    }, behaviour.editWaitMs),
    top: (row) => carryOut(() => toTop(row)),
    putOnShelf,
    takeOffShelf,
    save: (row) => carryOut(async () => save(row)),
  };

  const dialogs = (
    <CommonAlert
      visible={alert !== undefined}
      title={alert?.title}
      message={alert?.message}
      sure={alert?.sure}
      sureClick={() => setAlert(undefined)}
    />
  );

  // The same function for every render, so that loading another page re-renders none of the rows.
  const press = useStableCallback((what: RowPress, row: NamedGoods) => handlers[what](row));
  return { dialogs, press };
}
