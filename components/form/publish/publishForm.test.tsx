import { fireEvent, screen, within } from '@testing-library/react-native';
import { GAMES } from '#/sandbox/world/catalogue/games';
import { goodsTypeNamed, nodeNamed } from '#/sandbox/world/catalogue/lookups';
import { FULL_FORMS_GAME } from '#/sandbox/world/forms/forms';
import { PublishHost } from '#/testing/PublishHost';
import { render } from '#/testing/render';
import { sandbox } from '#/testing/sandbox';
import { fill } from '#/testing/steps';
import { passTime } from '#/testing/time';

/** Outlasts the throttles of the server chooser and of "下一步". */
const PAUSE_MS = 1500;

const ALL_ROWS = {
  gameId: FULL_FORMS_GAME.Id,
  lastId: nodeNamed(FULL_FORMS_GAME, '广东2区').Id,
  goodsTypeId: goodsTypeNamed(FULL_FORMS_GAME, '游戏币').Id,
};
const FEW_ROWS = {
  gameId: GAMES.flagship.Id,
  lastId: nodeNamed(GAMES.flagship, '剑啸九天').Id,
  goodsTypeId: goodsTypeNamed(GAMES.flagship, '游戏币').Id,
};

async function press(role: 'button' | 'radio' | 'checkbox' | 'switch', name: string | RegExp) {
  fireEvent.press(screen.getByRole(role, { name }));
  await passTime(PAUSE_MS);
}
const findings = () => screen.queryAllByRole('alert').map(({ props }) => props.children);

async function openAsNewSeller(goods: typeof ALL_ROWS) {
  jest.useFakeTimers();
  await sandbox.signIn('seller');
  const onPublish = jest.fn();
  render(<PublishHost goods={goods} onPublish={onPublish} />);
  await passTime(500);
  expect(screen.getByTestId('web-view').props.source.html).toContain('卖家防骗提醒');
  expect(screen.getByRole('button', { name: '我已阅读以上消息（9）' })).toBeDisabled();
  await passTime(10_000);
  await press('button', '我已阅读以上消息');
  return onPublish;
}

async function chooseBindings(...names: string[]) {
  await press('button', '账号绑定');
  for (const name of names) await press('checkbox', name);
  await press('button', '确定');
}

async function answer(option: RegExp) {
  await press('button', '下一步');
  await press('radio', option);
  await press('button', '确定');
}

test('an empty form shows a finding on each required row, and each goes as its row is filled', async () => {
  const onPublish = await openAsNewSeller(ALL_ROWS);
  await press('button', '下一步');

  const pick = async (row: string, ...options: (string | RegExp)[]) => {
    await press('button', row);
    for (const option of options) await press('radio', option);
  };
  const rows: [finding: string, fill: () => unknown][] = [
    ['请选择', () => chooseBindings('微信', '手机')],
    ['请填写', () => fill('游戏账号', 'hero01')],
    ['请填写', () => fill('游戏密码', 'secret')],
    ['请选择', () => pick('角色职业', '法师')],
    ['请选择', () => pick('角色所在区服', '上海区', '上海2区')],
    ['请选择', () => pick('互通区服', /广东1区/)],
    ['请上传', () => press('button', '上传角色截图')],
  ];
  for (const [done, [, fill]] of rows.entries()) {
    expect(findings()).toEqual(rows.slice(done).map(([finding]) => finding));
    await fill();
  }
  expect(findings()).toEqual([]);
  expect(screen.getByText('微信,手机')).toBeOnTheScreen();

  await answer(/拒绝/);
  const values = ['hero01', 'secret', '法师', '上海区/上海2区', /广东1区$/, /^[^/]+\/\/./, '', ''];
  expect(onPublish.mock.lastCall[0]).toMatchObject({
    bindings: [3, 0],
    values: values.map((value) => ({
      FldValue: typeof value === 'string' ? value : expect.stringMatching(value),
    })),
  });
});

test('hours, protection, insurance and the card are set, and only the right answer publishes', async () => {
  const onPublish = await openAsNewSeller(FEW_ROWS);
  await chooseBindings('手机');
  fill('游戏账号', 'hero01');
  fill('游戏密码', 'secret');

  await press('button', '方便交易时间');
  fireEvent.press(within(screen.getByLabelText('结束时间')).getByText('02:00'));
  await press('button', '确定');
  await press('switch', '安全保障');
  await press('radio', '延迟15天');
  expect(screen.getByText('资金延迟15天')).toBeOnTheScreen();

  fill('售价', '300');
  expect(screen.getAllByRole('checkbox')).toHaveLength(3);
  await press('checkbox', '永久包赔 36.00元');
  fill('售价', '100');
  expect(screen.getByText('保费12.00')).toBeOnTheScreen();
  fill('售价', '99.99');
  expect(screen.getByText('保费无')).toBeOnTheScreen();
  fill('售价', '9');
  expect(screen.queryByText('交易安全险')).toBeNull();
  fill('售价', '100');
  expect(screen.queryByRole('checkbox', { checked: true })).toBeNull();

  await press('radio', '我的银行卡');
  await press('button', /换卡/);
  await press('button', '招商银行 尾号3308');
  expect(screen.getByText('招商银行 **** 3308')).toBeOnTheScreen();

  await answer(/转账/);
  expect(onPublish).not.toHaveBeenCalled();
  await answer(/拒绝/);
  expect(onPublish.mock.calls).toMatchObject([
    [{ start: '08:00', end: '02:00', isProtected: true, period: 1, insuranceId: null, destination: 1 }],
  ]);
});
