import type { PublishRouteParams } from '#/core/navigation/params/sell';

export interface PublishParams {
  PublishGameCoins: PublishRouteParams;
  PublishGameEquipments: PublishRouteParams;
}
