import { expect } from '@playwright/test';
import type { GoodsTypeProperty } from '#/core/api/game/goodsTypes';
import type { OrderDealType } from '#/core/api/order/codes';
import { sellerSettingsApi } from '#/core/api/order/sellerSettings';
import type { PublishRouteParams } from '#/core/navigation/params/sell';
import type { GAMES } from '#/sandbox/world/catalogue/games';
import { goodsTypeNamed, nodeNamed } from '#/sandbox/world/catalogue/lookups';
import type { App } from './app';

/** The choices that lead to a publish form. */
export function choiceOf(
  game: (typeof GAMES)[keyof typeof GAMES],
  server: string,
  type: GoodsTypeProperty,
  dealType: OrderDealType,
): PublishRouteParams {
  return {
    dealType,
    gameId: game.Id,
    lastId: nodeNamed(game, server).Id,
    goodsTypeId: goodsTypeNamed(game, type).Id,
    goodsTypeProperty: type,
  };
}

/** Spares a seller the offer to be called, which each gets once. */
export const skipCallOffer = (app: App) =>
  app.override(sellerSettingsApi.voiceNotify, { data: { HasPoppedUp: true } });

export async function enterPrice(app: App, price: string) {
  await app.button('价格').click();
  await app.field('价格').fill(price);
  await app.field('价格').press('Enter');
  await expect(app.field('价格')).toBeHidden();
}

export async function answerQuestion(app: App, answer = '拒绝，并向平台客服核实') {
  await app.role('radio', answer).click();
  await app.button('确定').click();
}
