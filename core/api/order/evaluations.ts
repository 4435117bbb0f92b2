import { changeOrder, get, service } from '#/core/api/service';

export interface OrderEvaluation {
  /** Sent back unchanged with the rating. */
  Type?: string | number;
  IsComment?: boolean;
  /** 0 if no stars have been given. */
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
  submit: changeOrder.postJson<EvaluationInput[]>('/Api/Order/UserCenter/EvaluateOrder'),
});
