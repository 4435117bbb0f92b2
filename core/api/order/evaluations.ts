import { get, postJson, service } from '#/core/api/service';

export interface OrderEvaluation {
  /** Sent back as it came. */
  Type?: string | number;
  IsComment?: boolean;
  /** 0 while none has been given. */
  StarsCount?: number;
  Avatar?: string;
  NickName?: string;
  /** With or without a "%". */
  FavorablePerc?: string | number | null;
  Remark?: string | null;
}

export interface EvaluationInput {
  OrderId: string;
  StarsCount: number;
  Remark: string;
  Type: string | number;
}

/** Both lists hold the customer-service agent first, then the trade partner. */
export const evaluationsApi = service('order', {
  list: get<{ OrderId: string }, OrderEvaluation[] | null>('/Api/Order/UserCenter/GetEvaluateDetail'),
  submit: postJson<EvaluationInput[]>('/Api/Order/UserCenter/EvaluateOrder'),
});
