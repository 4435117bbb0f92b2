import { GoodsSecurityCode } from '#/core/api/goods/codes';

export interface SecurityTagLabel {
  code: GoodsSecurityCode;
  word: string;
}

/** In the order in which a row shows them. */
const LABELS: readonly SecurityTagLabel[] = [
  { code: GoodsSecurityCode.Deposit, word: '押金赔付' },
  { code: GoodsSecurityCode.PermanentCoverOffered, word: '可购永久包赔' },
  { code: GoodsSecurityCode.RetrievalCover, word: '安全保障' },
  { code: GoodsSecurityCode.DelayedPayout, word: '安全保障' },
  { code: GoodsSecurityCode.CertifiedScreenshots, word: '截图认证' },
  { code: GoodsSecurityCode.Transferable, word: '支持过户' },
  { code: GoodsSecurityCode.SellerInsured, word: '卖家已投保' },
  { code: GoodsSecurityCode.Insurable, word: '商品可投保' },
  { code: GoodsSecurityCode.CertifiedMerchant, word: '商家认证' },
];

/** A row has room for three guarantees. */
export const leadingGuarantees = (codes: readonly GoodsSecurityCode[] | undefined) =>
  codes?.slice(0, 3) ?? [];

/** The labels of the first three codes. `ownWords` holds those that a list words differently. */
export function guaranteeLabels(
  codes: readonly GoodsSecurityCode[] | undefined,
  ownWords: Partial<Record<GoodsSecurityCode, string>> = {},
): SecurityTagLabel[] {
  const leading = leadingGuarantees(codes);
  return LABELS.filter(({ code }) => leading.includes(code)).map(({ code, word }) => ({
    code,
    word: ownWords[code] ?? word,
  }));
}
