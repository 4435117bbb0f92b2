import Big from 'big.js';
import { MallBuyType } from '#/core/api/order/offerOrders';
import { accAdd } from '#/core/money/arithmetic';
import { type Amount, decimalOrZero } from '#/core/money/decimal';
import { saveNumber } from '#/core/money/format';
import { withPoint } from '#/core/money/input';
import { amountOfUnits } from '#/core/money/mallAmount';
import { type OfferPrice, statesUnitsPerYuan } from '#/core/money/offerRates';

const { ByAmount, ByCount } = MallBuyType;
const DECIMALS = { [ByCount]: 4, [ByAmount]: 2 };

/** An offer's price, and its limits on the quantity. */
export interface Terms extends OfferPrice {
  MinNum: number;
  Inventory: number;
  /** The quantity must be a multiple of this; 0 sets no step. */
  minJsNum: number;
}

export interface Quantity {
  BuyType: MallBuyType;
  /** Typed when buying by count; otherwise what the last settled amount buys. */
  units: string;
  /** Typed when buying by amount. */
  amount: string;
  /** The last settled amount. */
  referenceAmount: number;
  /** Set if the typed value is beyond a limit: what the quantity at that limit costs. */
  limitAmount?: string;
  /** The limits and the step are still to be applied. */
  isEdited: boolean;
}

const numberOf = (value: Amount) => decimalOrZero(value).toNumber();

export function amountOf(units: Amount, price: OfferPrice) {
  if (statesUnitsPerYuan(price)) return amountOfUnits(units, price.SingleUnitPrice);
  return decimalOrZero(units).times(decimalOrZero(price.UnitPrice)).round(2, Big.roundUp).toNumber();
}

function unitsOf(amount: Amount, price: OfferPrice) {
  if (statesUnitsPerYuan(price))
    return decimalOrZero(amount).times(decimalOrZero(price.SingleUnitPrice)).round().toNumber();
  const yuanPerUnit = decimalOrZero(price.UnitPrice);
  return yuanPerUnit.eq(0) ? 0 : decimalOrZero(amount).div(yuanPerUnit).round().toNumber();
}

function limitCrossedBy(units: number, { MinNum, Inventory }: Terms) {
  if (units < MinNum) return MinNum;
  return units > Inventory ? Inventory : undefined;
}

/** The next multiple of the step within the limits, or `undefined` if the quantity is already a multiple. */
function stepped(units: number, { minJsNum, MinNum, Inventory }: Terms) {
  const excess = minJsNum > 0 ? decimalOrZero(units).mod(minJsNum) : undefined;
  if (!excess || excess.eq(0)) return undefined;
  const below = decimalOrZero(units).minus(excess);
  const above = below.plus(minJsNum);
  return above.gt(Inventory) ? Math.max(below.toNumber(), MinNum) : above.toNumber();
}

/** The least quantity that can be bought, by count or by amount. */
export function leastQuantity(BuyType: MallBuyType, terms: Terms): Quantity {
  const amount = amountOf(terms.MinNum, terms);
  return {
    BuyType,
    units: String(terms.MinNum),
    amount: String(amount),
    referenceAmount: amount,
    isEdited: false,
  };
}

function cleaned(text: string, decimals: number) {
  const [whole = '', ...fraction] = withPoint(text)
    .replace(/[^\d.]/g, '')
    .split('.');
  if (fraction.length === 0) return whole.replace(/^0+(?=\d)/, '');
  return `${whole}.${fraction.join('').slice(0, decimals)}`;
}

/** Applies each change of the input's text. */
export function calcNum2(quantity: Quantity, text: string, terms: Terms): Quantity {
  const typed = cleaned(text, DECIMALS[quantity.BuyType]);
  const isByCount = quantity.BuyType === ByCount;
  const limit = limitCrossedBy(isByCount ? numberOf(typed) : unitsOf(typed, terms), terms);
  return {
    ...quantity,
    ...(isByCount ? { units: typed } : { amount: typed }),
    limitAmount: limit === undefined ? undefined : saveNumber(amountOf(limit, terms), 2),
    isEdited: numberOf(typed) !== (isByCount ? terms.MinNum : quantity.referenceAmount),
  };
}

/**
 * Ends the input: brings an edited quantity within the limits and onto the step. Does so only once. The rounded amount
 * may buy one unit more, and each repeat would add a step.
 */
export function setEndInput(quantity: Quantity, terms: Terms): { settled: Quantity; wasOffStep: boolean } {
  const ended = { ...quantity, limitAmount: undefined, isEdited: false };
  if (!quantity.isEdited) return { settled: ended, wasOffStep: false };

  if (quantity.BuyType === ByCount) {
    const typed = numberOf(quantity.units);
    const limit = limitCrossedBy(typed, terms);
    const onStep = limit === undefined ? stepped(typed, terms) : undefined;
    const units = String(limit ?? onStep ?? quantity.units);
    return { settled: { ...ended, units }, wasOffStep: onStep !== undefined };
  }

  const typed = unitsOf(quantity.amount, terms);
  const limited = limitCrossedBy(typed, terms) ?? typed;
  const onStep = stepped(limited, terms);
  const units = onStep ?? limited;
  const referenceAmount = amountOf(units, terms);
  const amount = onStep === undefined ? saveNumber(referenceAmount, 2) : String(referenceAmount);
  return {
    settled: { ...ended, units: String(units), amount, referenceAmount },
    wasOffStep: onStep !== undefined,
  };
}

const isSamePrice = (one: OfferPrice, other: OfferPrice) =>
  one.SingleUnitPrice === other.SingleUnitPrice && one.UnitPrice === other.UnitPrice;

/**
 * Adapts a quantity entered under the `former` terms to the offer's new terms. Keeps what the buyer typed, an amount or
 * a count, as far as the offer still allows it.
 */
export function adaptQuantity(quantity: Quantity, former: Terms, now: Terms): Quantity {
  const isAllowed =
    (former.MinNum === now.MinNum && former.Inventory === now.Inventory) ||
    limitCrossedBy(numberOf(quantity.units), now) === undefined;
  if (quantity.isEdited || (isSamePrice(former, now) && isAllowed)) return quantity;
  return setEndInput({ ...quantity, isEdited: true }, now).settled;
}

/** What the goods cost, before insurance. */
export const orderAmountOf = ({ BuyType, units, amount, limitAmount }: Quantity, terms: Terms) =>
  numberOf(limitAmount ?? (BuyType === ByCount ? amountOf(units, terms) : amount));

export const confirmTotalOf = (quantity: Quantity, terms: Terms, premium: number) =>
  quantity.limitAmount ?? saveNumber(accAdd(orderAmountOf(quantity, terms), premium), 2);

/** The order's `Count`: units, or yuan when buying by amount. */
export const countOf = ({ BuyType, units }: Quantity, terms: Terms) =>
  BuyType === ByCount ? numberOf(units) : amountOf(units, terms);
