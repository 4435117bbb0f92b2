import { FormObjectType } from '#/core/api/form/codes';
import { GoodsTypeProperty } from '#/core/api/game/goodsTypes';
import { GoodsDealType } from '#/core/api/goods/codes';
import type { GoodsEasyDetail } from '#/core/api/goods/easyDetail';
import type { FormRecord } from '#/core/forms/records';
import { accDiv } from '#/core/money/arithmetic';
import { mathRound, saveNumber } from '#/core/money/format';
import { isFilled } from '#/core/validation/emptiness';
import type { GameFacts } from '#/screens/order-confirm/ordering/gameFacts';

type Game = GameFacts | undefined;

export const isCoins = (game: Game) => game?.property === GoodsTypeProperty.Coins;

export const isAccount = (game: Game) =>
  game?.property === GoodsTypeProperty.Account || game?.property === GoodsTypeProperty.AccountVariant;

/** Without a `goodsVersion`, the buyer saw the goods as they were first listed, which is version 0. */
export const hasChanged = ({ EditNo }: Pick<GoodsEasyDetail, 'EditNo'>, goodsVersion: number | undefined) =>
  EditNo !== undefined && EditNo !== null && Number(EditNo) !== Number(goodsVersion ?? 0);

/** The text that tells a buyer about a new price. */
export const priceChange = (before: GoodsEasyDetail | undefined, now: GoodsEasyDetail) =>
  before && Number(before.PromotionPrice) !== Number(now.PromotionPrice)
    ? `单价由¥${saveNumber(before.PromotionPrice, 2)}变为¥${saveNumber(now.PromotionPrice, 2)}。`
    : undefined;

/** The type of some coins' own order form. Such coins can't be collected on the buyer's behalf. */
export const ownBuyForm = (goods: GoodsEasyDetail | undefined, game: Game) =>
  (isCoins(game) && Number(goods?.BuyFormType)) || undefined;

export const formTypeOf = (goods: GoodsEasyDetail, game: Game) =>
  ownBuyForm(goods, game) ??
  (goods.DealType === GoodsDealType.SellerDelivery ? FormObjectType.SellerDelivery : FormObjectType.Buyer);

/** Goods that are insured already, and merchants' accounts, are offered no insurance. */
export const isInsurable = ({ Security, IsMerchant, DealType }: GoodsEasyDetail) =>
  !Number(Security) && !(IsMerchant && DealType === GoodsDealType.Account);

/** How many game coins one yuan buys, and the unit price. Without an `OriginalPrice`, only the unit price. */
export function rateLine({ Num, OriginalPrice, SinglePrice, Unit }: GoodsEasyDetail) {
  const unit = Unit ?? '';
  const perUnit = `1${unit}=${mathRound(SinglePrice, 4)}元`;
  return Number(OriginalPrice)
    ? `1元 =${mathRound(accDiv(Num, OriginalPrice), 4)}${unit}，${perUnit}`
    : perUnit;
}

const MOST_AUTO_SENT = 150;

export const countComplaint = (goods: GoodsEasyDetail | undefined, count: number) =>
  goods?.IsAutoSend && count > MOST_AUTO_SENT ? `单次最大可购买数量${MOST_AUTO_SENT}` : undefined;

const GAME_WITH_ROOMS = '暗黑2：重制版国服';

function faultOfRoom(room: string) {
  if (/[\p{P}\p{S}]/u.test(room)) return '房间号不能包含特殊字符';
  if (room.length < 3) return '房间号不得低于三个字，请重新输入';
  return /^([a-z\d])\1{2,4}$/i.test(room) ? '房间号过于简单，请重新输入' : undefined;
}

/** In one game the parties meet in a room, whose number must be hard to guess. */
export function roomComplaint(records: readonly FormRecord[], gameName = '', dealType?: GoodsDealType) {
  if (gameName !== GAME_WITH_ROOMS || Number(dealType) > GoodsDealType.SellerDelivery) return undefined;
  return records
    .map(({ FldName, Value }) => (FldName === '房间号' && isFilled(Value) ? faultOfRoom(Value) : undefined))
    .findLast(Boolean);
}
