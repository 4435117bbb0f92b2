import { OfferStatus, type SaveErrors } from '#/core/api/goods/merchantOffers';
import { ShopState } from '#/core/api/goods/shopDetail';
import { OpenStatus } from '#/core/api/merchant/merchantInfo';
import { type Context, refuse, signedIn } from '#/sandbox/gateway/handlers';
import { toNumber } from '#/sandbox/gateway/params';
import { Refusal } from '#/sandbox/gateway/refusal';
import { statusOf } from '#/sandbox/world/goods/merchantWire';
import type { Offer } from '#/sandbox/world/goods/offers';
import { isHeld } from '#/sandbox/world/merchants/record';
import type { User } from '#/sandbox/world/users';

type Kind = Offer['kind'];
type Merchant = Context & { user: User };

export const stateOf = (isOnShelf: boolean) => (isOnShelf ? ShopState.Approved : ShopState.OffShelf);

/** A merchant's offers of one kind, in the state that a list asks for; -1 asks for all. */
export const shelfOf = (kind: Kind, status: string, { world, user }: Merchant) =>
  world.offers
    .ofMerchant(user.id, kind)
    .filter((offer) => toNumber(status) === -1 || toNumber(status) === statusOf(offer));

/** Refuses a user who is no merchant of this kind, or a suspended one. */
export function refuseBarred(kind: Kind, { world, user }: Merchant) {
  const merchant = world.merchants.of(user.id).find((each) => each.kind.dealType === kind && isHeld(each));
  return merchant && merchant.openStatus !== OpenStatus.Suspended ? undefined : refuse('您没有商家权限');
}

/**
 * Returns the user's offer with this number. Refuses if the offer is of another kind, or if the user may not change it.
 */
export function ownOffer(number: string, kinds: readonly Kind[], merchant: Merchant) {
  const offer = merchant.world.offers.get(number);
  if (offer?.ownerId !== merchant.user.id || !kinds.includes(offer.kind)) return refuse('商品不存在');
  return refuseBarred(offer.kind, merchant) ?? offer;
}

/** The three actions of a merchant's lists, for offers of these kinds. */
export function shelfWork(...kinds: Kind[]) {
  const toEach = (change: (offer: Offer, offers: Merchant['world']['offers']) => void) =>
    signedIn(({ ListShopNumber }: { ListShopNumber: string[] }, merchant) => {
      const chosen = ListShopNumber.map((number) => ownOffer(number, kinds, merchant));
      const refusal = chosen.find((each) => each instanceof Refusal);
      if (refusal) return refusal;
      for (const offer of chosen) if (!(offer instanceof Refusal)) change(offer, merchant.world.offers);
    });
  return {
    onShelf: toEach((offer, offers) => offers.shelve(offer, true)),
    offShelf: toEach((offer, offers) => offers.shelve(offer, false)),
    deleteGoods: toEach((offer, offers) => offers.remove(offer)),
  };
}

interface Change {
  ShopNumber: string;
  GoodsStatus: OfferStatus;
  UnitPrice: string | number;
}

/** Saves edited offers. A refusal gives its reason in `ErrorMsges`. */
export const saveOffers = <Edited extends Change>(
  kinds: readonly Kind[],
  edit: (change: Edited) => Partial<Offer>,
  complaintAbout?: (edited: Offer, merchant: Merchant) => string | undefined,
) =>
  signedIn(({ Goods }: { Goods: Edited[] }, merchant) => {
    for (const change of Goods) {
      const offer = ownOffer(change.ShopNumber, kinds, merchant);
      if (offer instanceof Refusal) return offer;
      const price = { unitsPerYuan: toNumber(change.UnitPrice), yuanPerUnit: undefined };
      const edited = { ...offer, ...price, ...edit(change) };
      const MsgInfo = complaintAbout?.(edited, merchant);
      if (MsgInfo) return refuse('保存失败', 1, { ErrorMsges: [{ MsgInfo }] } satisfies SaveErrors);

      Object.assign(offer, edited);
      merchant.world.offers.shelve(offer, toNumber(change.GoodsStatus) === OfferStatus.OnShelf);
    }
  });
