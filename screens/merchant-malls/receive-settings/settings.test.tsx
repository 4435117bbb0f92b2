import { fireEvent, screen } from '@testing-library/react-native';
import { receiveConfigApi } from '#/core/api/goods/receiveConfig';
import { merchantInfoApi } from '#/core/api/merchant/merchantInfo';
import { GAMES } from '#/sandbox/world/catalogue/games';
import { goodsTypeNamed } from '#/sandbox/world/catalogue/lookups';
import { OFFERS } from '#/sandbox/world/goods/offers';
import { listenTo } from '#/testing/events';
import { receivingItem } from '#/testing/merchantOffers';
import { leaveAndReturn } from '#/testing/phone';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { button, choose, expectTexts, fill, press } from '#/testing/steps';
import { settle } from '#/testing/time';

const { flagship } = GAMES;
const account = 'merchant';
const item = receivingItem(OFFERS.receivingOffShelf);
const saved = () => sandbox.calls(receiveConfigApi.save).map(({ body }) => body);

test('the first settings go under the child type, and the event names the goods type', async () => {
  const goodsTypeId = goodsTypeNamed(flagship, '灵石').Id;
  const goodsTypeId_z = goodsTypeNamed(flagship, '上品灵石').Id;
  const app = await renderApp({
    account,
    route: 'NoReceiveSetting',
    params: {
      quFuName: '苍穹剑歌/电信一区/剑啸九天/',
      goodsTypeIdName: '上品灵石',
      gameId: flagship.Id,
      goodsTypeId,
      goodsTypeId_z,
    },
  });
  const heard = listenTo('ReceiveSetting');
  expect(screen.queryByText('暂无收货设置')).toBeNull();
  expectTexts('苍穹剑歌/电信一区/剑啸九天', '00:00-24:00');
  fill('交易地点1', '  ');
  fill('交易地点2', '新手村');
  await choose('checkbox', '邮寄');
  await choose('checkbox', '摆摊');
  expect(button('下一步')).toBeDisabled();
  fill('交易地点1', '主城');
  await press('下一步', 2);

  expect(saved()).toEqual([
    {
      GameId: flagship.Id,
      GoodsType: goodsTypeId_z,
      Address1: '主城',
      Address2: '新手村',
      StartTime: 0,
      EndTime: 24,
      DealWays: ['摆摊', '邮寄'],
    },
  ]);
  expect(heard.mock.calls).toEqual([[{ gameId: flagship.Id, goodsTypeId }]]);
  await app.expectRoute('Home');
});

test('stored settings show once they are there, and are kept when the merchant is suspended', async () => {
  const release = sandbox.hold(receiveConfigApi.get);
  const app = await renderApp({ account, route: 'ReceiveSetting', params: { item } });
  expect(screen.queryByLabelText('交易地点1')).toBeNull();
  release();
  await settle();
  expect(screen.getByLabelText('交易地点1')).toHaveDisplayValue('主城仓库');

  await press('交易时间 08:00-24:00');
  // The form has a button of that name, too.
  const [, sure] = screen.getAllByRole('button', { name: '确定' });
  if (sure) fireEvent.press(sure);
  await settle();
  await choose('checkbox', '当面');
  sandbox.override(merchantInfoApi.get, { data: { OpenStatus: 0 }, times: 1 });
  await press('确定');
  expectTexts('您没有商家权限或暂停营业中！');
  expect(saved()).toEqual([]);

  await press('确定');
  expect(saved()).toMatchObject([{ StartTime: '08', EndTime: '24', DealWays: ['邮寄'] }]);
  expectTexts('保存成功');
  await app.expectRoute('Home');
});

test('settings that could not be loaded are not replaced by empty ones', async () => {
  sandbox.override(receiveConfigApi.get, { code: 1, message: '服务繁忙', times: 1 });
  await renderApp({ account, route: 'ReceiveSetting', params: { item } });
  expect(await screen.findByText('服务繁忙')).toBeOnTheScreen();
  expect(screen.queryByText('确定')).toBeNull();
  await leaveAndReturn();
  expect(button('确定')).toBeEnabled();
});
