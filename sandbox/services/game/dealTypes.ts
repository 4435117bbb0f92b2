import { dealTypesApi } from '#/core/api/game/dealTypes';
import { serve } from '#/sandbox/gateway/handlers';
import { DEAL_TYPE_NAMES } from '#/sandbox/world/catalogue/dealTypeNames';
import { goodsTypesOf } from '#/sandbox/world/catalogue/lookups';

export const dealTypes = serve(dealTypesApi, {
  sellList: ({ gameShopTypeId }) =>
    (goodsTypesOf(gameShopTypeId)[0]?.dealTypes ?? []).map((code) => ({
      Id: String(code),
      GameName: '',
      ReConnamd: '0',
      ...DEAL_TYPE_NAMES[code],
    })),
});
