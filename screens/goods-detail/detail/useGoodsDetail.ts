import { useEffect, useState } from 'react';
import { promptsApi } from '#/core/api/cms/prompts';
import { gamesApi } from '#/core/api/game/games';
import { GoodsSecurityCode, isTopUpDeal } from '#/core/api/goods/codes';
import { collectionApi } from '#/core/api/goods/collection';
import { preSalesChatApi } from '#/core/api/goods/preSalesChat';
import { sellerShopApi } from '#/core/api/goods/sellerShop';
import { type ShopDetail, ShopState, shopDetailApi } from '#/core/api/goods/shopDetail';
import { UserLoginSuccessNoti } from '#/core/constants/events';
import { useAppEvent } from '#/core/events/useAppEvent';
import { whyClosed } from '#/core/goods/offerCheck';
import { hasGuarantee } from '#/core/goods/shopSummary';
import { isSoldOut } from '#/core/goods/soldOut';
import { useLoad } from '#/core/hooks/useLoad';
import { replaceScreen } from '#/core/navigation/navigate';
import type { ScreenProps } from '#/core/navigation/routes';
import { useOnFront } from '#/core/navigation/useOnFront';
import { findUnpaidOrder } from '#/core/orders/unpaidOrder';
import { useOrderChanges } from '#/core/orders/useOrderChanges';
import { getGameInfo } from '#/core/queries/gameInfo';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import { NO_ANSWER, type Outcome } from '#/core/request/outcome';
import { LoginTool } from '#/core/session/LoginTool';

const QUIET = { quiet: true };
const CERTIFIED_PICTURES_DELAY_MS = 500;
const DETAIL_PROMPT = 14;
/** The prompt service has this one trade type for all kinds of top-up. */
const TOP_UP_TRADE_TYPE = 5;

/** Goods that are not on sale yet have a page of their own. */
const PAGES_INSTEAD = new Map<ShopState | undefined, 'CheckingView' | 'Error'>([
  [ShopState.AwaitingReview, 'CheckingView'],
  [ShopState.Rejected, 'Error'],
]);

export type GoodsDetailState = ReturnType<typeof useGoodsDetail>;

/** Loads everything about the goods shown. Other goods start from scratch, without late answers about the old ones. */
export function useGoodsDetail(route: ScreenProps<'GoodsDetail'>['route']) {
  const asked = route.params.ShopNumber;
  const [visit, setVisit] = useState({ asked, shopNumber: asked, count: 0 });
  if (visit.asked !== asked) setVisit({ asked, shopNumber: asked, count: 0 });
  const ShopNumber = visit.shopNumber;

  const reloadData = (shopNumber: string) => {
    if (shopNumber) setVisit(({ count }) => ({ asked, shopNumber, count: count + 1 }));
  };
  useAppEvent('SimilarShops', reloadData);

  const goods = useLoad((options) => call(shopDetailApi.get, { ShopNumber }, options), {
    key: visit,
  });
  const mayBeHeld = Boolean(goods.data && isSoldOut(goods.data));
  const own = useLoad((options) => findOwnOrder(ShopNumber, options), {
    key: visit,
    enabled: mayBeHeld,
  });
  const seller = useLoad((options) => getSellerInfo(ShopNumber, options), { key: visit });
  const collection = useLoad((options) => getIsCollection(ShopNumber, options), { key: visit });
  useAppEvent(UserLoginSuccessNoti, collection.reload);
  const chat = useFollowUp(isConsultable(goods.data) ? goods.data : undefined, getSupportChatInfo).data;

  const pageInstead = PAGES_INSTEAD.get(goods.data?.ShopState);
  useEffect(() => {
    if (pageInstead) replaceScreen(route.key, pageInstead);
  }, [pageInstead, route.key]);

  const detail = pageInstead ? undefined : (goods.data ?? undefined);
  const game = useFollowUp(detail, getGameInfos).data?.list[0];
  const prompt = useFollowUp(game && detail, getGameDescribe).data;
  const gameModel = useFollowUp(game?.gameId, geGameProp);
  useCertifiedPictures(detail);

  /**
   * Reloads the goods: they may be sold, or be the reason why an order was refused. Reloads a closed game, which may be
   * open again.
   */
  function reloadOffer() {
    void own.reload();
    if (whyClosed(gameModel.data ?? undefined)) void gameModel.reload();
    return goods.reload();
  }
  useOrderChanges(reloadOffer);
  // When the app returns, a user's connection reconnects and announces possible changes. Visitors have none.
  useOnFront(async (returned) => returned === 'app' && !(await LoginTool.getRefreshToken()) && reloadOffer());

  return {
    shopNumber: ShopNumber,
    detail: detail && {
      ...detail,
      ownOrderId: own.data,
      mayHaveOrder: mayBeHeld && own.status !== 'ready',
    },
    hasFailed: goods.status === 'failed' || (goods.status === 'ready' && !goods.data),
    seller: seller.data,
    isCollect: Boolean(collection.data?.IsExist),
    chat,
    game,
    gameModel: gameModel.data ?? undefined,
    prompt: prompt?.Prompt,
    reloadData,
  };
}

/** Loads something that needs the result of an earlier load, its `basis`. Waits until there is one. */
function useFollowUp<Basis, Data>(
  basis: Basis | undefined,
  ask: (basis: Basis, options: CallOptions) => Promise<Outcome<Data>>,
) {
  const load = async (options: CallOptions): Promise<Outcome<Data | undefined>> =>
    basis ? ask(basis, options) : { ok: true, data: undefined };
  return useLoad(load, { enabled: Boolean(basis) });
}

/** Requests the certified screenshots, though the detail already contains them. The answer isn't used. */
function useCertifiedPictures(detail: ShopDetail | undefined) {
  const isCertified = detail && hasGuarantee(detail, GoodsSecurityCode.CertifiedScreenshots);
  const ShopNumber = isCertified ? detail.ShopNumber : undefined;
  useEffect(() => {
    if (!ShopNumber) return;
    const getAuthenticationImg = () => call(shopDetailApi.certifiedPictures, { ShopNumber }, QUIET);
    const timer = setTimeout(getAuthenticationImg, CERTIFIED_PICTURES_DELAY_MS);
    return () => clearTimeout(timer);
  }, [ShopNumber]);
}

async function findOwnOrder(ShopNumber: string, options: CallOptions): Promise<Outcome<string | undefined>> {
  const own = await findUnpaidOrder(ShopNumber, options);
  // A refusal counts as no answer, so that `useLoad` repeats it: until then, the buy button stays busy.
  return own.ok ? { ok: true, data: own.data?.orderId } : NO_ANSWER;
}

const getSellerInfo = (ShopNumber: string, options: CallOptions) =>
  call(sellerShopApi.info, { ShopNumber }, { ...options, ...QUIET });

async function getIsCollection(
  ShopNumber: string,
  options: CallOptions,
): Promise<Outcome<{ IsExist?: boolean }>> {
  const login = await LoginTool.checkLogin(options);
  if (!login.ok) return login;
  if (!login.data) return { ok: true, data: {} };
  return call(collectionApi.check, { ShopNumber }, { ...options, ...QUIET });
}

const isConsultable = (detail: ShopDetail | undefined) =>
  detail?.Count !== 0 && !detail?.ChangeInfo?.IsChange;

const getSupportChatInfo = ({ ShopNumber }: ShopDetail, options: CallOptions) =>
  call(preSalesChatApi.info, { ShopNo: ShopNumber }, { ...options, ...QUIET });

const getGameInfos = ({ LastId, GoodsType }: ShopDetail, options: CallOptions) =>
  getGameInfo([{ LastId, GoodsTypeId: GoodsType }], undefined, options);

const geGameProp = (id: string, options: CallOptions) => call(gamesApi.model, { id }, options);

const getGameDescribe = ({ LastId, GoodsType, DealType }: ShopDetail, options: CallOptions) =>
  call(
    promptsApi.get,
    {
      lastId: LastId,
      goodsType: GoodsType,
      tradeType: isTopUpDeal(DealType) ? TOP_UP_TRADE_TYPE : DealType,
      infoType: DETAIL_PROMPT,
    },
    options,
  );
