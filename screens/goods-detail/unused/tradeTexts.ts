import { GoodsDealType } from '#/core/api/goods/codes';
import type { TradeStep } from '#/screens/goods-detail/parts/TradeSteps';

const PAYOUT = '平台将货款转账给卖家，别忘了给客服和卖家好评哦。';

const OPENING: TradeStep[] = [
  { name: '选择商品', describe: '选择心仪的商品，填写收货信息。' },
  { name: '支付订单', describe: '在规定时间内完成付款。' },
];

const BY_SERVICE: TradeStep[] = [
  { name: '等待收货', describe: '等待客服上号进行交易。' },
  { name: '客服上号发货完成', describe: '客服根据流程、将订单商品发货，完成交易。' },
  { name: '交易成功', describe: PAYOUT },
];

const BY_SELLER: TradeStep[] = [
  { name: '等待收货', describe: '等待卖家上号进行交易。' },
  { name: '配合交易收货完成 ', describe: '根据流程互相配合完成交易。 ' },
  { name: '交易成功', describe: '资金过安全保障时间之后，平台将货款转账给卖家，别忘了给客服和卖家好评哦。' },
];

const BY_EITHER: TradeStep[] = [
  { name: '等待收货', describe: '等待客服（寄售、账号）或卖家（担保）发货。' },
  { name: '确认收货', describe: '发货后买家查看收货结果，有问题及时联系客服。' },
  { name: '交易成功', describe: PAYOUT },
];

const DELIVERIES: Partial<Record<GoodsDealType, TradeStep[]>> = {
  [GoodsDealType.ServiceDelivery]: BY_SERVICE,
  [GoodsDealType.Account]: BY_SERVICE,
  [GoodsDealType.SellerDelivery]: BY_SELLER,
};

export const tradeStepsOf = (dealType: GoodsDealType) => [...OPENING, ...(DELIVERIES[dealType] ?? BY_EITHER)];

export const DISCLAIMERS = [
  '所展示的商品供求信息由买卖双方自行提供，其真实性、准确性和合法性由信息发布人负责。',
  '账号真实情况以客服截图为准。',
  '国家法律规定，未成年人不能参与虚拟物品交易。',
  '本平台提供的数字化商品根据商品性质不支持七天无理由退换货服务。',
];

export const FRAUD_SIGNS = [
  '向您索要游戏账号和密码，或本平台账号密码。',
  '向您索要绑定手机号、验证码。',
  '向买卖家索要【保证金】【手续费】【诚信金】等，要求支付宝、微信转账等各种名目金钱的。',
  '发送假冒链接（钓鱼链接）给买卖家，在您输入账号密码后盗取您的游戏、支付宝、银行卡等账号密码。',
  '自称是本平台客服，并添加您的QQ，但在官网验证不符的一定是骗子。 ',
  ' 以刷单等名义要求你扫描二维码一定是骗子。',
];
