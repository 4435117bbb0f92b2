// The drawer's options, and the filter that it returns.
import { isAccountProperty } from '#/core/api/game/goodsTypes';
import { GoodsSecurityCode as Code, GoodsDealType } from '#/core/api/goods/codes';
import type { ShopAttribute } from '#/core/api/goods/shopAttributes';
import type { AttributeMap } from '#/screens/buy/query/attributes';

/** Codes are texts here, and an empty text sets no condition. */
export interface AdvancedFilter {
  /**
   * One code, since only one deal type can be in force.
   */
  dealId: string;
  /** The guarantees. */
  ids: string[];
  /**
   * Marked values by attribute group. `isFiltering` counts the keys, so a group without marks must
   * have no entry in a confirmed filter.
   */
  prosList: AttributeMap;
  maxPrice: string;
  minPrice: string;
}

export const NO_ADVANCED_FILTER: AdvancedFilter = {
  dealId: '',
  ids: [],
  prosList: {},
  maxPrice: '',
  minPrice: '',
};

/**
 * Prices are compared as texts: '0' counts as a condition, and '' does not.
 */
export const isFiltering = ({ dealId, ids, prosList, maxPrice, minPrice }: AdvancedFilter) =>
  Boolean(dealId || maxPrice || minPrice) || ids.length > 0 || Object.keys(prosList).length > 0;

export interface FilterOption {
  Id: string;
  Name: string;
}

/**
 * Turns numeric codes into texts, because marks are compared with `includes`, for which 5 and '5'
 * differ.
 */
const option = (code: string | number, Name: string): FilterOption => ({ Id: String(code), Name });

export const DEAL_TYPES = [
  option(GoodsDealType.ServiceDelivery, '客服代发'),
  option(GoodsDealType.SellerDelivery, '卖家发货'),
];

/**
 * `guaranteesFor` never returns this one, so whoever offers it has to add it.
 */
export const AUTO_SEND = option(Code.AutoSend, '自动发货');

/** `property` is missing for goods of every type. */
export function guaranteesFor(property: string | undefined, offersInStock: boolean) {
  // Goods of every type include accounts, so a missing property brings the two account guarantees
  // as well.
  const hasAccounts = property === undefined || isAccountProperty(property);
  return [
    option(Code.DelayedPayout, '安全保障'),
    option(Code.Deposit, '押金赔付'),
    ...(hasAccounts
      ? [option(Code.CertifiedScreenshots, '截图认证'), option(Code.Transferable, '支持过户')]
      : []),
    option(Code.CertifiedMerchant, '商家认证'),
    option(Code.SellerInsured, '卖家已投保'),
    option(Code.Insurable, '商品可投保'),
    ...(offersInStock ? [option(Code.InStock, '有货商品')] : []),
    option(Code.PermanentCoverIncluded, '永久包赔'),
  ];
}

/**
 * A group without a value list gives no options instead of failing.
 */
export const valuesOf = (group: ShopAttribute) =>
  (group.AttributeTypeValueList ?? []).map((value) =>
    option(value.AttributeTypeValueIdentify, value.AttributeTypeValueName),
  );

/**
 * Walks the options and not the marks, which sets the order and drops unknown marks. Options 5, 11
 * with marks 11, 5, 7 give 5, 11. Missing marks count as none.
 */
const markedAmong = (options: FilterOption[], marks: string[] = []) =>
  options.map(({ Id }) => Id).filter((id) => marks.includes(id));

/** Keeps only choices that the buyer could see, in the order in which they are offered. */
export function fliterConfirm(
  draft: AdvancedFilter,
  guarantees: FilterOption[],
  groups: ShopAttribute[],
): AdvancedFilter {
  // Returning an empty array leaves a group without marks out altogether. An empty entry would
  // make `isFiltering` report a filter where there is none.
  const attributes = groups.flatMap((group) => {
    const marks = markedAmong(valuesOf(group), draft.prosList[group.AttributeTypeIdentify]);
    return marks.length > 0 ? [[group.AttributeTypeIdentify, marks] as const] : [];
  });
  // Deal type and prices pass unchanged. A guarantee that was marked earlier but is not offered
  // for the present goods type is dropped here.
  return { ...draft, ids: markedAmong(guarantees, draft.ids), prosList: Object.fromEntries(attributes) };
}
