import { type ChangeInfo, type ShopDetail, ShopState } from '#/core/api/goods/shopDetail';
import { whyChanged } from '#/core/goods/offerCheck';
import { isFilled } from '#/core/validation/emptiness';

export const hasNewerVersion = ({ ShopNumber }: ChangeInfo) =>
  isFilled(ShopNumber) && String(ShopNumber) !== '0';

const WITHDRAWN = [ShopState.OffShelf, ShopState.Expired];

type Stocked = Pick<ShopDetail, 'Count' | 'ChangeInfo' | 'ShopState'>;

/**
 * Whether the last piece has been ordered. It may return if that order is cancelled. False for goods that the seller
 * has also edited or withdrawn, since they would not return.
 */
export const isSoldOut = ({ Count, ChangeInfo, ShopState: state }: Stocked) =>
  Number(Count) === 0 &&
  Boolean(ChangeInfo?.IsChange && !hasNewerVersion(ChangeInfo)) &&
  !(state && WITHDRAWN.includes(state));

/** Why these goods can't be ordered any more. Undefined if they can, or could if an unpaid order were cancelled. */
export function whyGone(goods: Stocked) {
  const reason = isSoldOut(goods) ? undefined : whyChanged(goods.ChangeInfo);
  return reason === '' ? '商品已下架' : reason;
}
