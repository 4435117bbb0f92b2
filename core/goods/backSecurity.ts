import { GoodsSecurityCode } from '#/core/api/goods/codes';

type Guarantee = Record<'name' | 'describe', string>;

const DELAY = '{delay}';
const PAYOUT_IS_DELAYED = `交易成功后，货款将延迟${DELAY}转账到卖家账户。`;

const GUARANTEES = new Map<GoodsSecurityCode, Guarantee>([
  [
    GoodsSecurityCode.Deposit,
    { name: '押金赔付', describe: '卖家已为商品支付押金，卖家原因取消订单，押金赔偿给买家。' },
  ],
  [
    GoodsSecurityCode.SellerInsured,
    { name: '卖家已投保', describe: '卖家已为该商品购买交易安全险，出现损失买家可申请理赔。' },
  ],
  [
    GoodsSecurityCode.Insurable,
    { name: '商品可投保', describe: '此商品支持买家投保，出现损失买家可申请理赔。' },
  ],
  [GoodsSecurityCode.CertifiedMerchant, { name: '商家认证', describe: '卖家已通过本平台商家认证。' }],
  [GoodsSecurityCode.DelayedPayout, { name: '安全保障', describe: PAYOUT_IS_DELAYED }],
  [GoodsSecurityCode.RetrievalCover, { name: '找回包赔', describe: PAYOUT_IS_DELAYED }],
  [
    GoodsSecurityCode.CertifiedScreenshots,
    { name: '截图认证', describe: '客服登录卖家账号截图，截图客观全面，真实可靠。' },
  ],
  [GoodsSecurityCode.Transferable, { name: '支持过户', describe: '该商品支持将账号信息过户给买家。' }],
  [GoodsSecurityCode.InStock, { name: '有货商品', describe: '该商品有现货' }],
  [
    GoodsSecurityCode.PermanentCoverIncluded,
    {
      name: '赠永久包赔',
      describe: '此商品已赠永久包赔服务，若出现账号被找回等问题可直接申请理赔处理，最高可赔偿200%。',
    },
  ],
  [
    GoodsSecurityCode.PermanentCoverOffered,
    {
      name: '可购永久包赔',
      describe: '此商品支持购买永久包赔，投保后商品被找回、封号、回收等，均可申请理赔，最高全额赔偿。',
    },
  ],
  [
    GoodsSecurityCode.MerchantCover,
    { name: '商家包赔', describe: '此商品的卖家已缴纳保证金，承诺商品找回将全额赔付。' },
  ],
]);

/** A guarantee's name or description; empty for a code that has none. */
export function backSecurity(
  code: number,
  field: keyof Guarantee,
  payoutDelay?: string | number | null,
  isMerchant = false,
) {
  if (code === GoodsSecurityCode.MerchantCover && !isMerchant) return '';
  return GUARANTEES.get(code)?.[field].replace(DELAY, () => String(payoutDelay ?? '')) ?? '';
}
