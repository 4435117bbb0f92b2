import { refuse } from '#/sandbox/gateway/refusal';
import type { Chats } from '#/sandbox/world/chats/chats';
import { said } from '#/sandbox/world/chats/content';
import { AGENT, ChatBusiness } from '#/sandbox/world/chats/record';
import type { Clock } from '#/sandbox/world/clock';
import type { Order } from '#/sandbox/world/orders/record';
import { ENDED } from '#/sandbox/world/orders/stages';

export interface AfterSaleCase {
  id: string;
  order: Order;
  applicantId: string;
  state: '等待处理' | '处理成功' | '撤销记录';
  /** Buyer and seller may write to each other. */
  mayTalk: boolean;
  description: string;
  pictures: string[];
  createdAt: string;
}

export const caseId = (serial: number) => `SH${20250318000 + serial}`;

export function createAfterSales(clock: Clock, chats: Chats) {
  const cases: AfterSaleCase[] = [];

  const ofOrder = (orderId: string) => cases.findLast(({ order }) => order.id === orderId);

  return {
    /** An order's latest case. */
    ofOrder,
    all: (): readonly AfterSaleCase[] => cases,
    get: (id: string | undefined) => cases.find((each) => each.id === id),

    /** Opens a case with its chat groups. Refuses if the order has not ended, or if it already has an open case. */
    apply(order: Order, applicantId: string, description: string, pictures: string[] = []) {
      if (!ENDED.includes(order.status) || !order.paidAt) return refuse('当前订单不能申请售后');
      if (ofOrder(order.id)?.state === '等待处理') return refuse('该订单已有处理中的售后');

      const id = caseId(cases.length + 1);
      const opened: AfterSaleCase = {
        id,
        order,
        applicantId,
        state: '等待处理',
        mayTalk: true,
        description,
        pictures,
        createdAt: clock.stamp(),
      };
      cases.push(opened);
      const { buyers, sellers } = chats.openTrade(ChatBusiness.AfterSale, id, order.buyerId, order.sellerId);
      chats.post(
        applicantId === order.buyerId ? buyers : sellers,
        AGENT,
        said('您好，售后申请已收到，我们正在为您核实。'),
      );
      return opened;
    },

    /** Customer service forbids or allows the parties' talk. */
    permitTalk(open: AfterSaleCase, mayTalk: boolean) {
      open.mayTalk = mayTalk;
      const [shared] = chats.about(ChatBusiness.AfterSale, open.id);
      const news = { OrderId: open.order.id, State: open.state, IsChatBuyAndSell: mayTalk ? 1 : 0 };
      if (shared) chats.notify(shared, news);
    },

    end(ended: AfterSaleCase, state: Exclude<AfterSaleCase['state'], '等待处理'>) {
      if (ended.state !== '等待处理') return refuse('该售后已处理');
      ended.state = state;
      // The shared group stays open, so that buyer and seller can go on talking.
      const [shared, ...withService] = chats.about(ChatBusiness.AfterSale, ended.id);
      if (shared) chats.notify(shared, { OrderId: ended.order.id, State: state });
      withService.forEach(chats.close);
      return undefined;
    },
  };
}

export type AfterSales = ReturnType<typeof createAfterSales>;
