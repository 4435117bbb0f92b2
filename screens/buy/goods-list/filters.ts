// The filters of the goods list besides route and keyword, and the effect of each choice.
import { type GameGoodsType, GoodsTypeProperty, isAccountProperty } from '#/core/api/game/goodsTypes';
import { type GoodsDealType, GoodsSecurityCode } from '#/core/api/goods/codes';
import { GoodsSortType } from '#/core/api/goods/goodsQuery';
import { GUARANTEES_IDENTIFY, type ShopAttribute } from '#/core/api/goods/shopAttributes';
import type { ShopAttributeFilter } from '#/core/goods/attributeFilter';
import { type AttributeMap, SHEET_RANGES, storedTextsOf, toEntry } from '#/screens/buy/query/attributes';
import { COMMON_SORTS } from '#/screens/buy/query/sorts';
import { OPEN_PRICE, type Price } from './price';

export interface Filters {
  /** Missing until the screen has opened, and for a game without goods types. */
  selectGoodType?: GameGoodsType;
  chlidGoodsType?: GameGoodsType;
  price: Price;
  sortType: GoodsSortType;
  securityList: GoodsSecurityCode[];
  dealType: GoodsDealType | '';
  shopAttributeIdentifyList?: AttributeMap;
}

/** A change of goods type clears every other filter. */
export const filtersFor = (selectGoodType: GameGoodsType | undefined): Filters => ({
  selectGoodType,
  price: OPEN_PRICE,
  sortType:
    selectGoodType?.Property === GoodsTypeProperty.Coins
      ? GoodsSortType.UnitPriceAscending
      : GoodsSortType.Overall,
  securityList: [],
  dealType: '',
});

/** Sets the child type. A new one clears the attributes: it has others, so the buyer could not see the old choices. */
export const withChildType = (filters: Filters, chlidGoodsType: GameGoodsType): Filters =>
  chlidGoodsType.Id === filters.chlidGoodsType?.Id
    ? filters
    : { ...filters, chlidGoodsType, shopAttributeIdentifyList: undefined };

export const goodsTypeIdOf = ({ chlidGoodsType, selectGoodType }: Filters) =>
  chlidGoodsType?.Id ?? selectGoodType?.Id;

export const isAccountList = (filters: Filters) => isAccountProperty(filters.selectGoodType?.Property);

const BY_DISCOUNT = [GoodsSortType.DiscountAscending, GoodsSortType.DiscountDescending];
const FURTHER_SORTS: Record<string, GoodsSortType[]> = {
  [GoodsTypeProperty.Coins]: [GoodsSortType.UnitPriceAscending, GoodsSortType.UnitPriceDescending],
  [GoodsTypeProperty.MobileTopUp]: BY_DISCOUNT,
  [GoodsTypeProperty.FirstCharge]: BY_DISCOUNT,
  [GoodsTypeProperty.AgentTopUp]: BY_DISCOUNT,
};

export const sortListOf = (type: GameGoodsType | undefined) => [
  ...COMMON_SORTS,
  ...(FURTHER_SORTS[type?.Property ?? ''] ?? []),
];

/**
 * Applies the choice in one attribute's panel. If nothing is chosen, the map keeps the attribute with an empty list.
 */
export const withAttribute = (filters: Filters, entry: ShopAttributeFilter): Filters => ({
  ...filters,
  shopAttributeIdentifyList: {
    ...filters.shopAttributeIdentifyList,
    [entry.AttributeTypeIdentify]: storedTextsOf(entry),
  },
});

export const isGuarantees = (attribute: ShopAttribute) =>
  attribute.AttributeTypeIdentify === GUARANTEES_IDENTIFY;

const ACCOUNT_GUARANTEES = [
  {
    AttributeTypeValueIdentify: GoodsSecurityCode.PermanentCoverIncluded,
    AttributeTypeValueName: '赠永久包赔',
  },
  { AttributeTypeValueIdentify: GoodsSecurityCode.MerchantCover, AttributeTypeValueName: '商家包赔' },
  { AttributeTypeValueIdentify: GoodsSecurityCode.Transferable, AttributeTypeValueName: '支持过户' },
];

/** What the sheet of an account type edits: its attributes, then the guarantees as one more attribute. */
export function sheetEntriesOf(attributes: ShopAttribute[], filters: Filters) {
  const guarantees: ShopAttribute = {
    AttributeTypeIdentify: GUARANTEES_IDENTIFY,
    AttributeTypeName: '服务保障',
    AttributeTypeValueList: ACCOUNT_GUARANTEES,
  };
  const map = {
    ...filters.shopAttributeIdentifyList,
    [GUARANTEES_IDENTIFY]: filters.securityList.map(String),
  };
  return [...attributes, guarantees].map((attribute) => toEntry(attribute, map, SHEET_RANGES));
}

/**
 * Applies the sheet's choice. It replaces all guarantees and attributes, even attributes that the sheet does not offer.
 * If the sheet could show only the guarantees, the attributes stay.
 */
export function withSheetAnswer(
  filters: Filters,
  list: ShopAttributeFilter[],
  lacksAttributes = false,
): Filters {
  const chosen = list
    .filter((entry) => !isGuarantees(entry))
    .map((entry) => [entry.AttributeTypeIdentify, storedTextsOf(entry)] as const)
    .filter(([, texts]) => texts.length > 0);
  return {
    ...filters,
    securityList: list.filter(isGuarantees).flatMap(storedTextsOf).map(Number),
    shopAttributeIdentifyList: lacksAttributes
      ? filters.shopAttributeIdentifyList
      : Object.fromEntries(chosen),
  };
}

/** Whether something that "筛选" edits is in force. */
export function filterNoZHisValue(filters: Filters) {
  const { securityList, dealType, shopAttributeIdentifyList = {} } = filters;
  if (!isAccountList(filters)) return securityList.length > 0 || dealType !== '';
  return (
    Object.keys(shopAttributeIdentifyList).length > 0 ||
    ACCOUNT_GUARANTEES.some((guarantee) => securityList.includes(guarantee.AttributeTypeValueIdentify))
  );
}
