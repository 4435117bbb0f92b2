import type { SellerService } from '#/core/api/game/addedServices';
import { isAccountProperty } from '#/core/api/game/goodsTypes';
import { type PublishShop, WECHAT_PLATFORM } from '#/core/api/goods/publishing';
import { GAMES } from '#/sandbox/world/catalogue/games';
import { gameOf, goodsTypesOf } from '#/sandbox/world/catalogue/lookups';
import { INSPECTION_SERVICE } from '#/sandbox/world/forms/forms';

type Platform = Pick<PublishShop, 'ThirdGamePlatform' | 'ThirdGameId'>;

/** Games where the platform can take official pictures of an account, and the party that logs in for it. */
const PLATFORMS: Record<string, Platform> = {
  // The login is a WeChat scan. The first game has separate servers for Android and iOS, the second does not.
  [GAMES.mobileFlagship.Id]: { ThirdGamePlatform: WECHAT_PLATFORM, ThirdGameId: 'wx-102' },
  [GAMES.singleRoute.Id]: { ThirdGamePlatform: WECHAT_PLATFORM, ThirdGameId: 'wx-106' },
  // The goods service logs in itself.
  [GAMES.lowerCaseInitials.Id]: { ThirdGamePlatform: 'miHoYo', ThirdGameId: 'wxlq_cn' },
  // The login is checked on an outside page.
  [GAMES.longName.Id]: { ThirdGamePlatform: 'qingqiu', ThirdGameId: 'qql_001' },
};

export const isAccountType = (goodsTypeId: string | undefined) =>
  isAccountProperty(goodsTypesOf(goodsTypeId)[0]?.Property);

/** The publish terms that only accounts have. */
export const accountTermsOf = (lastId: string): PublishShop => ({
  ThirdGamePlatform: '',
  ThirdGameId: '',
  ...PLATFORMS[gameOf(lastId)?.Id ?? ''],
  CheckedPrice: 200,
  ScreenShotSxf: 0,
});

export const canTransfer = (goodsTypeId: string) => gameOf(goodsTypeId) !== GAMES.digitInitials;

/** What a seller can offer with an account. The last is no longer offered. */
export const SELLER_SERVICES: SellerService[] = [
  {
    Id: 'service-unbinding',
    Name: '换绑协助服务',
    SellName: '协助换绑',
    SellExplain: '成交后由客服陪同您解除全部绑定，买家更放心。',
    IsEnable: true,
  },
  {
    Id: INSPECTION_SERVICE,
    Name: '上门验号服务',
    SellName: '验号服务',
    SellExplain: '',
    IsEnable: true,
  },
  { Id: 'service-storage', Name: '账号托管服务', SellName: '账号托管', IsEnable: false },
];
