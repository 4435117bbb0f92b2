import type { AreaScreens } from '#/core/navigation/routes';
import { GoodsDetail } from './detail/GoodsDetail';
import { ChooseFirstChargeGame } from './first-charge/ChooseFirstChargeGame';
import { FirstChargeVerification } from './first-charge/FirstChargeVerification';
import { GoodsError } from './GoodsError';
import { SimilarShops } from './similar-shops/SimilarShops';

export const screens: AreaScreens<'goods-detail'> = {
  GoodsDetail,
  SimilarShops,
  Error: GoodsError,
  FirstChargeVerification,
  ChooseFirstChargeGame,
};
