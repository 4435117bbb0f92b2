import { screen } from '@testing-library/react-native';
import { publishHistoryApi } from '#/core/api/game/publishHistory';
import { OrderDealType } from '#/core/api/order/codes';
import { GAMES } from '#/sandbox/world/catalogue/games';
import { goodsTypeNamed, nodeNamed } from '#/sandbox/world/catalogue/lookups';
import { listenTo } from '#/testing/events';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { expectTexts, press, tap } from '#/testing/steps';
import { passTime, settle } from '#/testing/time';

const { flagship } = GAMES;
const GameLastId = nodeNamed(flagship, '剑啸九天').Id;

function remember(account: string, ...goodsTypes: string[]) {
  const seller = sandbox.world.sellers.of(sandbox.world.users.named(account));
  seller.publishChoices = goodsTypes.map((name) => ({
    GameLastId,
    GoodsTypeId: goodsTypeNamed(flagship, name).Id,
    TransactionType: OrderDealType.Mall,
  }));
}

beforeEach(() => jest.useFakeTimers());

test('names the five newest choices, and opens the form of one, which is then the newest', async () => {
  remember('seller', '武器', '游戏币', '材料', '灵石', '防具', '首饰');
  const app = await renderApp({ account: 'seller', route: 'PublishHistoryList' });
  expectTexts('苍穹剑歌/装备/武器/卖家发货/电信一区/剑啸九天');
  expect(screen.queryByText(/首饰/)).toBeNull();

  await press(/游戏币/, 2);
  const GoodsTypeId = goodsTypeNamed(flagship, '游戏币').Id;
  await app.expectRoute('PublishGameCoins', {
    title: '我要卖',
    gameId: flagship.Id,
    lastId: GameLastId,
    goodsTypeId: GoodsTypeId,
    childGoodsTypeId: GoodsTypeId,
  });
  expect(sandbox.calls(publishHistoryApi.add).map(({ body }) => body)).toEqual([
    { GameLastId, GoodsTypeId, TransactionType: OrderDealType.Mall },
  ]);
});

test('of two rows pressed at once the first opens, and only that is remembered', async () => {
  remember('seller', '账号', '游戏币');
  const app = await renderApp({ account: 'seller', route: 'PublishHistoryList' });
  tap('button', /账号/);
  tap('button', /游戏币/);
  await settle();
  await app.expectRoute('webView');
  expect(sandbox.calls(publishHistoryApi.add)).toMatchObject([
    { body: { GoodsTypeId: goodsTypeNamed(flagship, '账号').Id } },
  ]);
});

test('a frozen seller is told so', async () => {
  remember('frozen-seller', '游戏币');
  await renderApp({ account: 'frozen-seller', route: 'PublishHistoryList' });
  await press(/游戏币/);
  expectTexts('您的账户发布商品功能已被冻结！', '联系客服');
});

test('clearing empties the list and leaves, but closes nothing else for a user who has left already', async () => {
  const cleared = listenTo('ClearPublishHistory');
  remember('seller', '游戏币');
  const app = await renderApp({ account: 'seller', route: 'PublishHistoryList' });
  await press('清空历史选择');
  expectTexts('已清空发布记录', '暂无发布记录');
  expect(cleared).toHaveBeenCalledTimes(1);
  await passTime(3000);
  await app.expectRoute('Home');

  await app.navigate('PublishHistoryList');
  await press('清空历史选择');
  await press('返回');
  await app.navigate('CdkExchange');
  await passTime(3000);
  await settle();
  await app.expectRoute('CdkExchange');
});
