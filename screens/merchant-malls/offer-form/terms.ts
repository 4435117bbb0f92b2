import { OfferStatus } from '#/core/api/goods/merchantOffers';
import { saveNumber } from '#/core/money/format';
import { checkDecimalInput } from '#/core/money/input';
import { inverseOf } from '#/core/money/offerRates';

type Quantity = 'stock' | 'least' | 'most';

/** What a merchant enters about an offer. The price is in units per yuan, and the quantities count units. */
export interface OfferTerms extends Record<Quantity | 'price', string> {
  status: OfferStatus | undefined;
}

export const NEW_TERMS: OfferTerms = {
  stock: '',
  price: '',
  least: '',
  most: '',
  status: OfferStatus.OnShelf,
};

interface QuantityRow {
  name: Quantity;
  title: string;
  placeholder: string;
  isUnlimited?: boolean;
}

export interface TermRules {
  /** The first row stands above the price, the others below. */
  quantities: [QuantityRow, ...QuantityRow[]];
  quantityKeyboard: 'number-pad' | 'phone-pad';
  /** A lower price is raised to this one. */
  lowestPrice: string;
  /** Whether the highest price already applies while typing. */
  limitsTypedPrice: boolean;
  statusTitle: string;
  /** The label for an offer that is on the shelf. */
  onShelf: string;
}

const MOST = 9_999_999;

const STOCK = { name: 'stock', title: '库存', placeholder: '请输入商品库存数量' } as const;
const LEAST = { name: 'least', title: '最小收货量', placeholder: '请输入单次最小收货数量' } as const;
const MOST_AT_ONCE = { name: 'most', title: '最大收货量', placeholder: '请输入单次最大收货数量' } as const;

const RECEIVING = { limitsTypedPrice: false, statusTitle: '收货状态', onShelf: '正在收货' } as const;
const RECEIVED = { ...STOCK, title: '收货数量' };
const SELLING = {
  quantities: [STOCK],
  quantityKeyboard: 'phone-pad',
  statusTitle: '状态',
  onShelf: '正在出售',
} satisfies Partial<TermRules>;

/** The rules of each form, by its screen. */
export const TERM_RULES = {
  AddReceiveGoods: {
    ...RECEIVING,
    quantities: [RECEIVED, LEAST, MOST_AT_ONCE],
    quantityKeyboard: 'number-pad',
    lowestPrice: '0.0001',
  },
  EditReceiveGoods: {
    ...RECEIVING,
    quantities: [RECEIVED, LEAST, { ...MOST_AT_ONCE, isUnlimited: true }],
    quantityKeyboard: 'phone-pad',
    lowestPrice: '0.01',
  },
  EditGoods: { ...SELLING, lowestPrice: '0.0001', limitsTypedPrice: true },
  AddMemberShppingGoods: { ...SELLING, lowestPrice: '0.0001', limitsTypedPrice: true },
  AddCouponGoods: { ...SELLING, lowestPrice: '0.01', limitsTypedPrice: false },
} satisfies Record<string, TermRules>;

const atMost = (text: string) => (Number(text) > MOST ? String(MOST) : text);

/** Cleans what is typed as a quantity: a whole number, of one unit at least. */
export function cleanQuantity(typed: string, isUnlimited = false) {
  const whole = checkDecimalInput(typed, 0).replace(/^0+(?=\d)/, '');
  if (whole === '0') return '1';
  return isUnlimited ? whole : atMost(whole);
}

export function cleanPrice(typed: string, { limitsTypedPrice }: TermRules) {
  const price = checkDecimalInput(typed, 4);
  return limitsTypedPrice ? atMost(price) : price;
}

/**
 * The price to send, in units per yuan. The offer's former price stays as it is. A missing price becomes "", so that
 * the form asks for it. `lowestPrice` would be wrong there: it makes each unit as dear as possible.
 */
export function settledPrice(price: string, loaded: string | undefined, { lowestPrice }: TermRules) {
  if (!(Number(price) > 0)) return '';
  if (price === loaded) return price;
  return Number(price) < Number(lowestPrice) ? lowestPrice : atMost(price);
}

export const yuanPerUnit = (price: string) => saveNumber(inverseOf(Number(price)), 4);

export const PRICE_PLACEHOLDER = '请输入商品出售单价';

/** The prompt for the first term that the form still lacks, from top to bottom. */
export function missingTerm(terms: OfferTerms, { quantities, statusTitle }: TermRules) {
  const [stock, ...bounds] = quantities;
  const asked = [stock, { name: 'price', placeholder: PRICE_PLACEHOLDER } as const, ...bounds];
  const empty = asked.find(({ name }) => terms[name] === '');
  return empty?.placeholder ?? (terms.status === undefined ? `请选择${statusTitle}` : undefined);
}
