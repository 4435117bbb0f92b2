import { screen, userEvent } from '@testing-library/react-native';
import { sellerShopApi } from '#/core/api/goods/sellerShop';
import { sdkControl } from '#/core/platform/sdk/standIns';
import { GOODS } from '#/sandbox/world/goods/seeds';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { settle } from '#/testing/time';
import { getSimilarGoodsList } from './similarGoods';

test.each([
  [0, 10, false],
  [10, 10, true],
  [0, 9, true],
  [10, 0, true],
])('of 20 goods, with %i held and %i more, has ended: %p', async (held, count, ended) => {
  const PageResult = Array.from({ length: count }, () => ({ LastId: '' }));
  sandbox.override(sellerShopApi.similarGoods, { data: { TotalRecord: 20, PageResult } });
  expect(await getSimilarGoodsList(GOODS.account, 2, held)).toMatchObject({ ended });
});

test('lists the seller’s goods in its own words, and shares their page', async () => {
  const goods = sandbox.world.goods.get(GOODS.firstCharge);
  const row = {
    Title: '首充号',
    LastId: goods?.lastId,
    GoodsType: goods?.goodsTypeId,
    SecurityList: [9, 2, 6, 1],
  };
  sandbox.override(sellerShopApi.similarGoods, { data: { TotalRecord: 1, PageResult: [row] } });
  await renderApp({
    route: 'SimilarShops',
    params: { shopNumber: GOODS.account, dellNum: 151, contet: '好店' },
  });

  expect(screen.getByLabelText('1个钻石')).toBeOnTheScreen();
  expect(await screen.findByText('星渊幻想/全区全服/首充')).toBeOnTheScreen();
  expect(screen.getByText('找回包赔')).toBeOnTheScreen();
  expect(screen.queryByText('押金赔付')).toBeNull();

  await userEvent.press(screen.getByRole('button', { name: '分享' }));
  await userEvent.press(screen.getByRole('button', { name: 'QQ' }));
  await settle();
  const url = expect.stringContaining(`#/seller_goods?ShopNumber=${GOODS.account}`);
  expect(sdkControl.calls('qq.share')).toMatchObject([{ args: [{ url, description: '好店' }] }]);
});
