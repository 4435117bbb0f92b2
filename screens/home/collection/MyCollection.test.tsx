import { screen } from '@testing-library/react-native';
import { gameInfoApi } from '#/core/api/game/gameInfo';
import { collectionApi } from '#/core/api/goods/collection';
import { leaveAndReturn } from '#/testing/phone';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { button, choose, press } from '#/testing/steps';
import { passTime } from '#/testing/time';
import { getList, locationOf } from './collectionRows';

const all = () => screen.getByRole('checkbox', { name: '全选' });

async function cancelTicked() {
  await press('取消收藏');
  await press('确定');
  // A dialog that is reopened while it leaves still drops presses for the rest of that second.
  await passTime(1000);
}

test('places its goods, and marks discounts and goods that are gone', async () => {
  await renderApp({ account: 'buyer', route: 'MyCollection' });
  expect(screen.getByText('星渊幻想/全区全服/首充')).toBeOnTheScreen();
  expect(screen.getAllByText(/折$/)[0]).toHaveTextContent('4.5折');
  expect(screen.getByText('已失效')).toBeOnTheScreen();
});

test.each([
  [
    [
      { Name: '首充', IsAll: 1 },
      { Name: '安卓', IsAll: 0 },
    ],
    '苍穹剑歌/首充/安卓',
  ],
  [[{ Name: '首充', IsAll: 0 }, { Name: '安卓' }], '苍穹剑歌/全区全服/首充/安卓'],
])('without a route, the last of the goods types %j says where goods are valid', async (GoodsType, place) => {
  await sandbox.signIn('buyer');
  const goods = { ShopNumber: 'ZH1', LastId: '1', GoodsType: '2' };
  sandbox.override(collectionApi.list, { data: { PageResult: [goods] } });
  const GameInfo = { GameInfo: { Name: '苍穹剑歌' }, GoodsType };
  sandbox.override(gameInfoApi.rows, { data: [{ LastId: '1', GoodsTypeId: '2', GameInfo }] });
  const page = await getList(1, 0);
  expect('rows' in page && page.rows.map(locationOf)).toEqual([place]);
});

test('keeps the ticks when cancelling fails, and leaves manage mode when it works', async () => {
  jest.useFakeTimers();
  await renderApp({ account: 'seller', route: 'MyCollection' });
  expect(screen.getByText('没有更多了')).toBeOnTheScreen();
  await press('管理');
  expect(button('取消收藏')).toBeDisabled();
  await choose('checkbox', '全选');

  sandbox.override(collectionApi.remove, { code: 1, message: '操作失败', times: 1 });
  await cancelTicked();
  expect(all()).toBeChecked();

  await cancelTicked();
  expect(screen.getByText('已取消收藏')).toBeOnTheScreen();
  expect(screen.getByText('什么都没找到呢～')).toBeOnTheScreen();
  expect(screen.queryByText(/^(管理|完成|全选)$/)).toBeNull();
});

test('shows the favourites without the names of their games, which load on return and keep the ticks', async () => {
  sandbox.override(gameInfoApi.rows, { code: 1, message: '繁忙', times: 1 });
  await renderApp({ account: 'buyer', route: 'MyCollection' });
  await press('管理');
  await choose('checkbox', '全选');
  await leaveAndReturn();
  expect(sandbox.calls(gameInfoApi.rows).map(({ code }) => code)).toEqual([1, 0]);
  expect(all()).toBeChecked();
});
