import { get, service } from '#/core/api/service';

/** A question about fraud that a seller answers before publishing. */
export interface SellerPreventionQuestion {
  /** The question. */
  ForeignKey?: string;
  /** The options, one on each line. */
  Remark?: string;
  /** The right option, counted from 1. */
  Value?: number | string;
}

export const preventionTipsApi = service('goods', {
  question: get<undefined, SellerPreventionQuestion | null>('/Api/SellerPreventionTips/GetQuestion'),
});
