import { fireEvent, screen, userEvent } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { gamesApi } from '#/core/api/game/games';
import { mallConfigApi } from '#/core/api/game/mallConfig';
import { offersApi } from '#/core/api/goods/offers';
import { GAMES } from '#/sandbox/world/catalogue/games';
import { goodsTypeNamed, nodeNamed } from '#/sandbox/world/catalogue/lookups';
import { leaveAndReturn } from '#/testing/phone';
import { render } from '#/testing/render';
import { sandbox } from '#/testing/sandbox';
import { fill, tap } from '#/testing/steps';
import { passTime, settle } from '#/testing/time';
import { awaitedToasts, shownToasts } from '#/testing/toasts';
import { Channel, type Offer } from './channels';
import { NewHotSellAndReceiving } from './NewHotSellAndReceiving';
import { OfferRow } from './OfferRow';

const game = GAMES.flagship;

function header(server = '剑啸九天', more: Partial<ComponentProps<typeof NewHotSellAndReceiving>> = {}) {
  const type = more.selectGoodType?.Name ?? '游戏币';
  return (
    <NewHotSellAndReceiving
      gameId={game.Id}
      lastId={nodeNamed(game, server).Id}
      goodsTypeId={goodsTypeNamed(game, type).Id}
      selectGoodType={goodsTypeNamed(game, type)}
      isSelectedServe
      gameServeSelectedRoute={[{ Name: server }, { Name: '不限' }]}
      {...more}
    />
  );
}

async function show(...props: Parameters<typeof header>) {
  render(header(...props));
  await settle();
}

async function change(...props: Parameters<typeof header>) {
  screen.rerender(header(...props));
  await settle();
}

async function pressButton(name: string, index: number) {
  const button = screen.getAllByRole('button', { name })[index];
  if (button) fireEvent.press(button);
  await settle();
}

test('shows for the coins of a server and for coupons, and tells the list', async () => {
  const isShowCallBack = jest.fn();
  await show('剑啸九天', { isShowCallBack });
  expect(screen.getByText('剑啸九天/游戏币')).toBeOnTheScreen();

  await change('剑啸九天', { isShowCallBack, isSelectedServe: false });
  expect(screen.queryByRole('tab')).toBeNull();

  await change('剑啸九天', {
    isShowCallBack,
    isSelectedServe: false,
    gameServeSelectedRoute: [],
    selectGoodType: goodsTypeNamed(game, '点券'),
  });
  expect(screen.getAllByRole('tab')).toHaveLength(1);
  expect(isShowCallBack.mock.calls).toEqual([[true], [false], [true]]);
});

test('loads a tab whenever it is opened, and nothing for a child type', async () => {
  const shopAttributeIdentifyList = { jyfs: ['a&b'] };
  await show('剑啸九天', { shopAttributeIdentifyList });
  await change('剑啸九天', { shopAttributeIdentifyList, chlidGoodsType: { Name: '上品' } });
  for (const name of ['热卖商城', '极速收货', '热卖商城'])
    await userEvent.press(screen.getByRole('tab', { name }));
  await settle();

  const filters = (endpoint: typeof offersApi.mallList | typeof offersApi.receiveList) =>
    sandbox.calls(endpoint).map(({ query }) => query.shopAttributeIdentifyList);
  expect(sandbox.calls(mallConfigApi.channels)).toHaveLength(1);
  expect(filters(offersApi.mallList)).toEqual(['{"jyfs":["a&b"]}', '{"jyfs":["a&b"]}']);
  expect(filters(offersApi.receiveList)).toEqual([undefined]);
});

test("never offers one server's coins under another's title", async () => {
  await show();
  await userEvent.press(screen.getByRole('tab', { name: '极速收货' }));
  const release = sandbox.hold(offersApi.mallList);
  await userEvent.press(screen.getByRole('tab', { name: '热卖商城' }));
  await settle();

  sandbox.override(offersApi.mallList, { code: 1, message: '繁忙' });
  await change('烟雨江南');
  release();
  await settle();
  expect(screen.getByText('烟雨江南/游戏币')).toBeOnTheScreen();
  expect(screen.queryByRole('button', { name: '购买' })).toBeNull();

  sandbox.override(mallConfigApi.channels, { code: 1, message: '繁忙' });
  await change('剑啸九天');
  expect(screen.queryByText('烟雨江南/游戏币')).toBeNull();
});

test('sells nothing of the former server while the offers of the next one load', async () => {
  await show();
  expect(screen.getAllByRole('button', { name: '购买' }).length).toBeGreaterThan(0);
  sandbox.hold(mallConfigApi.channels);
  await change('烟雨江南');
  expect(screen.getByText('烟雨江南/游戏币')).toBeOnTheScreen();
  expect(screen.queryByRole('button', { name: '购买' })).toBeNull();
});

test('loads what has failed again when the app is back in front, and shows a refusal once', async () => {
  jest.useFakeTimers();
  sandbox.override(mallConfigApi.channels, { code: 1, message: '繁忙', times: 2 });
  sandbox.override(offersApi.mallList, { drop: true, times: 1 });
  await show();
  expect(screen.queryByRole('tab')).toBeNull();
  expect(await awaitedToasts()).toEqual(['繁忙']);

  await passTime(5000);
  await leaveAndReturn();
  expect(await awaitedToasts()).toEqual([]);
  await leaveAndReturn();
  expect(screen.getAllByRole('tab')).toHaveLength(2);
  expect(screen.queryByRole('button', { name: '购买' })).toBeNull();

  await leaveAndReturn();
  await leaveAndReturn();
  expect(screen.getAllByRole('button', { name: '购买' }).length).toBeGreaterThan(0);
  expect(sandbox.calls(offersApi.mallList)).toHaveLength(2);
});

test('shows no error for offers that fail to load in an automatic retry', async () => {
  jest.useFakeTimers();
  sandbox.override(mallConfigApi.channels, { drop: true, times: 1 });
  sandbox.override(offersApi.mallList, { drop: true });
  await show();
  await passTime(11_000);
  expect(sandbox.calls(offersApi.mallList)).toHaveLength(1);
  expect(shownToasts()).toEqual([]);
});

test('checks an offer again, once for any number of taps, and says what stands in the way', async () => {
  await show();
  const release = sandbox.hold(offersApi.mallDetail);
  await pressButton('购买', 5);
  await pressButton('购买', 0);
  release();
  expect(await screen.findByText('商品已被卖家编辑')).toBeOnTheScreen();
  expect(sandbox.calls(offersApi.mallDetail)).toHaveLength(1);

  await pressButton('购买', 6);
  expect(screen.getByText('商品已下架')).toBeOnTheScreen();

  sandbox.override(offersApi.mallDetail, { code: 1, message: '繁忙', times: 1 });
  await pressButton('购买', 0);
  expect(await screen.findByText('繁忙')).toBeOnTheScreen();

  await userEvent.press(screen.getByRole('tab', { name: '极速收货' }));
  await settle();
  await pressButton('出货', 2);
  expect(screen.getByText('收货数量已满或已下架')).toBeOnTheScreen();

  sandbox.override(gamesApi.model, {
    data: { Id: game.Id, Name: game.Name, IsClose: true, CanTrade: false },
  });
  await pressButton('出货', 0);
  expect(screen.getByText('游戏官方正在维护中')).toBeOnTheScreen();
});

test("keeps a typed quantity through the list's redraws, and starts again with a new list of offers", async () => {
  await show();
  const quantity = () => screen.getAllByLabelText('购买数量')[1] ?? screen.root;
  fireEvent.changeText(quantity(), '15700');
  await change('剑啸九天', { chlidGoodsType: { Name: '上品' } });
  expect(screen.getByText('¥200')).toBeOnTheScreen();

  await change('剑啸九天', { shopAttributeIdentifyList: {} });
  expect(quantity()).toHaveDisplayValue('1000');
});

test('a press orders the corrected quantity, though a phone leaves the field only afterwards', () => {
  const offer = {
    SalesQuantity: 100,
    SalesAmount: 1,
    KucunNum: 950,
    MinJsNum: 100,
    SingleUnitPrice: 100,
  } as Offer;
  const onTrade = jest.fn();
  render(<OfferRow offer={offer} type={Channel.Mall} onTyping={() => {}} onTrade={onTrade} />);
  for (const typed of ['150', '1000']) {
    fireEvent(screen.getByLabelText('购买数量'), 'focus');
    fill('购买数量', typed);
    tap('button', '购买');
    fireEvent(screen.getByLabelText('购买数量'), 'blur');
  }
  tap('button', '购买');

  expect(onTrade.mock.calls).toEqual([
    [offer, '100'],
    [offer, '950'],
    [offer, '950'],
  ]);
  expect(screen.getByText('购买数量必须是100的倍数！')).toBeOnTheScreen();
});
