/*
 * Mounts the contact row in an owner that feeds every reported text back as the number, as a form
 * would. Each step is judged by the field's text and the checked radio together, and the log of
 * reports shows which steps reach the owner.
 */
import { act, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { appEvents } from '#/core/events/appEvents';
import { render } from '#/testing/render';
import { fill, tap } from '#/testing/steps';
import { FormContact } from './FormContact';

const USUAL = '13800006666';
const reported = jest.fn();

function Owner({ start }: { start: string }) {
  const [phoneNum, setPhoneNum] = useState(start);
  return (
    <FormContact
      phone={USUAL}
      phoneNum={phoneNum}
      onSaveText={(text) => {
        reported(text);
        setPhoneNum(text);
      }}
    />
  );
}

const expectShown = (typed: string, chosen: string) => {
  expect(screen.getByLabelText('您的联系电话')).toHaveDisplayValue(typed);
  expect(screen.getByRole('radio', { checked: true })).toHaveAccessibleName(chosen);
};

beforeEach(() => reported.mockClear());

test('the seller types a number, or chooses the usual one', () => {
  render(<Owner start="" />);
  expectShown('', '自行填写');
  fill('您的联系电话', '139');
  expectShown('139', '自行填写');
  tap('radio', '使用常用电话');
  expectShown('', '使用常用电话');
  tap('radio', '自行填写');
  // Once the typed text equals `phone`, the row empties its field and moves to the other radio by
  // itself.
  fill('您的联系电话', USUAL);
  expectShown('', '使用常用电话');
  // The cursor is still in the field.
  fill('您的联系电话', '1');
  expectShown('1', '自行填写');
  // The third report is '' because 自行填写 reports the typed text, which the usual number had
  // emptied.
  expect(reported.mock.calls).toEqual([['139'], [USUAL], [''], [USUAL], ['1']]);
});

test('a placed order empties the row, without reporting that to the form', () => {
  render(<Owner start={USUAL} />);
  expectShown('', '使用常用电话');
  act(() => appEvents.emit('clearPhoneNum'));
  expectShown('', '自行填写');
  expect(reported).not.toHaveBeenCalled();
});
