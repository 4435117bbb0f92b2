import type { Page, PageQuery } from '#/core/api/paging';
import { get, service } from '#/core/api/service';

export enum PresentFilter {
  All = '0',
  Processing = '1',
  Succeeded = '2',
  Failed = '3',
}

interface PresentExchange {
  PresentName?: string;
  Img?: string;
  Count?: number;
  /** Points for one piece. */
  Score?: number;
  /** The state in the service's own words, such as "支付成功". */
  DealState?: string | null;
}

export interface PresentExchangeRecord extends PresentExchange {
  Id: string;
  GetDate?: string | null;
}

export interface PresentExchangeDetail extends PresentExchange {
  TotalScore?: number;
  Remark?: string | null;
}

/** The gifts that a user has exchanged points for. */
export const presentsApi = service('gift', {
  list: get<
    PageQuery & { State: PresentFilter },
    (Page<PresentExchangeRecord> & { PageSize?: number }) | null
  >('/Api/PresentReceiverInfo/UserCenter/List'),
  detail: get<{ Id: string }, PresentExchangeDetail | null>(
    '/Api/PresentReceiverInfo/UserCenter/GetReceiverInfoModel',
  ),
});
