import { fireEvent, screen } from '@testing-library/react-native';
import { GoodsTypeProperty } from '#/core/api/game/goodsTypes';
import { publishingApi } from '#/core/api/goods/publishing';
import { OrderDealType } from '#/core/api/order/codes';
import { sellerSettingsApi } from '#/core/api/order/sellerSettings';
import { GAMES } from '#/sandbox/world/catalogue/games';
import { choiceOf } from '#/testing/publishing';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { fill, type Role, tap } from '#/testing/steps';
import { passTime } from '#/testing/time';

/** Longer than the throttles of the controls and the wait before the keypad. */
const PAUSE_MS = 1500;

async function press(role: Role, name: string | RegExp) {
  tap(role, name);
  await passTime(PAUSE_MS);
}

async function open(game = GAMES.flagship, server = '剑啸九天') {
  jest.useFakeTimers();
  sandbox.override(sellerSettingsApi.voiceNotify, { data: { HasPoppedUp: true } });
  const params = choiceOf(game, server, GoodsTypeProperty.Coins, OrderDealType.ServiceDelivery);
  await renderApp({ account: 'seller', route: 'PublishGameCoins', params });
  await passTime(500);
}

async function setPrice(text: string) {
  await press('button', '价格');
  const [, field] = screen.getAllByLabelText('价格');
  if (field) fireEvent.changeText(field, text);
  await press('button', '完成');
}

const findings = () => screen.queryAllByRole('alert').map(({ props }) => props.children);

test('an empty form shows a finding on each required row, and each goes as its row is filled', async () => {
  await open(GAMES.crossServer, '广东2区');
  await press('button', '确认发布');

  const pick = async (row: string, ...options: (string | RegExp)[]) => {
    await press('button', row);
    for (const option of options) await press('radio', option);
  };
  async function enterPrice() {
    const before = findings();
    await setPrice('');
    expect(findings()).toEqual(before);
    await setPrice('88');
  }
  const rows: [finding: string, fill: () => unknown][] = [
    ['请选择', () => press('radio', '邮寄交易')],
    ['请填写', () => fill('数量', '1000')],
    ['请填写', enterPrice],
    ['请填写', () => fill('游戏账号', 'hero01')],
    ['请填写', () => fill('游戏密码', 'secret')],
    ['请选择', () => pick('角色职业', '法师')],
    ['请选择', () => pick('角色所在区服', '上海区', '上海2区')],
    ['请选择', () => pick('互通区服', /广东1区/)],
    ['请上传', () => press('button', '上传角色截图')],
  ];
  for (const [done, [, fillRow]] of rows.entries()) {
    expect(findings()).toEqual(rows.slice(done).map(([finding]) => finding));
    await fillRow();
  }
  expect(findings()).toEqual([]);

  await press('checkbox', '同意用户服务协议');
  await press('button', '确认发布');
  await press('radio', /拒绝/);
  await press('button', '确定');
  const values = ['hero01', 'secret', '法师', '上海区/上海2区', /广东1区$/, /^[^/]+\/\/./, '', ''];
  expect(sandbox.calls(publishingApi.add)).toMatchObject([
    {
      body: {
        GeneraltFormInfo: {
          FormInfo: values.map((value) => ({
            FldValue: typeof value === 'string' ? value : expect.stringMatching(value),
          })),
        },
      },
    },
  ]);
});

test('the insurance follows the price, and goes with one that is too low for it', async () => {
  await open();
  fill('数量', '1000');
  expect(screen.queryByText('交易安全险')).toBeNull();
  await setPrice('300');
  await press('checkbox', '永久包赔 36.00元');
  await press('button', '明细');
  expect(screen.getByText('-¥ 36.00')).toBeOnTheScreen();

  await setPrice('100');
  expect(screen.getByText('-¥ 12.00')).toBeOnTheScreen();
  await setPrice('99.99');
  expect(screen.queryByText('保险费')).toBeNull();
  await setPrice('9');
  expect(screen.queryByText('交易安全险')).toBeNull();
});
