import { promptsApi } from '#/core/api/cms/prompts';
import { useLoad } from '#/core/hooks/useLoad';
import { findGames } from '#/core/queries/gameInfo';
import { call } from '#/core/request/call';
import { useOrderContact } from '#/screens/order-confirm/form/useOrderContact';
import { gameFactsOf } from '#/screens/order-confirm/ordering/gameFacts';

interface TradeInfoOptions {
  /** Nothing loads until this is set. The game is looked up by the child goods type, if there is one. */
  listing: { LastId: string; GoodsType: string; GoodsTypeCate?: string | null } | undefined;
  /** Without it no prompt is loaded. The prompt is requested by the game's id, or `byRoute` by the route's. */
  prompt: { tradeType: number; infoType: number; byRoute?: boolean } | undefined;
  /** Loads the prompt and the contact form without the game. Requests the contact form by the listing's `LastId`. */
  withoutGame?: boolean;
}

/** Loads what depends on the goods or the offer: the game, then the trade prompt and the contact phone. */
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
    /** Tells a form's route picker and server list which goods are ordered. */
    formGoods: { gameId: game?.id, lastId: LastId, goodsTypeId },
    /** What must have loaded before an order is sent. */
    loads: withoutGame ? [contact.load] : [gameInfo, contact.load],
  };
}
