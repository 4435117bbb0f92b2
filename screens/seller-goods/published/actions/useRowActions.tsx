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
import { dataOrNull, isUnheard, type Outcome } from '#/core/request/outcome';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { complaintAbout, priceChangeOf } from '#/screens/seller-goods/published/editing/amounts';
import { fullyNamed, type NamedGoods } from '#/screens/seller-goods/published/list/loadGoods';
import type { PublishedListState } from '#/screens/seller-goods/published/list/usePublishedList';
import type { GoodsAction } from './bar';
import { openForm } from './openForm';

/** A button of the bar, or the row itself. */
export type RowPress = GoodsAction | 'detail';

/** What the seller can only take note of. */
interface PageAlert {
  title: string;
  message?: string;
  sure: string;
}

const SAVED = '已保存修改！';

/** Lets the message of what has been done be read. */
const actionDelay = () => (device.os === 'android' ? 0 : 1000);

function openPointsMall() {
  if (!returnTo('webView', (page) => page?.url === giftHtml))
    void CommonURLHandler.openURL(giftHtml, '积分商城');
}

/** What a press on a row does, and the dialogs that the list must draw for it. */
export function useRowActions({ ways, list, editing }: PublishedListState, isShown: boolean) {
  const { mayPublish } = usePublishGate();
  const [alert, setAlert] = useState<PageAlert>();
  const decide = useDecision();
  const latest = useLatest();
  const isMounted = useIsMounted();
  // Held until the list shows what has been done, so that nothing is done twice.
  const carryOut = useSubmitLock((isStillThere, work: Work) => work(isStillThere));
  /** Goods on their way to the shelf, until the list shows them there. Several rows can be pressed in a row. */
  const shelving = useRef(new Set<string>());
  /** Rows whose goods have been changed since, or may have been. The next load replaces them. */
  const outdated = useRef(new WeakSet<NamedGoods>());

  // A sale takes pieces, and no price can be changed from a row that is older than it. A page beside the one in view loads
  // anew whenever it is shown.
  useOrderChanges(() => isShown && list.reload(), {
    isBusy: carryOut.busy,
    isBeingRead: list.isExtended && !editing.draft,
  });

  /**
   * Says what has been done, and shows it. Without an answer only the list can tell whether it has been, and what is
   * refused has often changed elsewhere.
   */
  async function finish(row: NamedGoods, answer: Outcome<unknown>, message: string) {
    if (answer.ok || isUnheard(answer)) outdated.current.add(row);
    if (answer.ok) {
      ToastUtil.showText(message);
      await delay(actionDelay());
    }
    if (ways.tellsLists) appEvents.emit('NeedRefreshPublishList');
    if (isMounted()) await list.reload();
  }

  const listed = (row: NamedGoods) =>
    list.currentRows().find(({ GoodsNumber }) => GoodsNumber === row.GoodsNumber);

  /** The row as it is by now, for what must not be done twice. Nothing if the list cannot tell, or has it no more. */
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
    if (answer.ok || isUnheard(answer)) return finish(row, answer, '商品已置顶');
    if (answer.code === NO_TOP_CARD) {
      if (await decide({ title: '您没有可用的商品置顶卡！', main: '立即兑换' })) openPointsMall();
    }
    if (answer.code === NOT_TOPPABLE) setAlert({ title: answer.message, sure: '确定' });
  }

  async function putOnShelf(row: NamedGoods) {
    const { GoodsNumber } = row;
    if (shelving.current.has(GoodsNumber)) return;
    shelving.current.add(GoodsNumber);
    const answer = await (ways.shelvesByList
      ? call(publishedGoodsApi.putListOnShelf, { ListGoodsNumber: [GoodsNumber] })
      : call(publishedGoodsApi.putOnShelf, { ShopNo: GoodsNumber }));
    await finish(row, answer, '商品已上架');
    shelving.current.delete(GoodsNumber);
  }

  /** Once confirmed it happens, whatever else is still under way. */
  async function takeOffShelf(row: NamedGoods) {
    const { GoodsNumber, Title, UnitPrice } = row;
    // A new price moves its row, so the press may have met another one.
    const about = <GoodsInQuestion title={Title} price={UnitPrice} />;
    if (!(await decide({ title: '您确定要取消发布商品吗?', about }))) return;
    const answer = await (ways.shelvesByList
      ? call(publishedGoodsApi.takeListOffShelf, { ListGoodsNumber: [GoodsNumber] })
      : call(publishedGoodsApi.takeOffShelf, { ShopNo: GoodsNumber }));
    await finish(row, answer, '商品已下架');
  }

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
      if (isUnheard(stock)) return;
      // The list can lag behind, but will do if the service won't say: no price is changed from a row older than a sale.
      liveStock = Number(dataOrNull(stock) ?? Inventory);
    }
    const answer = await call(publishedGoodsApi.changePrice, priceChangeOf(row, draft, liveStock));
    await finish(row, answer, SAVED);
    // With a new price goods get a new number. Whatever else has happened leaves what has been typed, over the row as it is now.
    if (isUnheard(answer) && !listed(row)) ToastUtil.showText(SAVED);
    if (answer.ok || !listed(row)) editing.stop(GoodsNumber);
  }

  const isInView = useStableCallback(() => isShown);

  /** Both need a seller who may publish; of two presses in a row, the later counts. */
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
        if (goods && isStillThere()) openForm(goods, ways.returnsToForm);
      });
    }, ways.editWaitMs),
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

  // The same function for every render, so that a page that arrives redraws none of the rows there.
  const press = useStableCallback((what: RowPress, row: NamedGoods) => handlers[what](row));
  return { dialogs, press };
}
