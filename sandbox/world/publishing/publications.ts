/*
 * Publishes, edits and reprices sellers' goods. add and edit meet in submit, which checks the
 * request, works out the deposit, and either lists the goods at once or creates a payment whose
 * onPaid lists them later. A map shared by the methods keeps the request and deposit under the
 * goods number, and goods without an entry get an inferred request. An edit or price change must
 * bring the RowVer of the goods as they are now, and produces a listing with a new number.
 */
import { SpecialAttribute } from '#/core/api/form/codes';
import { GoodsDealType, GoodsSecurityCode as Security } from '#/core/api/goods/codes';
import type { PriceChange } from '#/core/api/goods/publishedGoods';
import { type GoodsPublishRequest, PaymentWay, type PublishResult } from '#/core/api/goods/publishing';
import { ShopState } from '#/core/api/goods/shopDetail';
import { OrderDealType } from '#/core/api/order/codes';
import { type Refusal, refuse } from '#/sandbox/gateway/refusal';
import { GAMES } from '#/sandbox/world/catalogue/games';
import { gameOf, goodsTypesOf } from '#/sandbox/world/catalogue/lookups';
import type { Payments } from '#/sandbox/world/funds/payments';
import type { GoodsShelf } from '#/sandbox/world/goods/goods';
import type { Goods } from '#/sandbox/world/goods/record';
import { product, sum } from '#/sandbox/world/money';
import type { createPresets } from '#/sandbox/world/presets';
import { toAttributes } from '#/sandbox/world/publishing/attributes';
import { obstacleTo } from '#/sandbox/world/publishing/faults';
import { accountInSeed, statedIn, withKnownSecrets } from '#/sandbox/world/publishing/gameAccounts';
import { inferRequest, rowVersionOf, toEditShop } from '#/sandbox/world/publishing/stored';
import { minPriceOf, publishTermsOf } from '#/sandbox/world/publishing/terms';
import type { User } from '#/sandbox/world/users';
import type { createWithdrawCards } from '#/sandbox/world/withdrawCards';

/** The platform reviews the goods of this game before it lists them. */
const REVIEWED_GAME = GAMES.roomNumbers;

/**
 * What is remembered beside the goods themselves. accountIn and passwordOf read the seller's form
 * answers from the request, and an edit starts from the deposit.
 */
export interface Publication {
  request: GoodsPublishRequest;
  /** What the seller has paid for these goods. */
  deposit: number;
}

const STALE = '商品信息已发生变化，请返回后重新编辑';
/**
 * Replaced goods can still be found under their old number, so the version alone is not enough. A
 * missing RowVer equals no version and counts as stale.
 */
const isStale = (goods: Goods, RowVer: unknown) => goods.replacedBy || RowVer !== rowVersionOf(goods);

const termsOf = ({ LastId, GoodsType, DealType }: GoodsPublishRequest) =>
  publishTermsOf(LastId, GoodsType, DealType);

/**
 * The deposit is due per piece: at 5 yuan each, three pieces need 15. Terms without a CashModel
 * make it 0 even if the seller has opted in.
 */
const depositOf = (request: GoodsPublishRequest) =>
  request.TransactionOptionsInfo.OpenDepositCompensation
    ? product(termsOf(request).CashModel?.CashMoney ?? 0, Number(request.Count))
    : 0;

/**
 * Deal types that are not listed here, such as Mall, become SellerDelivery in toGoods.
 */
const DEAL_TYPES: Partial<Record<number, GoodsDealType>> = {
  [OrderDealType.ServiceDelivery]: GoodsDealType.ServiceDelivery,
  [OrderDealType.Account]: GoodsDealType.Account,
};

function toGoods(request: GoodsPublishRequest) {
  const { TransactionOptionsInfo: options, GoodGameCurrencyInfo: coins, GoodAccountInfo: account } = request;
  const price = Number(request.Price);
  // satisfies checks the fields against Goods but keeps them required, which submit relies on for
  // dealType. The guarantees start with exactly one of SellerInsured and Insurable. With a deposit
  // and a SafeConfigId but no insurance or transfer form they are Insurable, Deposit,
  // DelayedPayout.
  return {
    dealType: DEAL_TYPES[request.DealType] ?? GoodsDealType.SellerDelivery,
    title: request.Title,
    price,
    originalPrice: price,
    stock: Number(request.Count),
    units: coins && {
      count: Number(coins.SingleCount),
      name: goodsTypesOf(request.GoodsType)[0]?.unit ?? '',
    },
    attributes: toAttributes(request),
    guarantees: [
      request.InsuranceInfo.InsuranceConfigId ? Security.SellerInsured : Security.Insurable,
      ...(options.OpenDepositCompensation ? [Security.Deposit] : []),
      ...(options.SafeConfigId ? [Security.DelayedPayout] : []),
      ...(account?.TransferFormInfo ? [Security.Transferable] : []),
    ],
    insuranceId: request.InsuranceInfo.InsuranceConfigId,
    paysToCard: options.OutMoneyType === PaymentWay.BankCard,
    description: account?.Description ?? '',
    sellerPictures: (account ?? request.GoodEquipInfo)?.PictureInfoList.map(({ Url }) => Url) ?? [],
    awaitsOfficialPictures: account?.IsThirdScreenshot ?? false,
    buyPassword: options.BuyPwd || undefined,
    acceptsBids: options.PriceReductionAllowed,
    autoSend: request.IsAutoSend,
    state: gameOf(request.LastId) === REVIEWED_GAME ? ShopState.AwaitingReview : ShopState.Approved,
  } satisfies Partial<Goods>;
}

const toPreset = ({ LastId, GoodsType, DealType, GeneraltFormInfo }: GoodsPublishRequest) => ({
  lastId: LastId,
  goodsTypeId: GoodsType,
  dealType: DealType,
  values: GeneraltFormInfo.FormInfo,
});

/** Goods as their sellers publish and edit them. */
export function createPublications(
  shelf: GoodsShelf,
  payments: Payments,
  cards: ReturnType<typeof createWithdrawCards>,
  presets: ReturnType<typeof createPresets>,
) {
  const publications = new Map<string, Publication>();

  // An inferred request is not stored but worked out again on each call. Its deposit counts as
  // paid in full, so an edit of such goods is charged only for what goes beyond it.
  function publicationOf(goods: Goods, owner: User): Publication {
    const request = publications.get(goods.number)?.request ?? inferRequest(goods, owner);
    return publications.get(goods.number) ?? { request, deposit: depositOf(request) };
  }

  // Needs no owner, unlike publicationOf, because holdsAccount goes through the goods of all
  // sellers.
  function accountIn(goods: Goods) {
    const request = publications.get(goods.number)?.request;
    return request ? statedIn(request, SpecialAttribute.GameAccount) : accountInSeed(goods);
  }

  // Goods of somebody else give undefined just like an unknown number, so callers answer both with
  // the same refusal.
  const ownGoods = (user: User, number: string | undefined) => {
    const goods = shelf.get(number);
    return goods?.ownerId === user.id ? goods : undefined;
  };

  /** Lists the goods at once, or as soon as the missing part of the deposit has been paid. */
  function submit(
    user: User,
    request: GoodsPublishRequest,
    paid: number,
    put: (details: ReturnType<typeof toGoods> & { number: string }) => unknown,
    obstacle?: () => Refusal | undefined,
  ): PublishResult | Refusal {
    // The caller's own obstacle is asked only if the general checks find nothing.
    const refusal = obstacleTo(request, termsOf(request), user, cards.of(user)) ?? obstacle?.();
    if (refusal) return refusal;

    const details = toGoods(request);
    // Drawn before the payment, because the payment's businessId and return address contain it. If
    // nobody pays, the number stays unused.
    const number = shelf.newNumber(details.dealType);
    const deposit = depositOf(request);
    function list() {
      put({ ...details, number });
      // The higher sum is kept. If 15 was paid and an edit needs only 10, the record stays at 15,
      // and going back to 15 later costs nothing.
      publications.set(number, { request, deposit: Math.max(deposit, paid) });
    }
    // With 15 paid, an edit that needs 20 asks for 5. One that needs 15 or less gives zero or a
    // negative amount and is listed without payment.
    const amount = sum(deposit, -paid);
    if (amount <= 0) {
      list();
      return { IsPayCash: false, GoodsNo: [number] };
    }
    const PayData = payments.request({
      payerId: user.id,
      amount,
      purpose: '商品押金',
      businessId: number,
      returnUrl: request.ReturnUrl.replaceAll('{goodsId}', number),
      // A function, so that it looks at the state when it is called and not at submission. The
      // number is in the map once list has run, which marks the deposit as paid. Until then, an
      // edit's staleness is checked anew.
      obstacle: () => (publications.has(number) ? refuse('押金已支付，请勿重复支付') : obstacle?.()),
      onPaid: list,
    });
    return { IsPayCash: true, PayData, GoodsNo: [number] };
  }

  return {
    add(user: User, request: GoodsPublishRequest) {
      const game = gameOf(request.LastId);
      // An unknown goods type gives an empty list, hence undefined here, and is refused on the
      // next line.
      const type = goodsTypesOf(request.GoodsType).at(-1);
      if (!game || !type) return refuse('该游戏暂不支持发布');
      const answer = submit(user, request, 0, (details) =>
        shelf.add({ game, type: type.Name, owner: user.handle, lastId: request.LastId, ...details }),
      );
      // Both kinds of success carry GoodsNo, so the preset is saved even while the deposit is
      // still unpaid. A refusal saves nothing.
      if (request.GeneraltFormInfo.IsSave && 'GoodsNo' in answer) presets.save(user, toPreset(request));
      return answer;
    },

    edit(user: User, sent: GoodsPublishRequest) {
      const goods = ownGoods(user, sent.ShopNo);
      if (!goods) return refuse('商品不存在');
      const obstacle = () => (isStale(goods, sent.RowVer) ? refuse(STALE) : undefined);
      const { deposit, request: stored } = publicationOf(goods, user);
      // The edit form receives passwords masked and may send the mask back. This must happen
      // before submit, or the mask would be stored as the password.
      const request = withKnownSecrets(sent, stored);
      return submit(user, request, deposit, (details) => shelf.edit(goods, details), obstacle);
    },

    /** Changes price and stock, and leaves the rest as it was published. */
    changePrice(user: User, { GoodsNumber, UnitPrice, Inventory, RowVer }: PriceChange) {
      const goods = ownGoods(user, GoodsNumber);
      if (!goods) return refuse('商品不存在');
      if (isStale(goods, RowVer)) return refuse(STALE);
      const { request, deposit } = publicationOf(goods, user);
      // Negated so that a NaN price is refused as well.
      if (!(UnitPrice >= minPriceOf(goods.goodsTypeId))) return refuse('商品价格低于最低价格');
      // A stock that stays the same is not checked, so goods with a stock beyond the limit, as
      // automatic delivery allows, can still get a new price.
      const isNewStock = Inventory !== goods.stock;
      if (isNewStock && !(Inventory >= 1 && Inventory <= (termsOf(request).MaxPublishCount ?? 1)))
        return refuse('商品件数超出允许范围');

      // For coins, a new price of 120 turns the end of the title into =120元. Clearing listedStock
      // makes the seller's list show the new stock, since it prefers listedStock when there is
      // one.
      const next = shelf.edit(goods, {
        price: UnitPrice,
        stock: Inventory,
        listedStock: undefined,
        // The title of coins contains their price.
        title: goods.units ? goods.title.replace(/=.*元$/, `=${UnitPrice}元`) : goods.title,
      });
      const changed = { ...request, Title: next.title, Price: UnitPrice.toFixed(2), Count: Inventory };
      // Stored under the new listing's number. Without this entry publicationOf would infer a
      // request and lose the seller's own answers.
      publications.set(next.number, { request: changed, deposit });
      return undefined;
    },

    ownGoods,
    publicationOf,

    /** Whether a game account is already listed in that game, apart from the goods with the number `besides`. */
    holdsAccount: (account: string, gameId: string, besides: string) =>
      shelf
        .all()
        .some(
          (goods) =>
            goods.dealType === GoodsDealType.Account &&
            gameOf(goods.lastId)?.Id === gameId &&
            !goods.replacedBy &&
            goods.number !== besides &&
            accountIn(goods) === account,
        ),

    // Gives the password as it was filled in, whereas stored masks it. A form without a password
    // field gives an empty one.
    passwordOf(user: User, number: string | undefined) {
      const goods = ownGoods(user, number);
      return goods
        ? { Password: statedIn(publicationOf(goods, user).request, SpecialAttribute.Password) }
        : refuse('商品不存在');
    },

    /** The goods as their seller's form loads them. */
    stored(user: User, number: string | undefined) {
      const goods = ownGoods(user, number);
      return goods ? toEditShop(goods, publicationOf(goods, user).request) : refuse('商品不存在');
    },
  };
}
