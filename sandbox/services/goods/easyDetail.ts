/*
 * Returns one detail per requested goods number, in request order. An unknown number gives null,
 * so answers still match by position.
 */
import { easyDetailApi } from '#/core/api/goods/easyDetail';
import { serve } from '#/sandbox/gateway/handlers';
import { toEasyDetail } from '#/sandbox/world/goods/easyDetail';

export const easyDetail = serve(easyDetailApi, {
  list: (numbers, { world }) =>
    numbers.map((number) => {
      const goods = world.goods.get(number);
      return goods ? toEasyDetail(goods, world.merchants) : null;
    }),
});
