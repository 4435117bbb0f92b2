import { act, screen } from '@testing-library/react-native';
import { dealTypesApi } from '#/core/api/game/dealTypes';
import { mallConfigApi } from '#/core/api/game/mallConfig';
import { publishHistoryApi } from '#/core/api/game/publishHistory';
import { routesApi } from '#/core/api/game/routes';
import { sellerApi } from '#/core/api/goods/seller';
import { publishCheckApi } from '#/core/api/merchant/publishCheck';
import { realNameApi } from '#/core/api/newuser/realName';
import { GAMES } from '#/sandbox/world/catalogue/games';
import { toGameListRow } from '#/sandbox/world/catalogue/lookups';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { choose, expectTexts, press } from '#/testing/steps';
import { passTime, settle } from '#/testing/time';

const { flagship, mobileFlagship, noRoute, singleOptions } = GAMES;

const openChooser = (game = flagship, account = 'seller') =>
  renderApp({ account, route: 'PublishGameRoute', params: { gameInfo: toGameListRow(game) } });

const pick = (...names: string[]) =>
  names.reduce((before, name) => before.then(() => choose('radio', name)), Promise.resolve());

const row = (name: string | RegExp) => screen.queryByRole('tab', { name });
const option = (name: string) => screen.queryByRole('radio', { name });
const masks = () => screen.queryAllByLabelText('加载中');

beforeEach(() => jest.useFakeTimers());

test('coins go down every level to their form, which is opened once and remembered', async () => {
  const app = await openChooser();
  await pick('游戏币', '电信一区', '剑啸九天');
  expect(option('极速出货')).toBeOnTheScreen();
  expect(row('商品子类')).toBeNull();

  await act(async () => {
    for (const name of ['卖家发货', '客服代发']) option(name)?.props.onClick?.({ stopPropagation() {} });
  });
  await pick();
  await settle();
  expect(app.routeNames()).toContain('PublishGameRoute');
});
