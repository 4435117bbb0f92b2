import type { FormValue } from '#/core/api/form/generalForm';
import type { GoodsFormValue } from '#/core/api/order/gameAccount';

/** Forms use both spellings of "game account". */
export const isAccountField = ({ FldName }: { FldName?: string }) =>
  FldName === '游戏帐号' || FldName === '游戏账号';

const toPair = ({ FldId = '', FVValue }: GoodsFormValue = {}): FormValue => ({
  FldId,
  FldValue: FVValue ?? '',
});

/** If a field has several values, the last one counts. A form takes the first one, hence the `reverse`. */
export const readStoredValues = (stored: readonly GoodsFormValue[]) => ({
  account: toPair(stored.findLast(isAccountField)),
  saved: stored.map(toPair).reverse(),
});
