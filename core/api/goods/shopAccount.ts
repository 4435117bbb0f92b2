import { get, service } from '#/core/api/service';

export interface AccountQuery {
  AccountNo: string;
  GameId: string;
  IsEdit: boolean;
  /** The number of the goods that are edited, or "". */
  OldShopNumber: string;
}

export interface AccountCheck {
  /** False for an account that may not be sold. The message says why, though the answer is a success. */
  IsAccountCheck?: boolean;
  /** Other goods already have this account. */
  IsExistsSuccess?: boolean;
}

/** The game accounts in published goods. */
export const shopAccountApi = service('goods', {
  same: get<AccountQuery, AccountCheck>('/Api/Goods/ShopAccount/SameAccount'),
  /** Only for the seller of the goods. */
  password: get<{ shopNum: string }, { Password?: string } | null>(
    '/Api/GoodsMaintain/UserCenter/GetShopAccountPwd',
  ),
});
