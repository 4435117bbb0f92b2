import { promptsApi } from '#/core/api/cms/prompts';
import { CASE_WAITING, serviceInfoApi } from '#/core/api/consult/serviceInfo';
import { OrderDealType, OrderStatus } from '#/core/api/order/codes';
import { orderConfigsApi } from '#/core/api/order/orderConfigs';
import { type OrderRecord, ordersApi } from '#/core/api/order/orders';
import { isLoadDone } from '#/core/navigation/useOptionalLoads';
import { type CompletedOrder, gameSearchesOf, withGameInfo } from '#/core/orders/completeOrder';
import { allowsAfterSale } from '#/core/orders/stages';
import { findGamesInOrder } from '#/core/queries/gameInfo';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import { createRefusal, dataOrNull, isRefused, type Outcome } from '#/core/request/outcome';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { isBuyer } from '#/screens/order-detail/detail/sides';
import { loadExtras } from './extras';
import type { Load, OpenCase } from './facts';
import { getOrderInfoList } from './formValues';

const WARM_TIP = 9;
const WITHOUT_WARM_TIP = [OrderDealType.Account, OrderDealType.PointCard];

/** The content service numbers a few trade modes differently. */
const PROMPT_TRADE_TYPES: Partial<Record<OrderDealType, number>> = {
  [OrderDealType.Renewal]: 5,
  [OrderDealType.TopUp]: 5,
  [OrderDealType.SellerDirectWithProof]: 2,
};

export async function loadProgress({ orderId, updateFacts, options }: Load) {
  const progress = await call(ordersApi.progress, { OrderId: orderId }, options);
  if (progress.ok) updateFacts({ progress: progress.data ?? [] });
  return progress;
}

async function loadUnpaidMinutes(order: CompletedOrder, { updateFacts, options }: Load) {
  const isToPay = order.Status === OrderStatus.Unpaid && isBuyer(order);
  if (!isToPay && order.Status !== OrderStatus.Cancelled) return true;
  const minutes = await call(orderConfigsApi.unpaidMinutes, undefined, options);
  if (minutes.ok) updateFacts({ unpaidMinutes: String(minutes.data ?? '') });
  return minutes;
}

async function loadWarmTip({ Id, DealType, Goods: [line] }: CompletedOrder, { updateFacts, options }: Load) {
  if (!line || WITHOUT_WARM_TIP.includes(DealType)) return true;
  const query = {
    OrderId: Id,
    LastId: line.LastOtherId,
    GoodsType: line.ShopType,
    TradeType: PROMPT_TRADE_TYPES[DealType] ?? DealType,
    InfoType: WARM_TIP,
  };
  const prompt = await call(promptsApi.get, query, options);
  if (prompt.ok) updateFacts({ warmTip: prompt.data?.Prompt });
  return prompt;
}

const NO_CASE: OpenCase = { ServiceInfoId: undefined, ServiceState: undefined };

/**
 * Returns the order's after-sale case only while it waits for handling. After any other case, a new one may be filed.
 */
export async function findOpenCase(record: OrderRecord, options?: CallOptions): Promise<Outcome<OpenCase>> {
  if (!allowsAfterSale(record)) return { ok: true, data: NO_CASE };
  const briefs = await call(serviceInfoApi.briefs, { OrderIds: [record.Id] }, { ...options, quiet: true });
  if (isRefused(briefs) && !options?.isSilent) ToastUtil.hideAllTips();
  if (!briefs.ok) return briefs;
  const { ServiceInfoId, ServiceState } = briefs.data?.[0] ?? {};
  return { ok: true, data: ServiceState === CASE_WAITING ? { ServiceInfoId, ServiceState } : NO_CASE };
}

async function loadOpenCase(record: OrderRecord, { updateFacts, options }: Load) {
  const found = await findOpenCase(record, options);
  if (!found.ok) return found;
  const openCase = found.data;
  updateFacts(({ order }) => ({ openCase, order: order && { ...order, ...openCase } }));
  return found;
}

/** Loads the names of the game and the goods type. The form values need these names; the rest of the order does not. */
async function loadNames(unnamed: CompletedOrder, { updateFacts, add, options }: Load) {
  const found = await findGamesInOrder(gameSearchesOf(unnamed.Goods), options);
  if (!found.ok) {
    updateFacts({ isReadyToShow: true, lacksFormValues: true });
    return found;
  }
  const games = found.data;
  updateFacts(({ order }) => ({ games, isReadyToShow: true, order: order && withGameInfo(order, games) }));
  void add(async (load) => {
    const answer = await getOrderInfoList(withGameInfo(unnamed, games), load);
    updateFacts({ lacksFormValues: !isLoadDone(answer) });
    return answer;
  });
  return true;
}

/** Loads the order, unless it has just been `read`, and then everything else on the detail, piece by piece. */
export async function loadOrderDetail(load: Load, read?: OrderRecord) {
  const { orderId, updateFacts, add, options } = load;
  const found: Outcome<OrderRecord | null> = read
    ? { ok: true, data: read }
    : await call(ordersApi.detail, { OrderId: orderId }, options);
  const record = dataOrNull(found);
  if (!record?.Goods?.length) {
    updateFacts({ status: 'failed' });
    return found.ok ? createRefusal('') : found;
  }

  const order = withGameInfo(record, []);
  void add((step) => loadUnpaidMinutes(order, step));
  void add((step) => loadWarmTip(order, step));
  await add((step) => loadOpenCase(record, step));
  updateFacts(({ games = [], openCase = NO_CASE }) => ({
    status: 'ready',
    readAt: Date.now(),
    order: { ...withGameInfo(record, games), ...openCase },
    // The user's own actions have set these. The services know of them by now.
    hasUploadedAccountShots: undefined,
    isInGame: undefined,
  }));
  loadExtras(order, load);
  void add((step) => loadNames(order, step));
  return true;
}
