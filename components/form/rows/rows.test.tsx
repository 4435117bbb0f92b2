import { fireEvent, screen } from '@testing-library/react-native';
import { TextInput } from 'react-native';
import { useContactPhone } from '#/components/form/useContactPhone';
import { FieldType } from '#/core/api/form/codes';
import { render } from '#/testing/render';
import { sandbox } from '#/testing/sandbox';
import { tap } from '#/testing/steps';
import { passTime } from '#/testing/time';
import { FormInput } from './FormInput';
import { FormPhoneNum } from './FormPhoneNum';
import { FormSelector } from './FormSelector';
import { SingleOptionView } from './SingleOptionView';

const finding = { section: 0, row: 0, error: '请填写' };

test('an amount is filtered; clearing it leaves the finding, and typing takes it away', () => {
  const onSaveText = jest.fn();
  render(
    <FormInput
      title="单价"
      content="1"
      decimalPlaces={2}
      checkResult={finding}
      sectionIndex={1}
      rowIndex={2}
      onSaveText={onSaveText}
    />,
  );
  const input = screen.getByLabelText('单价');

  fireEvent(input, 'focus');
  tap('button', '清除');
  expect(screen.getByText('请填写')).toBeOnTheScreen();
  fireEvent.changeText(input, '-00.123');

  expect(input).toHaveDisplayValue('0.12');
  expect(screen.queryByText('请填写')).toBeNull();
  expect(onSaveText.mock.calls).toEqual([
    ['', 1, 2],
    ['0.12', 1, 2],
  ]);
});

test('several options keep the order of tapping, and the finding outlives a fresh list of the same indexes', () => {
  const onCompleteSelect = jest.fn();
  const row = (defaultIndexes: number[]) => (
    <FormSelector
      title="绑定"
      multiSelect
      dataSource={['A', 'B', 'C']}
      defaultIndexes={defaultIndexes}
      checkResult={finding}
      onCompleteSelect={onCompleteSelect}
    />
  );
  render(row([-1]));
  tap('checkbox', 'C');
  tap('checkbox', 'A');
  screen.rerender(row([-1]));
  expect(screen.getByText('C,A')).toBeOnTheScreen();
  expect(screen.getByText('请填写')).toBeOnTheScreen();
  tap('checkbox', 'C');
  expect(onCompleteSelect.mock.calls.map(([, , indexes]) => indexes)).toEqual([[2], [2, 0], [0]]);

  screen.rerender(row([0]));
  expect(screen.queryByText('请填写')).toBeNull();
});

test('an option row can be hidden and shown again', () => {
  const row = (visible: boolean) => <FormSelector title="绑定" dataSource={['A', 'B']} visible={visible} />;
  render(row(true));
  screen.rerender(row(false));
  expect(screen.queryByText('绑定')).toBeNull();
  screen.rerender(row(true));
  expect(screen.getByText('绑定')).toBeOnTheScreen();
});

test('the contact phone is the stored one until another is typed, and must be a mobile number', async () => {
  jest.useFakeTimers();
  await sandbox.signIn('buyer');
  const { phone } = sandbox.world.users.named('buyer');
  const seen = jest.fn<void, [ReturnType<typeof useContactPhone>]>();
  function Host() {
    const contact = useContactPhone();
    seen(contact);
    return contact.row ? <FormPhoneNum {...contact.row} /> : null;
  }
  render(<Host />);
  await passTime(250);
  const contact = seen.mock.lastCall?.[0];
  const input = screen.getByPlaceholderText(phone);
  expect(input).toHaveProp('editable', false);

  tap('button', '修改联系电话');
  fireEvent.changeText(input, '123');
  fireEvent(input, 'endEditing', { nativeEvent: { text: '123' } });
  await passTime(250);
  expect(screen.getByText('您的联系电话有误')).toBeOnTheScreen();
  expect(contact?.complaint()).toBe('您的联系电话有误');

  const field = screen.UNSAFE_getByType(TextInput).instance;
  const focus = jest.spyOn(field, 'focus').mockClear();
  tap('button', '修改联系电话');
  fireEvent(input, 'focus');
  await passTime(250);
  expect(focus).not.toHaveBeenCalled();
  tap('button', '清除');
  expect(contact?.complaint()).toBeUndefined();
  expect(contact?.values()).toEqual([{ FldId: expect.any(String), FldValue: phone }]);
});

test('a saved contact phone can be cleared once it has been changed', () => {
  render(<FormPhoneNum title="电话" phoneNum="13800000000" />);
  tap('button', '修改联系电话');
  expect(screen.queryByRole('button', { name: '清除' })).toBeNull();
  fireEvent.changeText(screen.getByLabelText('电话'), '1380000000');
  tap('button', '清除');
  expect(screen.getByLabelText('电话')).toHaveDisplayValue('');
});

test('a compact option row reports its chip, which stays lit under a value that is no option', () => {
  const onCompleteSelect = jest.fn();
  const row = (Value?: string) => (
    <SingleOptionView
      item={{ FldName: '方式', FldType: FieldType.Choice, MFldDesc: '当面|邮寄', Value }}
      moreBtnTitle="选择其他>"
      onCompleteSelect={onCompleteSelect}
    />
  );
  render(row());
  expect(screen.queryByRole('radio', { checked: true })).toBeNull();
  expect(screen.queryByText('选择其他>')).toBeNull();
  fireEvent.press(screen.getByRole('radio', { name: '邮寄' }));
  expect(onCompleteSelect.mock.calls).toEqual([['邮寄', 1]]);

  screen.rerender(row('拍卖'));
  expect(screen.getByText('拍卖')).toBeOnTheScreen();
  expect(screen.getByRole('radio', { name: '邮寄' })).toBeChecked();
});
