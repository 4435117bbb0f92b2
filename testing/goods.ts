import type { GameGoodsType } from '#/core/api/game/goodsTypes';
import { LevelType } from '#/core/api/game/routes';
import { GoodsDealType } from '#/core/api/goods/codes';
import type { ListedGoods } from '#/core/goods/interworking';

interface Place {
  game?: string;
  route?: string[];
  types?: Partial<GameGoodsType>[];
}

/** A goods row that says no more than a test needs: an account, unless `types` says otherwise. */
export const aGoods = ({
  game = '苍穹剑歌',
  route = [],
  types = [{ Property: '账号' }],
  ...fields
}: Place & Partial<ListedGoods> = {}): ListedGoods => ({
  ShopNumber: 'ZH1',
  Title: '极品账号',
  LastId: '1',
  DealType: GoodsDealType.Account,
  PromotionPrice: 100,
  GameInfo: {
    GameInfo: { Id: 'G', Name: game },
    GameOther: route.map((Name) => ({ Id: Name, Name, CurrentLevelType: LevelType.Route1 })),
    GoodsType: types.map((type) => ({ Id: 'T', Name: type.Property ?? '', ...type })),
  },
  ...fields,
});
