import { returnTo } from '#/core/navigation/navigate';
import type { PublishRouteParams } from '#/core/navigation/params/publish';
import { goToPublish } from '#/core/publish/goToPublish';
import type { NamedGoods } from '#/screens/seller-goods/published/list/loadGoods';

/** Opens the form in which the goods were published. */
export function openForm(goods: NamedGoods, returnsToForm: boolean) {
  const isForThese = ({ shopNo }: PublishRouteParams) => shopNo === goods.GoodsNumber;
  const hasReturned =
    returnsToForm &&
    (returnTo('PublishGameCoins', isForThese) || returnTo('PublishGameEquipments', isForThese));
  if (hasReturned) return;

  void goToPublish({
    isEdit: true,
    shopNo: goods.GoodsNumber,
    dealType: goods.DealType,
    gameId: goods.gameId,
    lastId: goods.LastId,
    goodsTypeId: goods.GoodsTypeIdNew,
    childGoodsTypeId: goods.GoodsType,
    goodsTypeProperty: goods.goodsProperty,
    gameName: goods.gameName,
    goodsTypeName: goods.gameType,
  });
}
