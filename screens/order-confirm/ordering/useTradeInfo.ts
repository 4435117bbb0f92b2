import { promptsApi } from '#/core/api/cms/prompts';
import { useLoad } from '#/core/hooks/useLoad';
import { findGames } from '#/core/queries/gameInfo';
import { call } from '#/core/request/call';
import { useOrderContact } from '#/screens/order-confirm/form/useOrderContact';
import { gameFactsOf } from '#/screens/order-confirm/ordering/gameFacts';

interface TradeInfoOptions {
  /** Nothing is asked until it is there. The game is asked with the child type, when one is given. */
  listing: { LastId: string; GoodsType: string; GoodsTypeCate?: string | null } | undefined;
  /** No prompt is asked without it. Its `lastId` is the game's id, unless `byRoute`. */
  prompt: { tradeType: number; infoType: number; byRoute?: boolean } | undefined;
  /** The prompt and the contact form do not wait for the game, and that form is asked for the listing's route. */
  withoutGame?: boolean;
}

/** What follows from the goods or the offer: its game, then the trade prompt and the contact phone. */
export function useTradeInfo({ listing, prompt, withoutGame }: TradeInfoOptions) {
  const LastId = listing?.LastId ?? '';
  const goodsTypeId = listing?.GoodsType ?? '';
  const search = { LastId, GoodsTypeId: listing?.GoodsTypeCate || goodsTypeId };
  const gameInfo = useLoad((options) => findGames([search], { ...options, IsRedis: false }), {
    key: search,
    enabled: listing !== undefined,
  });
  const game = gameFactsOf(gameInfo.data?.[0]?.GameInfo);
  const isKnown = Boolean(withoutGame ? listing : game);

  const query = {
    lastId: prompt?.byRoute ? LastId : (game?.id ?? ''),
    goodsType: goodsTypeId,
    tradeType: prompt?.tradeType ?? 0,
    infoType: prompt?.infoType ?? 0,
  };
  const tipInfo = useLoad((options) => call(promptsApi.get, query, options), {
    key: query,
    enabled: isKnown && Boolean(prompt && query.lastId && query.goodsType),
  });
  const contact = useOrderContact(isKnown, withoutGame ? LastId : undefined);

  return {
    game,
    prompt: tipInfo.data?.Prompt,
    contact,
    /** What the route picker and the server list of a form are about. */
    formGoods: { gameId: game?.id, lastId: LastId, goodsTypeId },
    /** What an order depends on. */
    loads: withoutGame ? [contact.load] : [gameInfo, contact.load],
  };
}
