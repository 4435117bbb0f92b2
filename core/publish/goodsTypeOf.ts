import type { PublishRouteParams } from '#/core/navigation/params/publish';

type Chosen = Pick<PublishRouteParams, 'goodsTypeId' | 'childGoodsTypeId'>;

/** The goods type that goods are published under: the child type, when there is one. */
export const goodsTypeOf = ({ goodsTypeId, childGoodsTypeId }: Chosen) => childGoodsTypeId || goodsTypeId;
