import { useLoad } from '#/core/hooks/useLoad';
import type { PublishRouteParams } from '#/core/navigation/params/publish';
import { getPromptInfo } from '#/core/queries/texts';
import { goodsTypeOf } from './goodsTypeOf';

/** What a seller reads before publishing. */
const PUBLISH_PROMPT = 5;

/** The advice at the head of a publish form as HTML; "" while there is none. */
export function usePublishPrompt(params: PublishRouteParams) {
  const { lastId, dealType: tradeType } = params;
  const query = { lastId, goodsType: goodsTypeOf(params), tradeType, infoType: PUBLISH_PROMPT };
  const prompt = useLoad((options) => getPromptInfo(query, options));
  return prompt.data?.Prompt ?? '';
}
