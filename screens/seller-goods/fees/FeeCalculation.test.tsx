import { fireEvent, screen } from '@testing-library/react-native';
import { goodsTypesApi } from '#/core/api/game/goodsTypes';
import { routesApi } from '#/core/api/game/routes';
import { feesApi } from '#/core/api/order/fees';
import { GAMES } from '#/sandbox/world/catalogue/games';
import { goodsTypeNamed, nodeNamed } from '#/sandbox/world/catalogue/lookups';
import { render } from '#/testing/render';
import { sandbox } from '#/testing/sandbox';
import { button, expectTexts, press, tap } from '#/testing/steps';
import { passTime, settle } from '#/testing/time';
import { FeeCalculation } from './FeeCalculation';

const { flagship } = GAMES;
const TO_SERVERS = ['网络游戏', flagship.Name, '电信一区'];

const labelsOf = (role: string) => screen.queryAllByRole(role).map((each) => each.props.accessibilityLabel);
const levels = () => labelsOf('tab').filter((label) => / /.test(label));
const options = () => labelsOf('radio');

async function choose(...names: string[]) {
  for (const name of names) {
    tap('radio', name);
    await passTime(1000);
  }
}

async function openLevel(name: string) {
  tap('tab', new RegExp(`^${name} `));
  await passTime(1000);
}

async function enter(...keys: (string | RegExp)[]) {
  for (const key of keys) await press(key);
}

const openSheet = () => press('请选择游戏区服');

beforeEach(() => {
  jest.useFakeTimers();
  render(<FeeCalculation />);
});

describe('the calculator', () => {
  test('works out the fee of an amount under a complete condition, and then only resets', async () => {
    await press('商品类型');
    expect(screen.queryByText('选择查询条件')).toBeNull();
    await enter('0', '.', '计算');
    expectTexts('订单金额必须大于 0 ！');
    await enter('清空', '1', '0', '0', '.', '计算');
    expectTexts('请选择完整查询条件！');

    await openSheet();
    await choose(...TO_SERVERS, '剑啸九天', '装备', '武器', '卖家发货', '押金赔付');
    expectTexts('苍穹剑歌/电信一区/剑啸九天', '装备/武器', '卖家发货', '押金赔付');
    await enter('计算');
    expect(sandbox.calls(feesApi.fee)).toMatchObject([
      {
        body: {
          LastId: nodeNamed(flagship, '剑啸九天').Id,
          GameGoodsTypeId: goodsTypeNamed(flagship, '装备').Id,
          ChargeType: 1,
          AddedServiceType: ['17'],
          OrderMoney: '100.',
        },
      },
    ]);
    expectTexts('手续费', '6.00');
    expect(sandbox.calls(routesApi.levels)).toMatchObject([{ query: { GameId: flagship.Id } }]);
    expect(sandbox.calls(goodsTypesApi.list)[0]).toMatchObject({ query: { IsShowLinkType: 'false' } });

    for (const key of ['1', '.', '删除', '清空', '押金赔付', /^苍穹剑歌/]) expect(button(key)).toBeDisabled();
    await enter('计算');
    expectTexts('请复位后再查询！');
    await enter('复位');
    expectTexts('订单金额', '请选择游戏区服', '商品类型', '订单类型', '增值服务');
    await openSheet();
    expect(levels()).toHaveLength(4);
  });

  test('shows no fee of an amount or a condition that has changed since', async () => {
    await openSheet();
    await choose(...TO_SERVERS, '剑啸九天', '游戏币', '客服代发', '普通交易');
    for (const key of ['5', '复位']) {
      const release = sandbox.hold(feesApi.fee);
      await enter('8', '计算', key);
      release();
      await settle();
      expectTexts('订单金额');
    }
    expect(sandbox.calls(feesApi.fee)).toHaveLength(2);
  });

  test('takes back a fee when the condition changes in the sheet that was open as it came', async () => {
    await openSheet();
    await choose(...TO_SERVERS, '剑啸九天', '游戏币', '客服代发', '普通交易');
    const release = sandbox.hold(feesApi.fee);
    await enter('8', '计算', /^苍穹剑歌/);
    release();
    await settle();
    await choose('网络游戏');
    expectTexts('手续费');
    await choose(GAMES.noRoute.Name);
    expectTexts('订单金额');
  });

  test('prices no game with the server of another', async () => {
    await openSheet();
    await choose(...TO_SERVERS, '剑啸九天', '游戏币', '客服代发', '普通交易');
    await press(/^苍穹剑歌/);
    const unfinished = GAMES.noRoute.levels.map((level) => ({ ...level, IsLast: false }));
    sandbox.override(routesApi.levels, { data: unfinished, times: 1 });
    await choose('网络游戏', GAMES.noRoute.Name, '材料', '客服代发', '普通交易');
    await enter('8', '计算');
    expectTexts(GAMES.noRoute.Name, '请选择完整查询条件！');

    await press(GAMES.noRoute.Name);
    await choose('网络游戏', GAMES.noRoute.Name, '材料', '客服代发', '普通交易');
    await enter('计算');
    expectTexts('手续费', '0.40');
  });

  test('forgets the condition, but not the amount, when the sheet is left', async () => {
    await enter('8');
    await openSheet();
    await choose(...TO_SERVERS);
    await press('返回');
    expectTexts('请选择游戏区服', '订单金额');
    expect(screen.getAllByText('8')).toHaveLength(2);
  });
});

describe('the sheet', () => {
  beforeEach(openSheet);

  test('leaves out the child types of a goods type that has none, and what hung under an earlier choice', async () => {
    await choose(...TO_SERVERS, '剑啸九天', '装备');
    expect(levels()).toContain('商品子类 请选择');
    await openLevel('商品类型');
    expect(screen.getByRole('radio', { name: '装备' })).toBeChecked();
    await choose('游戏币');
    expect(levels().slice(-3)).toEqual(['商品类型 游戏币', '订单类型 请选择', '增值服务 请选择']);
    await choose('卖家发货');
    expect(options()).toEqual(['普通交易']);
    await press('确定');
    expectTexts('您有关键项未选择');

    await openLevel('游戏区');
    await choose('电信二区');
    expect(levels().slice(2, 5)).toEqual(['游戏区 电信二区', '游戏服 请选择', '商品类型 请选择']);
    await openLevel('商品类型');
    expect(options()).toContain('碧海潮生');
  });

  test('stays where it is when there is nothing below a choice', async () => {
    await choose('网络游戏');
    fireEvent.changeText(screen.getByPlaceholderText('请输入搜索内容'), '档案');
    await choose(GAMES.noLevels.Name);
    expectTexts('没有可选择的路由！');
    await choose(flagship.Name, '怀旧专区');
    expectTexts('没有可选择的区服！');
    await choose('电信一区');
    expect(options()).toContain('剑啸九天');
  });

  test('can be used again after a failed load', async () => {
    await choose(...TO_SERVERS);
    sandbox.override(goodsTypesApi.list, { drop: true, times: 1 });
    await choose('剑啸九天');
    await choose('烟雨江南');
    expect(levels()).toContain('游戏服 烟雨江南');
    sandbox.override(goodsTypesApi.list, { drop: true, times: 1 });
    await choose('游戏币');
    await openLevel('商品子类');
    expect(levels()).toContain('订单类型 请选择');
    expect(options()).toContain('客服代发');
  });

  test('opens nothing below a game whose route is still on its way', async () => {
    await choose('网络游戏');
    const release = sandbox.hold(routesApi.levels);
    await choose(flagship.Name);
    await openLevel('订单类型');
    release();
    await settle();
    expect(options()).toContain('电信一区');
  });

  test('drops the options of a level that has been left in the meantime', async () => {
    await choose('网络游戏', flagship.Name);
    const release = sandbox.hold(routesApi.nodes);
    await choose('电信一区');
    await openLevel('游戏类型');
    release();
    await settle();
    expect(options()).toEqual(['手机游戏', '网络游戏']);
  });

  test('searches names in any letter case, also by what was typed before they came', async () => {
    await choose('网络游戏', flagship.Name);
    const release = sandbox.hold(routesApi.nodes);
    await choose('电信一区');
    fireEvent.changeText(screen.getByPlaceholderText('请输入搜索内容'), 'vip');
    release();
    await settle();
    expect(options()).toEqual(['VIP体验服']);
    await press('清除');
    expect(options()).toContain('剑啸九天');
  });
});
