import { promptsApi } from '#/core/api/cms/prompts';
import { CASE_WAITING, serviceInfoApi } from '#/core/api/consult/serviceInfo';
import { OrderDealType, OrderStatus } from '#/core/api/order/codes';
import { orderConfigsApi } from '#/core/api/order/orderConfigs';
import { type OrderRecord, ordersApi } from '#/core/api/order/orders';
import { hasCome } from '#/core/navigation/useExtras';
import { type CompletedOrder, gameSearchesOf, withGameInfo } from '#/core/orders/completeOrder';
import { allowsAfterSale } from '#/core/orders/stages';
import { findGamesInOrder } from '#/core/queries/gameInfo';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import { dataOrNull, isRefused, type Outcome, turnedDown } from '#/core/request/outcome';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { isBuyer } from '#/screens/order-detail/detail/sides';
import { runErrands } from './errands';
import { type Load, lastingFacts, type OpenCase } from './facts';
import { getOrderInfoList } from './formValues';

const WARM_TIP = 9;
const WITHOUT_WARM_TIP = [OrderDealType.Account, OrderDealType.PointCard];

/** The content service numbers a few trade modes differently. */
const PROMPT_TRADE_TYPES: Partial<Record<OrderDealType, number>> = {
  [OrderDealType.Renewal]: 5,
  [OrderDealType.TopUp]: 5,
  [OrderDealType.SellerDirectWithProof]: 2,
};

export async function loadProgress({ orderId, learn, options }: Load) {
  const progress = await call(ordersApi.progress, { OrderId: orderId }, options);
  if (progress.ok) learn({ progress: progress.data ?? [] });
  return progress;
}

async function loadUnpaidMinutes(order: CompletedOrder, { learn, options }: Load) {
  const isToPay = order.Status === OrderStatus.Unpaid && isBuyer(order);
  if (!isToPay && order.Status !== OrderStatus.Cancelled) return true;
  const minutes = await call(orderConfigsApi.unpaidMinutes, undefined, options);
  if (minutes.ok) learn({ unpaidMinutes: String(minutes.data ?? '') });
  return minutes;
}

async function loadWarmTip({ Id, DealType, Goods: [line] }: CompletedOrder, { learn, options }: Load) {
  if (!line || WITHOUT_WARM_TIP.includes(DealType)) return true;
  const query = {
    OrderId: Id,
    LastId: line.LastOtherId,
    GoodsType: line.ShopType,
    TradeType: PROMPT_TRADE_TYPES[DealType] ?? DealType,
    InfoType: WARM_TIP,
  };
  const prompt = await call(promptsApi.get, query, options);
  if (prompt.ok) learn({ warmTip: prompt.data?.Prompt });
  return prompt;
}

const NO_CASE: OpenCase = { ServiceInfoId: undefined, ServiceState: undefined };

/** Only a case that is still waiting counts: after any other, a new one may be filed. */
export async function findOpenCase(record: OrderRecord, options?: CallOptions): Promise<Outcome<OpenCase>> {
  if (!allowsAfterSale(record)) return { ok: true, data: NO_CASE };
  const briefs = await call(serviceInfoApi.briefs, { OrderIds: [record.Id] }, { ...options, quiet: true });
  if (isRefused(briefs) && !options?.isSilent) ToastUtil.hideAllTips();
  if (!briefs.ok) return briefs;
  const { ServiceInfoId, ServiceState } = briefs.data?.[0] ?? {};
  return { ok: true, data: ServiceState === CASE_WAITING ? { ServiceInfoId, ServiceState } : NO_CASE };
}

async function loadOpenCase(record: OrderRecord, { learn, options }: Load) {
  const found = await findOpenCase(record, options);
  if (!found.ok) return found;
  const openCase = found.data;
  learn(({ order }) => ({ openCase, order: order && { ...order, ...openCase } }));
  return found;
}

/** Without its names an order can be read and acted on. What the parties have filled in needs them. */
async function loadNames(unnamed: CompletedOrder, { learn, add, options }: Load) {
  const found = await findGamesInOrder(gameSearchesOf(unnamed.Goods), options);
  if (!found.ok) {
    learn({ isPublished: true, lacksFormValues: true });
    return found;
  }
  const games = found.data;
  learn(({ order }) => ({ games, isPublished: true, order: order && withGameInfo(order, games) }));
  void add(async (load) => {
    const answer = await getOrderInfoList(withGameInfo(unnamed, games), load);
    learn({ lacksFormValues: !hasCome(answer) });
    return answer;
  });
  return true;
}

/** Loads the order, unless it has just been read, and then all else that the detail shows, piece by piece. */
export async function loadOrderDetail(load: Load, read?: OrderRecord) {
  const { orderId, former, learn, add, options } = load;
  const found: Outcome<OrderRecord | null> = read
    ? { ok: true, data: read }
    : await call(ordersApi.detail, { OrderId: orderId }, options);
  const record = dataOrNull(found);
  if (!record?.Goods?.length) {
    learn({ hasFailed: true });
    return found.ok ? turnedDown('') : found;
  }

  const order = withGameInfo(record, former.games ?? []);
  void add((step) => loadUnpaidMinutes(order, step));
  void add((step) => loadWarmTip(order, step));
  await add((step) => loadOpenCase(record, step));
  learn(({ openCase = former.openCase ?? NO_CASE, ...known }) => ({
    ...lastingFacts(former),
    ...known,
    hasFailed: false,
    readAt: Date.now(),
    order: { ...order, ...openCase },
  }));
  runErrands(order, load);
  void add((step) => loadNames(order, step));
  return true;
}
