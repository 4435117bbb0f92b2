import { GoodsTypeProperty } from '#/core/api/game/goodsTypes';
import { GoodsSecurityCode } from '#/core/api/goods/codes';
import { GoodsSortType } from '#/core/api/goods/goodsQuery';
import { type Filters, isAccountList } from './filters';

/** One tap sets a guarantee or a sort order, and the next removes it. */
export type QuickChip = { label: string } & (
  | { categaty: 'Security'; id: GoodsSecurityCode }
  | { categaty: 'SortType'; id: GoodsSortType }
);

const QUICK_CHIPS = {
  quality: { label: '优质商品', categaty: 'Security', id: GoodsSecurityCode.CertifiedMerchant },
  ratio: { label: '比例最佳', categaty: 'SortType', id: GoodsSortType.UnitPriceAscending },
  insurance: { label: '赠永久包赔', categaty: 'Security', id: GoodsSecurityCode.PermanentCoverIncluded },
  delivery: { label: '发货最快', categaty: 'SortType', id: GoodsSortType.FastestDelivery },
} satisfies Record<string, QuickChip>;

export const quickChipsOf = (filters: Filters, sortsByDelivery: boolean): QuickChip[] => [
  ...(isAccountList(filters) ? [QUICK_CHIPS.quality] : []),
  ...(filters.selectGoodType?.Property === GoodsTypeProperty.Coins ? [QUICK_CHIPS.ratio] : []),
  QUICK_CHIPS.insurance,
  ...(sortsByDelivery ? [QUICK_CHIPS.delivery] : []),
];

export const isLit = (filters: Filters, chip: QuickChip) =>
  chip.categaty === 'Security' ? filters.securityList.includes(chip.id) : filters.sortType === chip.id;

export function toggleQuickChip(filters: Filters, chip: QuickChip): Filters {
  const wasLit = isLit(filters, chip);
  if (chip.categaty === 'SortType') return { ...filters, sortType: wasLit ? GoodsSortType.Overall : chip.id };
  const others = filters.securityList.filter((code) => code !== chip.id);
  return { ...filters, securityList: wasLit ? others : [...others, chip.id] };
}
