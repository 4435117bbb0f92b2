import { conversationsApi } from '#/core/api/imservice/conversations';
import { pressing, type Stop } from '#/e2e/tour/stop';
import { GOODS } from '#/sandbox/world/goods/seeds';
import { CASES, ORDERS } from '#/sandbox/world/orders/seeds';
import { seededChats } from '#/testing/inbox';

const account = 'buyer';
const { inquiry, direct, afterSale } = seededChats();

export const stops: Stop[] = [
  { route: 'Message', account, shows: ORDERS.afterSaleOpen },
  { route: 'Message', account: 'frozen', variant: 'inquiry', shows: '卖家在线' },
  { route: 'Message', account: 'newcomer', variant: 'empty', shows: '没有更多了' },
  {
    route: 'Message',
    account,
    variant: 'failed',
    before: (app) => app.override(conversationsApi.recent, { drop: true }),
    shows: '重新加载',
  },
  { route: 'SystemMessage', account, shows: /已交易成功/ },
  { route: 'SystemMessage', account: 'newcomer', variant: 'empty', shows: '什么都没找到呢～' },
  { route: 'OrderChatListContainer', account, shows: ORDERS.paid },
  { route: 'OrderChatListContainer', account, variant: 'sheet', steps: pressing('筛选') },
  { route: 'ProductInquiryList', account, shows: '没有更多了' },
  { route: 'ProductInquiryChat', account, params: inquiry(GOODS.account), shows: '立即购买' },
  {
    route: 'ProductInquiryChat',
    account,
    params: inquiry(GOODS.withdrawn),
    variant: 'off-sale',
    shows: '已下架',
  },
  {
    route: 'P2PChat',
    account,
    params: direct,
    before: (app) => app.act('send-goods-card'),
    shows: '发布商品',
  },
  { route: 'AfterOrderChatList', account, shows: '撤销记录' },
  { route: 'AfterOrderChatDetail', account, params: afterSale(CASES.open), shows: '售后详情' },
  {
    route: 'AfterOrderChatDetail',
    account,
    params: afterSale(CASES.resolved),
    variant: 'ended',
    shows: '联系咨询客服',
  },
  {
    route: 'AfterOrderDetail',
    account,
    params: { orderID: ORDERS.afterSaleOpen, afterID: CASES.open },
    shows: '等待处理',
  },
];
