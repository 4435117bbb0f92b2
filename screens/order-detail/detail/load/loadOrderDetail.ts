import { promptsApi } from '#/core/api/cms/prompts';
import { serviceInfoApi } from '#/core/api/consult/serviceInfo';
import { OrderDealType, OrderStatus } from '#/core/api/order/codes';
import { orderConfigsApi } from '#/core/api/order/orderConfigs';
import { type OrderRecord, ordersApi } from '#/core/api/order/orders';
import { hasCome } from '#/core/navigation/useExtras';
import { type CompletedOrder, completeOrder, withGameInfo } from '#/core/orders/completeOrder';
import { allowsAfterSale } from '#/core/orders/stages';
import { call } from '#/core/request/call';
import { dataOrNull } from '#/core/request/outcome';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { isBuyer } from '#/screens/order-detail/detail/sides';
import { runErrands } from './errands';
import type { Load } from './facts';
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
  learn({ unpaidMinutes: String(dataOrNull(minutes) ?? '') });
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
  learn({ warmTip: dataOrNull(prompt)?.Prompt });
  return prompt;
}

async function askForCases(orderId: string) {
  const briefs = await call(serviceInfoApi.briefs, { OrderIds: [orderId] }, { quiet: true });
  if (!briefs.ok && briefs.kind === 'refusal') ToastUtil.hideAllTips();
  return dataOrNull(briefs);
}

/** Only a case that is still waiting counts: after any other, a new one may be filed. Without an answer it is as `shown`. */
export async function withOpenCase(record: OrderRecord, shown?: OrderRecord): Promise<OrderRecord> {
  const briefs = allowsAfterSale(record) ? await askForCases(record.Id) : [];
  if (!briefs && shown)
    return { ...record, ServiceInfoId: shown.ServiceInfoId, ServiceState: shown.ServiceState };
  const open = briefs?.[0]?.ServiceState === '等待处理' ? briefs[0] : undefined;
  return { ...record, ServiceInfoId: open?.ServiceInfoId, ServiceState: open?.ServiceState };
}

/** Without its names an order can be read and acted on. What the parties have filled in needs them. */
async function nameOrder(record: OrderRecord, load: Load) {
  const { learn, add, isCurrent } = load;
  const completed = await completeOrder(record, load.options);
  if (!isCurrent()) return true;
  if (!completed.ok) {
    learn({ isPublished: true, lacksFormValues: true });
    return completed;
  }
  learn({ order: completed.data, isPublished: true });
  add(async (extra) => {
    const answer = await getOrderInfoList(completed.data, extra);
    learn({ lacksFormValues: !hasCome(answer) });
    return answer;
  });
  return true;
}

/** Loads everything that the detail shows, and reports each piece as it arrives. */
export async function loadOrderDetail(load: Load, read?: OrderRecord) {
  const { orderId, learn, add, isCurrent } = load;
  add(loadProgress);
  const found = read ?? dataOrNull(await call(ordersApi.detail, { OrderId: orderId }));
  if (!isCurrent()) return;
  if (!found?.Goods?.length) return learn({ hasFailed: true });

  const unnamed = withGameInfo(found, []);
  add((extra) => loadUnpaidMinutes(unnamed, extra));
  add((extra) => loadWarmTip(unnamed, extra));
  const record = await withOpenCase(found);
  if (!isCurrent()) return;

  learn({ order: withGameInfo(record, []) });
  runErrands(unnamed, load);
  add((extra) => nameOrder(record, extra));
}
