interface NativePage {
  /** The route. "sell_index" is not one: it opens selling, with its checks. */
  name: string;
  title: string;
  /** The page needs a session. */
  checkToken?: boolean;
  isTabbar?: boolean;
  /** The position in the tab bar. */
  index?: number;
}

/** The pages of the mobile site that have a native twin, by the last segment of their address. */
export const ComponentNameMap = {
  '': { name: 'Home', title: '', isTabbar: true },
  buy_index: { name: 'Buy', title: '', isTabbar: true },
  sell_index: { name: 'sell_index', title: '', isTabbar: true, index: 2 },

  goods_list: { name: 'GoodsListViewNew', title: '' },
  goods_detail: { name: 'GoodsDetail', title: '商品详情' },
  continue_fill: { name: 'FirstChargeVerification', title: '' },
  service_center: { name: 'CallCenter', title: '客服中心' },
  help_center: { name: 'HelperCenter', title: '帮助中心' },
  notice_list: { name: 'NoticeList', title: '公告中心' },
  fee_calculator: { name: 'FeeCalculation', title: '手续费计算器' },

  buyer_order: { name: 'GoodsBuyListController', title: '我购买的商品列表', checkToken: true },
  seller_order: { name: 'GoodsSaleListController', title: '我出售的商品列表', checkToken: true },
  seller_publish_goods: { name: 'GoodsPublishListController', title: '我发布的商品列表', checkToken: true },
  seller_price_reduce: { name: 'SellerPriceReductionContainer', title: '我的商品被求降价', checkToken: true },
  buyer_price_reduce: { name: 'BuyerPriceReductionContainer', title: '我求降价的商品', checkToken: true },
  merchant_applylist: { name: 'MerchantApplication', title: '商家认证管理中心', checkToken: true },
  growthrecord: { name: 'GrowthRecord', title: '成长值记录', checkToken: true },
  growth_record: { name: 'GrowthRecord', title: '成长值记录', checkToken: true },
  points_record: { name: 'IntegralRecord', title: '积分记录', checkToken: true },
  winning_record: { name: 'WinningRecords', title: '中奖记录', checkToken: true },
  cdk_exchange: { name: 'CdkExchange', title: '兑换码', checkToken: true },
  quick_pub_setting: { name: 'QuickPublishSet', title: '快速发布设置', checkToken: true },
  role_management: { name: 'ReceiveRoleManger', title: '收货角色管理', checkToken: true },
  my_collect: { name: 'MyCollection', title: '我的收藏', checkToken: true },
  account_recycle_index: { name: 'ChooseRecycleGame', title: '选择回收的游戏', checkToken: true },
} as const satisfies Record<string, NativePage>;

export type PageName = keyof typeof ComponentNameMap;
