import { publishingApi } from '#/core/api/goods/publishing';
import { OrderDealType } from '#/core/api/order/codes';
import type { PublishRouteParams } from '#/core/navigation/params/publish';
import { goodsTypeOf } from '#/core/publish/goodsTypeOf';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import { transportFailure } from '#/core/request/failures';
import { NO_ANSWER, type Outcome } from '#/core/request/outcome';

/** Fails on an empty answer: an edit would otherwise be sent without the goods that it is about. */
async function filled<Data>(asked: Promise<Outcome<Data>>, isSilent?: boolean) {
  const answer = await asked;
  if (!answer.ok || answer.data) return answer;
  return isSilent ? NO_ANSWER : transportFailure();
}

/** What a seller may state and choose in a publish form for these goods. A refusal is not shown. */
export const getPublishShop = (params: PublishRouteParams, options?: CallOptions) =>
  filled(
    call(
      publishingApi.publishShop,
      {
        GameType: params.lastId,
        GoodsType: goodsTypeOf(params),
        DealType: params.dealType,
        IsDbdmj: params.dealType === OrderDealType.Mall,
      },
      { ...options, quiet: true },
    ),
    options?.isSilent,
  );

/** The goods that are edited. */
export const getEditShop = ({ shopNo = '' }: PublishRouteParams, options?: CallOptions) =>
  filled(call(publishingApi.editShop, { GoodsNo: shopNo }, options), options?.isSilent);
