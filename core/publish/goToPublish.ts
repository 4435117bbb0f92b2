import { GoodsTypeProperty, isAccountProperty } from '#/core/api/game/goodsTypes';
import { SHARE_URL } from '#/core/constants/settings';
import { CommonURLHandler } from '#/core/links/CommonURLHandler';
import { pushScreen, pushTitled, returnTo } from '#/core/navigation/navigate';
import type { PublishRouteParams } from '#/core/navigation/params/publish';
import { addPublishHistory } from '#/core/queries/selling';
import { buildAddress } from '#/core/request/address';
import { goodsTypeOf } from './goodsTypeOf';

const TITLE = '我要卖';

/** Accounts are published and edited on the mobile site. */
const accountFormAddress = (choice: PublishRouteParams) =>
  SHARE_URL +
  buildAddress('publish_account_form', {
    shopTypeId: goodsTypeOf(choice),
    gameOtherId: choice.lastId,
    DealType: choice.dealType,
    quickId: choice.quickPublishId,
    goodsnumber: choice.shopNo,
  });

/** Leaves the form for "Sell", where another game can be chosen. */
export const reselect = () => void (returnTo('Sell') || pushScreen('Sell'));

/**
 * Opens the form that fits the goods type. Adds the choice to the publish history, unless it comes from a preset or is
 * an edit.
 */
export async function goToPublish(choice: PublishRouteParams) {
  if (isAccountProperty(choice.goodsTypeProperty)) await CommonURLHandler.openURL(accountFormAddress(choice));
  else if (choice.goodsTypeProperty === GoodsTypeProperty.Coins)
    pushTitled('PublishGameCoins', TITLE, choice);
  else pushTitled('PublishGameEquipments', TITLE, choice);

  if (choice.quickPublishId || choice.isEdit) return;
  void addPublishHistory({
    GameLastId: choice.lastId,
    GoodsTypeId: goodsTypeOf(choice),
    TransactionType: choice.dealType,
  });
}
