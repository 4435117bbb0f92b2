/*
 * Mounts a form's rows in the wizard layout against a replaced field list and works them as a user
 * would. `draw` answers the field request with the given fields, mounts a host that owns the form,
 * and lets time pass before it returns. The tests then type, press and choose, and check either
 * the callback or the values in the form's store. They run on fake timers, which have to be set
 * before `draw` is called.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { FieldType, FormObjectType } from '#/core/api/form/codes';
import { type GeneralFormField, generalFormApi } from '#/core/api/form/generalForm';
import { interworkingApi } from '#/core/api/game/interworking';
import { render } from '#/testing/render';
import { sandbox } from '#/testing/sandbox';
import { choose, fill, press } from '#/testing/steps';
import { passTime } from '#/testing/time';
import { FormRows } from './FormRows';
import { type Form, useForm } from './useForm';

const field = (FldName: string, FldType: FieldType, details?: Partial<GeneralFormField>) => ({
  FldGuid: FldName,
  FldName,
  FldType,
  ...details,
});
const query = { ObjectId: 'game', TypeId: 'accounts', ObjectType: FormObjectType.Account };

async function draw(fields: GeneralFormField[], rows?: Partial<ComponentProps<typeof FormRows>>) {
  sandbox.override(generalFormApi.get, { data: fields });
  // Assigned on each render of `Host`, so the function returned below reads the form of the latest
  // render, not of the first.
  let form: Form | undefined;
  function Host() {
    form = useForm({ layout: 'wizard', query, goods: { lastId: 'server' } });
    return <FormRows {...rows} form={form} />;
  }
  render(<Host />);
  await passTime(500);
  return () => form?.store.values().map(({ FldValue }) => FldValue);
}

beforeEach(() => jest.useFakeTimers());

test('a text row reports its field when typing has ended, and a locked row takes no typing', async () => {
  const onEndEditing = jest.fn();
  await draw([field('游戏账号', FieldType.Text), field('游戏密码', FieldType.Secret)], {
    locks: ({ FldType }) => FldType === FieldType.Secret,
    onEndEditing,
  });

  fill('游戏账号', 'hero_7');
  expect(onEndEditing).not.toHaveBeenCalled();
  // Typing alone must not report; the event that ends the editing does, and its text is the
  // callback's first argument.
  fireEvent(screen.getByLabelText('游戏账号'), 'endEditing', { nativeEvent: { text: 'hero_7' } });
  await passTime(500);

  expect(onEndEditing).toHaveBeenCalledTimes(1);
  expect(onEndEditing).toHaveBeenCalledWith('hero_7', expect.objectContaining({ FldName: '游戏账号' }));
  expect(screen.getByLabelText('游戏密码')).toHaveProp('editable', false);
});

test('choices go out as their texts, whether made in the row or in a sheet', async () => {
  // Twelve texts, 职业0 to 职业11. The row doesn't show the last one, so the test has to go through
  // 选择其他> to reach it.
  const jobs = Array.from({ length: 12 }, (_, index) => `职业${index}`);
  sandbox.override(interworkingApi.servers, { data: [] });
  const submitted = await draw([
    field('角色职业', FieldType.Choice, { MFldDesc: jobs.join('|') }),
    field('防骗提醒', FieldType.Choice, { MFldDesc: '已知晓|不了解' }),
    field('账号说明', FieldType.LongText),
    field('互通区服', FieldType.InterworkingServers),
  ]);

  expect(screen.queryByRole('radio', { name: '职业11' })).toBeNull();
  await press('选择其他>');
  await choose('radio', '职业11');
  await choose('radio', '不了解');
  fill('账号说明', '绑定手机可换');
  await press('互通区服');
  await choose('radio', '无互通区服');

  expect(submitted()).toEqual(['职业11', '不了解', '绑定手机可换', '无互通区服']);
  // Closing the sheet by its mask, without a choice, must keep the earlier value.
  await press('互通区服');
  fireEvent.press(screen.getByTestId('overlay-mask'));
  expect(submitted()).toContain('无互通区服');
});
