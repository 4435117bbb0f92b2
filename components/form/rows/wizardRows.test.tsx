import { fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { render } from '#/testing/render';
import { tap } from '#/testing/steps';
import { passTime } from '#/testing/time';
import { FormGridSelector } from './FormGridSelector';
import { FormGridSelector2 } from './FormGridSelector2';
import { FormTextView } from './FormTextView';

const TWELVE = Array.from({ length: 12 }, (_gap, index) => `选项${index + 1}`);
const ticked = () => screen.queryAllByRole('radio', { checked: true });

test('nine options stand in place; one beyond them shows its text, and each chip takes one press at a time', () => {
  const onCompleteSelect = jest.fn();
  const onPressMore = jest.fn();
  const row = (defaultIndex: number) => (
    <FormGridSelector
      title="职业"
      dataSource={TWELVE}
      defaultIndex={defaultIndex}
      moreBtnTitle="选择其他>"
      sectionIndex={1}
      rowIndex={2}
      onCompleteSelect={onCompleteSelect}
      onPressMore={onPressMore}
    />
  );
  render(row(11));
  expect(screen.getAllByRole('radio')).toHaveLength(9);
  expect(ticked()).toHaveLength(0);
  expect(screen.getByText('选项12')).toBeOnTheScreen();

  for (const option of ['选项1', '选项1', '选项3']) tap('radio', option);
  tap('button', '选择其他>');
  tap('button', '选择其他>');
  expect(screen.getByRole('radio', { name: '选项3' })).toBeChecked();
  expect(onCompleteSelect.mock.calls).toEqual([
    [1, 2, 0, '选项1'],
    [1, 2, 2, '选项3'],
  ]);
  expect(onPressMore.mock.calls).toEqual([[1, 2]]);

  // The parent has not stored the choice, so a redraw drops it.
  screen.rerender(row(-1));
  expect(ticked()).toHaveLength(0);
});

test.each([
  ['方便交易时间', '08:00-24:00'],
  ['有效期', '全天'],
])('at the right of %s stands %s, with or without its chips', (title, shown) => {
  const onPressMore = jest.fn();
  const row = (showOptions: boolean) => (
    <FormGridSelector
      title={title}
      dataSource={['全天', '自定义']}
      defaultIndex={0}
      subContent="08:00-24:00"
      showOptions={showOptions}
      moreBtnTitle="更多>"
      onPressMore={onPressMore}
    />
  );
  render(row(false));
  expect(screen.queryByRole('radio')).toBeNull();
  expect(screen.getByText(shown)).toBeOnTheScreen();
  tap('button', '更多>');
  expect(onPressMore).toHaveBeenCalledTimes(1);

  screen.rerender(row(true));
  expect(screen.getAllByRole('radio')).toHaveLength(2);
  expect(screen.queryByText('更多>')).toBeNull();
});

test('a locked row takes no press', () => {
  const onCompleteSelect = jest.fn();
  render(
    <FormGridSelector
      title="职业"
      dataSource={['A']}
      disableInteraction
      onCompleteSelect={onCompleteSelect}
    />,
  );
  tap('radio', 'A');
  expect(onCompleteSelect).not.toHaveBeenCalled();
});

test('several options keep the order of tapping until the owner gives another list', async () => {
  jest.useFakeTimers();
  const onCompleteMultiSelect = jest.fn();
  const given = [-1];
  const row = (defaultIndexes: number[]) => (
    <FormGridSelector2
      title="皮肤"
      dataSource={TWELVE}
      defaultIndexes={defaultIndexes}
      rowIndex={4}
      onCompleteMultiSelect={onCompleteMultiSelect}
    />
  );
  render(row(given));
  tap('checkbox', '选项3');
  tap('checkbox', '选项1');
  screen.rerender(row(given));
  expect(screen.getByText('选项3,选项1')).toBeOnTheScreen();
  await passTime(1500);
  tap('checkbox', '选项3');
  expect(onCompleteMultiSelect.mock.calls).toEqual([
    [0, 4, [2]],
    [0, 4, [2, 0]],
    [0, 4, [0]],
  ]);

  screen.rerender(row([11]));
  expect(screen.queryByRole('checkbox', { checked: true })).toBeNull();
  expect(screen.getByText('选项12')).toBeOnTheScreen();
});

test('a text is counted and handed on as it is typed, and once more when editing ends', () => {
  const onSaveText = jest.fn();
  const onEndEditing = jest.fn();
  function Owner() {
    const [text, setText] = useState('旧标题');
    return (
      <FormTextView
        title="商品标题"
        content={text}
        maxLength={300}
        showCharsCount
        sectionIndex={1}
        rowIndex={2}
        onSaveText={(...saved) => {
          setText(saved[0]);
          onSaveText(...saved);
        }}
        onEndEditing={onEndEditing}
      />
    );
  }
  render(<Owner />);
  expect(screen.getByText('3/300')).toBeOnTheScreen();
  const input = screen.getByLabelText('商品标题');
  fireEvent.changeText(input, '');
  expect(screen.getByText('0/300')).toBeOnTheScreen();
  fireEvent.changeText(input, '新');
  fireEvent(input, 'endEditing', { nativeEvent: { text: '新' } });
  expect(onSaveText.mock.calls).toEqual([
    ['', 1, 2],
    ['新', 1, 2],
  ]);
  expect(onEndEditing.mock.calls).toEqual([['新', 1, 2]]);
});

test('a text that its owner does not follow stays as typed, and one that it does stays as given', () => {
  render(
    <>
      <FormTextView title="描述" defaultContent="起初" />
      <FormTextView title="标题" content="不变" />
    </>,
  );
  fireEvent.changeText(screen.getByLabelText('描述'), '后来');
  fireEvent.changeText(screen.getByLabelText('标题'), '后来');
  expect(screen.getByLabelText('描述')).toHaveDisplayValue('后来');
  expect(screen.getByLabelText('标题')).toHaveDisplayValue('不变');
});
