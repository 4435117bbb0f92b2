import { type ReceiveOfferChange, receivingOffersApi } from '#/core/api/goods/merchantOffers';
import { OrderDealType } from '#/core/api/order/codes';
import { refuse, serve, signedIn } from '#/sandbox/gateway/handlers';
import { pageOf } from '#/sandbox/gateway/paging';
import { toNumber } from '#/sandbox/gateway/params';
import { refuseBarred, saveOffers, shelfOf, shelfWork, stateOf } from '#/sandbox/services/goods/ownOffers';
import { gameOf } from '#/sandbox/world/catalogue/lookups';
import { toOwnReceiveOffer } from '#/sandbox/world/goods/merchantWire';
import type { Offer } from '#/sandbox/world/goods/offers';

const { Receiving } = OrderDealType;

const WITHOUT_TERMS = '请填写收货设置';

function complaintAbout({ least, most, stock }: Pick<Offer, 'least' | 'most' | 'stock'>) {
  if (least > most) return '最小收货量不能大于最大收货量';
  return most > stock ? '最大收货量不能大于收货数量' : undefined;
}

export const receivingOffers = serve(receivingOffersApi, {
  list: signedIn((query, merchant) =>
    pageOf(shelfOf(Receiving, query.Status, merchant), query, toOwnReceiveOffer),
  ),

  add: signedIn(({ LastId, GoodsType, State, ...request }, merchant) => {
    const { world, user } = merchant;
    const barred = refuseBarred(Receiving, merchant);
    if (barred) return barred;
    const quantities = {
      stock: toNumber(request.TotalNum),
      least: toNumber(request.MinNum),
      most: toNumber(request.MaxNum),
    };
    const terms = world.receiveConfigs.find(user.id, { GameId: gameOf(LastId)?.Id ?? '', GoodsType });
    const complaint = complaintAbout(quantities);
    if (!terms || complaint) return refuse(complaint ?? WITHOUT_TERMS);

    world.offers.post({
      kind: Receiving,
      ownerId: user.id,
      lastId: LastId,
      goodsTypeId: GoodsType,
      state: stateOf(State === '收货中'),
      unitsPerYuan: toNumber(request.SingleCount),
      tradeWays: terms.DealWays,
      tradePlaces: [terms.Address1, terms.Address2],
      ...quantities,
    });
  }),

  save: saveOffers(
    [Receiving],
    (change: ReceiveOfferChange) => ({
      stock: toNumber(change.TotalQuantity),
      least: toNumber(change.MinQuantity),
      most: toNumber(change.MaxQuantity),
    }),
    (edited, { world }) => (world.receiveConfigs.behind(edited) ? complaintAbout(edited) : WITHOUT_TERMS),
  ),

  ...shelfWork(Receiving),
});
