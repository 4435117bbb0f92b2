import { act, fireEvent, screen } from '@testing-library/react-native';
import { Platform } from 'react-native';
import { FieldType } from '#/core/api/form/codes';
import { generalFormApi } from '#/core/api/form/generalForm';
import { gameInfoApi } from '#/core/api/game/gameInfo';
import { quickPublishApi } from '#/core/api/goods/quickPublish';
import { OrderDealType } from '#/core/api/order/codes';
import { uploadApi } from '#/core/api/upload/upload';
import { appEvents } from '#/core/events/appEvents';
import { appState } from '#/core/platform/appState';
import { run } from '#/testing/hub';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { button, choose, expectTexts, fill, press } from '#/testing/steps';
import { passTime, settle } from '#/testing/time';

/** The first rows of the seller's list. */
enum Row {
  Coins = 0,
  Account = 2,
  EveryServer = 3,
}

const held = () => sandbox.world.presets.of(sandbox.world.users.named('seller'));
const openList = (account = 'seller') => renderApp({ account, route: 'QuickPublishSet' });

async function pressIn(row: Row, name: string) {
  const target = screen.getAllByRole('button', { name })[row];
  if (!target) throw new Error(`Row ${row} has no "${name}"`);
  fireEvent.press(target);
  await settle();
}

test('each preset opens the form of its goods, with its account', async () => {
  const [coins, , account, everyServer] = held();
  const app = await openList();
  expectTexts('全区全服');

  await pressIn(Row.Coins, '出售');
  await app.expectRoute('PublishGameCoins', {
    title: '我要卖',
    lastId: coins?.lastId,
    childGoodsTypeId: null,
    quickPublishId: coins?.quickId,
  });
  await app.navigate('QuickPublishSet');
  await pressIn(Row.EveryServer, '出售');
  await app.expectRoute('PublishGameEquipments', {
    lastId: everyServer?.lastId,
    gameId: everyServer?.lastId,
  });

  await app.navigate('QuickPublishSet');
  await pressIn(Row.Account, '出售');
  await app.expectRoute('webView', {
    url: expect.stringContaining(`DealType=3&quickId=${account?.quickId}`),
  });
});

test('presets show without their games if these fail to load, and work once the app is back', async () => {
  const app = await renderApp({ account: 'seller' });
  sandbox.override(gameInfoApi.rows, { drop: true, times: 1 });
  await app.navigate('QuickPublishSet');
  const [sell] = screen.getAllByRole('button', { name: '出售' });
  expect(sell).toBeDisabled();
  expect(screen.queryByText('-')).toBeNull();

  act(() => appState.set('background'));
  act(() => appState.set('active'));
  await settle();
  expect(screen.getAllByRole('button', { name: '出售' })[0]).toBeEnabled();

  sandbox.override(gameInfoApi.rows, { drop: true });
  await run(() => appEvents.emit('QuickPublishSetForm'));
  expect(screen.getAllByRole('button', { name: '出售' })[0]).toBeEnabled();
});

test('a deleted preset leaves the list, and a frozen seller learns why nothing opens', async () => {
  const count = held().length;
  const frozen = sandbox.world.users.named('frozen-seller');
  const [first] = held();
  if (first) sandbox.world.presets.save(frozen, first);

  await openList('frozen-seller');
  await press('出售');
  expectTexts('您的账户发布商品功能已被冻结！');
  await press('确定');
  await press('删除');
  expectTexts('记录已删除！', '什么都没找到呢～');
  expect(held()).toHaveLength(count);
});

describe('an edited preset', () => {
  async function open() {
    const app = await openList();
    await pressIn(Row.Coins, '编辑');
    return app;
  }

  test('is saved with its account, and shows in the list', async () => {
    jest.useFakeTimers();
    const [preset] = held();
    const app = await open();
    fill('游戏账号', 'new name');
    await press('保存');
    expectTexts('账号文本未正确填写');
    expect(sandbox.calls(quickPublishApi.edit)).toEqual([]);

    fill('游戏账号', 'newname');
    await press('保存', 2);
    await passTime(1500);
    expect(sandbox.calls(quickPublishApi.edit)).toMatchObject([
      {
        body: {
          Id: preset?.id,
          LastId: preset?.lastId,
          GoodsType: preset?.goodsTypeId,
          DealType: '1',
          Data: [{ FldValue: 'newname' }, {}, {}, {}],
        },
      },
    ]);
    await app.expectRoute('QuickPublishSet');
    expectTexts('newname');
  });

  test('shows in the list although the answer was lost, as does its deletion', async () => {
    const count = held().length;
    sandbox.override(quickPublishApi.edit, { loseAnswer: true });
    sandbox.override(quickPublishApi.remove, { loseAnswer: true });
    const app = await open();
    fill('游戏账号', 'newname');
    await press('保存');
    await app.expectRoute('QuickPublishSetForm');
    await press('返回');
    expectTexts('newname');

    await pressIn(Row.Coins, '删除');
    expect(held()).toHaveLength(count - 1);
    expect(screen.queryByText('newname')).toBeNull();
  });

  test('is saved with a picture that was still uploading', async () => {
    const picture = { FldGuid: 'shot', FldName: '角色截图', FldType: FieldType.Picture, IsRequired: 0 };
    sandbox.override(generalFormApi.get, { data: [picture] });
    await open();
    const release = sandbox.hold(uploadApi.uploadFile);
    await press('上传角色截图');
    if (Platform.OS === 'ios') await press('从相册选择');
    await press('保存');
    expect(sandbox.calls(quickPublishApi.edit)).toEqual([]);
    release();
    await settle();
    expect(sandbox.calls(quickPublishApi.edit)).toMatchObject([
      { body: { Data: [{ FldId: 'shot', FldValue: expect.stringMatching(/./) }] } },
    ]);
  });

  test('cannot be saved before its values have arrived, nor with a required one missing', async () => {
    sandbox.override(quickPublishApi.detail, { code: 1, message: '系统繁忙', times: 1 });
    await open();
    expect(button('保存')).toBeDisabled();
    await press('重新加载');
    expect(button('保存')).toBeEnabled();
    fill('游戏密码', ' ');
    expect(button('保存')).toBeDisabled();
  });

  test('is not emptied where the service has no form for it', async () => {
    sandbox.override(generalFormApi.get, { data: [] });
    await open();
    expectTexts('该交易类型不能保存账号');
    expect(button('保存')).toBeDisabled();
  });

  test('starts an empty account with each choice of a deal type, and drops the form of an earlier one', async () => {
    await open();
    const release = sandbox.hold(generalFormApi.get);
    await choose('radio', '卖家发货');
    await choose('radio', '客服代发');
    release();
    await settle();
    expect(sandbox.calls(generalFormApi.get).at(-1)?.query).toMatchObject({
      ObjectType: String(OrderDealType.ServiceDelivery),
    });
    expect(screen.getByLabelText('游戏账号')).toHaveProp('value', '');
    expect(button('保存')).toBeDisabled();
  });
});
