import { type ChangeInfo, type ShopDetail, ShopState } from '#/core/api/goods/shopDetail';
import { whyChanged } from '#/core/goods/offerCheck';
import { isFilled } from '#/core/validation/emptiness';

export const hasNewerVersion = ({ ShopNumber }: ChangeInfo) =>
  isFilled(ShopNumber) && String(ShopNumber) !== '0';

const WITHDRAWN = [ShopState.OffShelf, ShopState.Expired];

type Stocked = Pick<ShopDetail, 'Count' | 'ChangeInfo' | 'ShopState'>;

/** Their last piece is ordered. Goods that the seller has edited or withdrawn too would not come back with that order's end. */
export const isSoldOut = ({ Count, ChangeInfo, ShopState: state }: Stocked) =>
  Number(Count) === 0 &&
  Boolean(ChangeInfo?.IsChange && !hasNewerVersion(ChangeInfo)) &&
  !(state && WITHDRAWN.includes(state));

/** Why nobody can order these goods any more, not even in place of an order that holds them. */
export function whyGone(goods: Stocked) {
  const reason = isSoldOut(goods) ? undefined : whyChanged(goods.ChangeInfo);
  return reason === '' ? '商品已下架' : reason;
}
