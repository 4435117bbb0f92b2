import type { FormValue } from '#/core/api/form/generalForm';
import type { GoodsFormValue } from '#/core/api/order/gameAccount';

/** Forms spell it in both ways. */
export const isAccountField = ({ FldName }: { FldName?: string }) =>
  FldName === '游戏帐号' || FldName === '游戏账号';

const toPair = ({ FldId = '', FVValue }: GoodsFormValue = {}): FormValue => ({
  FldId,
  FldValue: FVValue ?? '',
});

/** Of several values of one field the last counts. A form takes the first that it finds. */
export const readStoredValues = (stored: readonly GoodsFormValue[]) => ({
  account: toPair(stored.findLast(isAccountField)),
  saved: stored.map(toPair).reverse(),
});
