import { type ChangeInfo, type ShopDetail, ShopState } from '#/core/api/goods/shopDetail';
import { isFilled } from '#/core/validation/emptiness';

export const hasNewerVersion = ({ ShopNumber }: ChangeInfo) =>
  isFilled(ShopNumber) && String(ShopNumber) !== '0';

const WITHDRAWN = [ShopState.OffShelf, ShopState.Expired];

/** Their last piece is ordered. Goods that the seller has edited or withdrawn too would not come back with that order's end. */
export const isSoldOut = ({ Count, ChangeInfo, ShopState: state }: ShopDetail) =>
  Number(Count) === 0 &&
  Boolean(ChangeInfo?.IsChange && !hasNewerVersion(ChangeInfo)) &&
  !(state && WITHDRAWN.includes(state));
