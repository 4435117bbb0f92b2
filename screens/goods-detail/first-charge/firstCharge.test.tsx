import { screen } from '@testing-library/react-native';
import { gameInfoApi } from '#/core/api/game/gameInfo';
import { denominationsApi } from '#/core/api/goods/denominations';
import { firstChargeApi } from '#/core/api/order/firstCharge';
import { FIRST_CHARGE_ACCOUNTS as ACCOUNTS } from '#/sandbox/world/firstChargeAccounts';
import { GOODS } from '#/sandbox/world/goods/seeds';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { press } from '#/testing/steps';
import { loadChargeGames } from './chargeGames';

const open = (account: string) =>
  renderApp({ account: 'buyer', route: 'FirstChargeVerification', params: { account } });

const verify = () => press('立即验证');

test('goes straight to the confirmation for one match, once, also after a network failure', async () => {
  sandbox.override(denominationsApi.list, { drop: true, times: 1 });
  const app = await open(ACCOUNTS.renewable);
  await verify();
  expect(screen.queryByText('此首充号暂无可续充商品')).toBeNull();

  const release = sandbox.hold(firstChargeApi.check);
  await verify();
  await verify();
  release();
  await app.expectRoute('NumChargeOrderSure', { shopNumber: GOODS.firstCharge, isXc: true });
  expect(sandbox.calls(firstChargeApi.check)).toHaveLength(2);
});

test('says when there is nothing to charge, or no match in a successful answer', async () => {
  await open(ACCOUNTS.notRenewable);
  await verify();
  expect(screen.getByText('此首充号暂无可续充商品')).toBeOnTheScreen();

  sandbox.override(firstChargeApi.check, { data: { Success: true, Data: [] } });
  await verify();
  expect(screen.getByText('您输入的首充账号不存在')).toBeOnTheScreen();
});

test('finds a game by an id that is written as a number', async () => {
  await sandbox.signIn('buyer');
  const ResultData = [{ LastId: 7, GameInfo: { GameInfo: { Name: '星渊幻想' } } }];
  sandbox.override(gameInfoApi.rows, { raw: { StatusCode: 0, StatusData: { ResultCode: 0, ResultData } } });
  const games = await loadChargeGames([{ Id: GOODS.firstCharge, LastId: '7', GoodsTypeId: '1' }]);
  expect(games).toMatchObject({ data: [{ Id: GOODS.firstCharge }] });
});

test('leaves out a game that the catalogue does not know', async () => {
  const LastId = sandbox.world.goods.get(GOODS.firstCharge)?.lastId;
  sandbox.override(gameInfoApi.rows, { data: [{ LastId, GameInfo: { GameInfo: { Name: '星渊幻想' } } }] });
  await open(ACCOUNTS.severalGames);
  await verify();
  expect(await screen.findByText('全区全服')).toBeOnTheScreen();
  expect(screen.queryByText('暂无续充商品')).toBeNull();
});
