import { act, fireEvent, screen } from '@testing-library/react-native';
import { Platform } from 'react-native';
import { FieldType, FormObjectType } from '#/core/api/form/codes';
import { generalFormApi } from '#/core/api/form/generalForm';
import { interworkingApi } from '#/core/api/game/interworking';
import { routesApi } from '#/core/api/game/routes';
import { uploadApi } from '#/core/api/upload/upload';
import { type FormLayout, type FormRecord, findMissing } from '#/core/forms/records';
import { GAMES } from '#/sandbox/world/catalogue/games';
import { goodsTypeNamed, nodeNamed, routeOf, serversOf } from '#/sandbox/world/catalogue/lookups';
import { FULL_FORMS_GAME, formOf, NO_MALL_FORM_GAME } from '#/sandbox/world/forms/forms';
import { render } from '#/testing/render';
import { sandbox } from '#/testing/sandbox';
import { fill, tapHere } from '#/testing/steps';
import { passTime, settle } from '#/testing/time';
import { FormRows } from './FormRows';
import { OptionalRowsToggle, requiredFirst, useOptionalRows } from './publish/sections/optionalRows';
import type { RowVariants } from './rowTypes';
import { type Form, useForm } from './useForm';

const goods = {
  gameId: FULL_FORMS_GAME.Id,
  lastId: nodeNamed(FULL_FORMS_GAME, '广东2区').Id,
  goodsTypeId: goodsTypeNamed(FULL_FORMS_GAME, '游戏币').Id,
};
const query = { ObjectId: goods.gameId, TypeId: goods.goodsTypeId, ObjectType: FormObjectType.Buyer };

async function openForm(
  layout: FormLayout,
  options?: Partial<Parameters<typeof useForm>[0]>,
  variants?: RowVariants,
) {
  const drawHost = jest.fn<void, [Form]>();
  function Host() {
    const form = useForm({ layout, query, goods, ...options });
    drawHost(form);
    return <FormRows form={form} {...variants} />;
  }
  render(<Host />);
  await passTime(500);
  const form = () => drawHost.mock.lastCall?.[0] as Form;
  const submitted = (name: string) =>
    form().store.values()[form().fields.findIndex(({ FldName }) => FldName === name)]?.FldValue;
  return { form, submitted, drawHost };
}

async function press(role: 'button' | 'radio' | 'tab', name: string | RegExp, wait = 250) {
  fireEvent.press(screen.getByRole(role, { name }));
  await passTime(wait);
}
const offered = () => screen.getAllByRole('radio', { name: /区$|天$|南$|里$|场$|梅$|服$/ });
const tapBackground = async () => {
  fireEvent.press(screen.getByTestId('overlay-mask'));
  await passTime(250);
};

beforeEach(() => jest.useFakeTimers());

test.each(['confirm', 'compact'] as const)('a %s form takes pasted numbers as digits', async (layout) => {
  const field = (FldName: string, FldType: FieldType) => ({ FldGuid: FldName, FldName, FldType });
  const data = [field('手机号', FieldType.Mobile), field('银行卡号', FieldType.BankCard)];
  sandbox.override(generalFormApi.get, { data });
  const { submitted } = await openForm(layout);
  fill('手机号', '+86 138 0000 0000');
  fill('银行卡号', '6222 0212 3456 7890');
  expect([submitted('手机号'), submitted('银行卡号')]).toEqual(['13800000000', '6222021234567890']);
});

function openWithPassword(layout: FormLayout) {
  const record = { FldGuid: 'p', FldName: '游戏密码', FldType: FieldType.Secret };
  sandbox.override(generalFormApi.get, { data: [record] });
  return openForm(layout, { saved: [{ FldId: 'p', FldValue: '********' }] });
}

test('backspaces typed before the mask hides leave nothing of it', async () => {
  const { submitted } = await openWithPassword('publish');
  for (const left of ['*******', '******', '*****']) fill('游戏密码', left);
  expect(submitted('游戏密码')).toBe('');
});

test.each(['publish', 'compact'] as const)(
  'a stored password in a %s form is replaced whole, or stays as it is',
  async (layout) => {
    const { submitted } = await openWithPassword(layout);
    const field = () => screen.getByLabelText('游戏密码');

    fireEvent(field(), 'focus');
    expect(field()).toHaveProp('value', '');
    fireEvent(field(), 'blur');
    expect(field()).toHaveProp('value', '********');
    expect(submitted('游戏密码')).toBe('********');

    fireEvent(field(), 'focus');
    // The first keys can be typed before the mask hides.
    const keys = [
      ['********b', 'b'],
      ['********b*', 'b*'],
      ['*', '*'],
      ['*a', '*a'],
    ] as const;
    for (const [typed, kept] of keys) {
      fireEvent.changeText(field(), typed);
      expect(field()).toHaveProp('value', kept);
    }
    expect(submitted('游戏密码')).toBe('*a');
  },
);

test('a confirmation submits what each row was given, and the reminder that it never showed', async () => {
  const { submitted } = await openForm('confirm', {}, { bareAddresses: true });

  await press('button', '收货角色说明');
  expect(screen.getByText(/完整的角色名/)).toHaveStyle({ textAlign: 'left' });
  await press('button', '我知道了');
  fill('游戏密码', ' pass ');
  expect(screen.getByLabelText('游戏密码')).toHaveProp('secureTextEntry', true);
  await press('radio', '邮寄交易');
  await press('button', '角色职业');
  fill('搜索', '诗人');
  await press('radio', '吟游诗人');
  await press('button', '互通区服');
  await press('radio', /广东3区/);
  await press('button', '上传角色截图');

  expect(screen.queryByText(/防骗提醒/)).toBeNull();
  expect(
    ['游戏密码', '交易方式', '角色职业', '互通区服', '角色截图', '防骗提醒', '联系QQ'].map(submitted),
  ).toEqual([
    ' pass ',
    '邮寄交易',
    '吟游诗人',
    '地下城与勇士/广东区/广东3区',
    expect.stringMatching(/^(https:)?\/\//),
    expect.stringMatching(/^我已知晓/),
    '',
  ]);
});

test.each(['publish', 'wizard', 'confirm', 'compact'] as const)(
  'a keystroke in a %s form of thirty fields redraws one row',
  async (layout) => {
    const fields = Array.from({ length: 30 }, (_, row) => ({
      FldGuid: `f${row}`,
      FldName: `字段${row}`,
      FldType: FieldType.Text,
    }));
    sandbox.override(generalFormApi.get, { data: fields });
    const { drawHost, form } = await openForm(layout);
    // Each row reads its record's title when it is drawn. So this getter records which rows are drawn.
    const drawn = new Set<number>();
    form()
      .store.records()
      .forEach((record, row) => {
        const { FldName } = record;
        Object.defineProperty(record, 'FldName', { enumerable: true, get: () => drawn.add(row) && FldName });
      });
    drawHost.mockClear();

    fill('字段7', '甲');

    expect(screen.getByLabelText('字段7')).toHaveDisplayValue('甲');
    expect([...drawn]).toEqual([7]);
    expect(drawHost).not.toHaveBeenCalled();
  },
);

test('an empty publish form shows each finding until its row is filled', async () => {
  const { form, submitted } = await openForm('publish');
  await act(async () => form().store.showFindings(findMissing(form().store.records(), 'publish')));
  const count = (text: string) =>
    screen.queryAllByText(text).filter(({ props }) => props.role === 'alert').length;
  expect(['请填写', '请填等级', '请选择', '请上传'].map(count)).toEqual([5, 1, 5, 1]);

  fill('角色等级', '60');
  await press('button', '角色职业');
  await press('radio', '法师');
  await press('button', '互通区服');
  await press('radio', /广东1区/);
  await press('button', '角色所在区服');
  await press('radio', '上海区');
  await press('radio', '上海1区', 1500); // Too soon after the last tap.
  await press('radio', '上海2区');
  await press('button', '上传角色截图');

  expect(['请填写', '请填等级', '请选择', '请上传'].map(count)).toEqual([5, 0, 2, 0]);
  expect(['角色职业', '角色所在区服', '在线时段'].map(submitted)).toEqual(['法师', '上海区/上海2区', '']);

  const [fileId] = submitted('角色截图')?.split(/(?:https:)?\/\//) ?? [];
  sandbox.override(uploadApi.deleteFile, { code: 1, message: '删除失败', times: 1 });
  await press('button', '删除角色截图', 600);
  expect(screen.getByText('删除失败')).toBeOnTheScreen();
  await press('button', '删除角色截图');
  expect(sandbox.calls(uploadApi.deleteFile).map(({ body }) => body)).toEqual([
    { FileId: fileId },
    { FileId: fileId },
  ]);
  expect(submitted('角色截图')).toBe('');
});

test('a compact form takes the tenth option, a route without a button, and a second picture', async () => {
  const { form, submitted } = await openForm('compact');
  async function upload() {
    await press('button', '上传角色截图');
    if (Platform.OS === 'ios') await press('button', '从相册选择');
  }

  expect(screen.queryByText('机械师')).toBeNull();
  await press('button', '选择其他>');
  await press('radio', '机械师');
  await press('button', '角色所在区服');
  await tapHere('radio', '北京区');
  await tapHere('radio', '北京1区');
  await press('radio', '北京2区');
  expect(['角色职业', '角色所在区服', '防骗提醒'].map(submitted)).toEqual(['机械师', '北京区/北京2区', '']);

  await upload();
  const first = submitted('角色截图');
  const row = form().fields.findIndex(({ FldName }) => FldName === '角色截图');
  await act(async () => form().store.setValue(row, '//img.velmora.test/saved.png'));
  await press('button', '删除角色截图');
  expect(sandbox.calls(uploadApi.deleteFile)).toEqual([]);

  await upload();
  expect([first, '']).not.toContain(submitted('角色截图'));
  await press('button', '删除角色截图');
  expect(sandbox.calls(uploadApi.deleteFile)).toHaveLength(1);

  sandbox.override(uploadApi.uploadFile, { code: 1, message: '文件过大' });
  await upload();
  expect(screen.getByText(Platform.OS === 'ios' ? '上传失败' : '文件过大')).toBeOnTheScreen();
  expect(submitted('角色截图')).toBe('');
});

test('a tap beside the server list keeps a saved value that the list does not hold', async () => {
  sandbox.override(interworkingApi.servers, { data: [] });
  const FldId = formOf(query.ObjectType, query.ObjectId).find(
    ({ FldName }) => FldName === '互通区服',
  )?.FldGuid;
  const { submitted } = await openForm('compact', { saved: [{ FldId, FldValue: '旧区/旧服' }] });

  await press('button', '互通区服');
  expect(screen.getByRole('radio', { name: '无互通区服' })).not.toBeChecked();
  await tapBackground();

  expect(screen.queryByText('无互通区服')).toBeNull();
  expect(submitted('互通区服')).toBe('旧区/旧服');
});

test('an empty form falls back to another, after a row that the screen adds', async () => {
  const tradeType = { FldName: '交易方式', FldType: FieldType.ReadOnly, Value: '邮寄' };
  const options = {
    query: { ObjectId: NO_MALL_FORM_GAME.Id, TypeId: '', ObjectType: FormObjectType.Mall },
    fallbackType: FormObjectType.Buyer,
    prepare: (fields: FormRecord[]) => [tradeType, ...fields],
  };
  const { form } = await openForm('confirm', options, { hasReadOnlyLines: true });
  expect(screen.getByText('邮寄')).toBeOnTheScreen();
  expect(screen.getByLabelText('联系QQ')).toBeOnTheScreen();
  expect(form().store.values()[0]).toEqual({ FldValue: '邮寄' });
});

test('a field of type `ReadOnly` is typed where the screen adds no read-only row', async () => {
  sandbox.override(generalFormApi.get, {
    data: [{ FldGuid: 'f', FldName: '备注', FldType: FieldType.ReadOnly, IsRequired: 1 }],
  });
  const { submitted } = await openForm('confirm');
  fill('备注', '晚上在线');
  expect(submitted('备注')).toBe('晚上在线');
});

test('optional rows stand last and wait behind "更多选项", unless no row is required', async () => {
  function Host({ type }: { type: FormObjectType }) {
    const form = useForm({
      layout: 'publish',
      query: { ...query, ObjectType: type },
      prepare: requiredFirst,
    });
    const optional = useOptionalRows(form);
    return (
      <>
        {optional.toggle && <OptionalRowsToggle {...optional.toggle} />}
        <FormRows form={form} hides={optional.hides} />
      </>
    );
  }
  render(<Host type={FormObjectType.Buyer} />);
  await passTime(250);
  expect(screen.queryByText('在线时段')).toBeNull();
  await press('button', '更多选项');
  expect(screen.getAllByText(/^(在线时段|角色职业)$/).map(({ props }) => props.children)).toEqual([
    '角色职业',
    '在线时段',
  ]);
  await press('button', '收起');

  sandbox.override(generalFormApi.get, {
    data: [{ FldGuid: 'f', FldName: '备注', FldType: FieldType.Text }],
  });
  screen.rerender(<Host type={FormObjectType.Account} />);
  await passTime(250);
  expect(screen.getByText('备注')).toBeOnTheScreen();
  expect(screen.queryByText('更多选项')).toBeNull();
});

describe('the route picker', () => {
  test('searches, goes back a level, resets, and reports as far as the route goes', async () => {
    const { submitted } = await openForm('confirm');
    await press('button', '角色所在区服');
    fill('搜索', ' shanghai ');
    expect(offered()).toHaveLength(1);
    await press('radio', '上海区');
    expect(screen.getByPlaceholderText('搜索服')).toHaveDisplayValue('');
    await press('radio', '上海2区');
    fill('搜索', '2');
    await press('tab', /上海区/);
    expect(screen.getByRole('radio', { name: '上海区' })).toBeChecked();
    await press('radio', '四川区');
    await tapBackground();
    await press('button', '确定');
    expect(submitted('角色所在区服')).toBe('四川区');

    await press('button', '角色所在区服');
    await press('radio', '北京区');
    await press('button', '重置');
    await press('button', '关闭');
    expect(submitted('角色所在区服')).toBe('');
  });

  test('offers nothing of another level while one loads, comes late or fails', async () => {
    await openForm('confirm');
    await press('button', '角色所在区服');
    const release = sandbox.hold(routesApi.nodes);
    await press('radio', '上海区');
    expect(screen.queryByRole('radio', { name: '北京区' })).toBeNull();
    await press('button', '重置');
    release();
    await settle();
    expect(screen.queryByRole('radio', { name: '上海1区' })).toBeNull();

    sandbox.override(routesApi.nodes, { code: 1, message: '服务繁忙', times: 1 });
    await press('radio', '北京区');
    expect(screen.queryByRole('radio', { name: '上海区' })).toBeNull();
    await press('button', '重新加载');
    expect(screen.getByRole('radio', { name: '北京1区' })).toBeOnTheScreen();
  });

  test("confirms a long level among three servers, the goods' own among them", async () => {
    const lastId = nodeNamed(GAMES.flagship, '踏雪寻梅').Id;
    await openForm('confirm', { goods: { gameId: GAMES.flagship.Id, lastId, qu: '电信一区 | 踏雪寻梅' } });
    await press('button', '确认区服');
    await press('radio', '电信一区');
    expect(offered()).toHaveLength(3);
    expect(screen.getByRole('radio', { name: '踏雪寻梅' })).toBeOnTheScreen();
  });

  test('of the publish layout keeps later choices when a level is given the same option', async () => {
    await openForm('publish', { goods: { gameId: GAMES.mobileFlagship.Id } });
    const [first = '', second = ''] = [0, 1].map(
      (depth) => routeOf(serversOf(GAMES.mobileFlagship)[0]?.Id)[depth]?.Name,
    );
    await press('button', '角色所在区服');
    await press('radio', first, 1500);
    await press('radio', second, 1500);
    await press('tab', new RegExp(`：${first}$`));
    await press('radio', first);
    expect(screen.getByRole('radio', { name: second })).toBeChecked();
  });
});
