import { pressing, type Stop } from '#/e2e/tour/stop';
import { ORDERS } from '#/sandbox/world/orders/seeds';
import { orderChatParams } from '#/testing/orderChat';

const chatOf = (order: string, account: 'buyer' | 'seller' = 'buyer') =>
  ({ route: 'OrderServiceChatDetail', account, params: orderChatParams(order, account) }) as const;

const shipped = chatOf(ORDERS.shipped);
const cancelRequested = chatOf(ORDERS.cancelRequested, 'seller');

export const stops: Stop[] = [
  { ...chatOf(ORDERS.preparing), shows: '装备取出来了，点我交易' },
  {
    ...shipped,
    variant: 'writing',
    async steps(app) {
      await app.field('消息').fill('@');
      await app.button('接手客服').click();
      await app.page.keyboard.type('请帮忙看一下');
      await app.button('表情').click();
    },
  },
  { ...shipped, variant: 'receipt', steps: pressing('确认收货') },
  { ...chatOf(ORDERS.accountVerified), variant: 'account', shows: '看图确认' },
  { ...cancelRequested, variant: 'card', shows: '同意取消' },
  { ...cancelRequested, variant: 'captcha', steps: pressing('同意取消') },
  { ...chatOf(ORDERS.commented), variant: 'closed', shows: '联系咨询客服' },
  {
    ...shipped,
    params: { ...shipped.params, buyerSellerGroupID: '', serviceGroupID: '' },
    variant: 'unavailable',
  },
];
