import { act, fireEvent, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { pressBackKey } from '#/testing/phone';
import { render } from '#/testing/render';
import { tap } from '#/testing/steps';
import { ChooseBankList } from './ChooseBankList';
import { CommonDialogSelectView } from './CommonDialogSelectView';
import { FormGridSelectModal, type FormGridSelectModalHandle } from './FormGridSelectModal';
import { FormModalGridSelector } from './FormModalGridSelector';
import { SingSelectCheckMore } from './SingSelectCheckMore';

const OPTIONS = ['剑士', 'Mage', '刺客', 'Mage'];
const ONE_CHOICE = { title: '职业', options: OPTIONS, selected: [], section: 1, row: 2 };
const search = (text: string) => fireEvent.changeText(screen.getByLabelText('搜索'), text);
const pressFirstResult = () =>
  screen
    .getAllByRole('radio')
    .slice(0, 1)
    .forEach((result) => void fireEvent.press(result));

test('the grid reports several choices only on "确定", and the first of equal results', () => {
  const grid = createRef<FormGridSelectModalHandle>();
  const onCompletion = jest.fn();
  const given = Object.freeze([1]);
  render(<FormGridSelectModal ref={grid} onCompletion={onCompletion} />);

  act(() => grid.current?.showModal({ ...ONE_CHOICE, selected: given, multiple: true }));
  tap('checkbox', '刺客');
  tap('checkbox', '剑士');
  fireEvent.press(screen.getByTestId('overlay-mask'));
  tap('button', '确定');
  tap('button', '重置');
  tap('button', '确定');

  act(() => grid.current?.showModal(ONE_CHOICE));
  search('mA');
  pressFirstResult();
  expect(onCompletion.mock.calls).toEqual([
    [1, 2, [1, 2, 0]],
    [1, 2, []],
    [1, 2, [1]],
  ]);
});

test('the back key closes the grid and leaves what was chosen, whatever a tap beside it does', async () => {
  const grid = createRef<FormGridSelectModalHandle>();
  const onClose = jest.fn();
  render(<FormGridSelectModal ref={grid} onClose={onClose} />);
  act(() => grid.current?.showModal({ ...ONE_CHOICE, selected: [1] }));
  await pressBackKey();
  expect(onClose).not.toHaveBeenCalled();
  act(() => grid.current?.showModal({ ...ONE_CHOICE, selected: [1] }));
  fireEvent.press(screen.getByTestId('overlay-mask'));
  expect(onClose).toHaveBeenCalledWith(1, 2, [1]);
});

test('the single-choice grid keeps its search through a redraw, and reports the last of equal results', () => {
  const onCompletion = jest.fn();
  const sheet = () => (
    <SingSelectCheckMore visible data={[...OPTIONS]} rowIndex={4} onCompletion={onCompletion} />
  );
  render(sheet());
  search('mage');
  screen.rerender(sheet());
  pressFirstResult();
  expect(onCompletion).toHaveBeenCalledWith('Mage', 3, 0, 4);
});

test('the wizard grid keeps ticks and search through a redraw, and reports several choices as it closes', () => {
  const onCompletion = jest.fn();
  const onHiddeModal = jest.fn();
  const sheet = (title: string) => (
    <FormModalGridSelector
      visible
      isMultiSelect
      title={title}
      data={[...OPTIONS]}
      defaultIndexes={[]}
      rowIndex={4}
      onCompletion={onCompletion}
      onHiddeModal={onHiddeModal}
    />
  );
  render(sheet('职业'));
  tap('checkbox', '刺客');
  search('MA');
  screen.rerender(sheet('职业（新）'));
  for (const result of screen.getAllByRole('checkbox').slice(0, 1)) fireEvent.press(result);
  search('');
  expect(screen.getByRole('checkbox', { name: '刺客' })).toBeChecked();
  expect(onCompletion).not.toHaveBeenCalled();

  fireEvent.press(screen.getByTestId('overlay-mask'));
  expect(onCompletion.mock.calls).toEqual([[0, 4, [2, 1]]]);
  expect(onHiddeModal).toHaveBeenCalledTimes(1);
  expect(screen.queryByLabelText('搜索')).toBeNull();
});

test('one choice in the wizard grid closes it at once, and opening it again starts afresh', () => {
  const onCompletion = jest.fn();
  const onHiddeModal = jest.fn();
  const sheet = (visible: boolean) => (
    <FormModalGridSelector
      visible={visible}
      data={OPTIONS}
      defaultIndexes={[0]}
      onCompletion={onCompletion}
      onHiddeModal={onHiddeModal}
    />
  );
  render(sheet(true));
  search('刺');
  pressFirstResult();
  expect(screen.queryByLabelText('搜索')).toBeNull();
  expect(onHiddeModal).not.toHaveBeenCalled();

  screen.rerender(sheet(false));
  screen.rerender(sheet(true));
  expect(screen.getByRole('radio', { name: '剑士' })).toBeChecked();
  fireEvent.press(screen.getByTestId('overlay-mask'));
  expect(onCompletion.mock.calls).toEqual([
    [0, 0, [2]],
    [0, 0, [0]],
  ]);
});

test('the list of positions reports the row, and beside it whatever is ticked', () => {
  const selectComplete = jest.fn();
  const sheet = (defaultSelect: number) => (
    <CommonDialogSelectView
      visible
      data={['一区', '二区']}
      defaultSelect={defaultSelect}
      sectionIndex={1}
      rowIndex={3}
      selectComplete={selectComplete}
    />
  );
  render(sheet(-1));
  fireEvent.press(screen.getByTestId('overlay-mask'));
  tap('radio', '二区');
  screen.rerender(sheet(0));
  fireEvent.press(screen.getByTestId('overlay-mask'));
  expect(selectComplete.mock.calls).toEqual([
    [-1, 1, 3],
    [1, 1, 3],
    [0, 1, 3],
  ]);
});

test.each([
  [{}, ['尾号6789', 'me@mail.test', '13800001234']],
  [{ hideCardNum: true }, ['**** 6789', '**** @mail.test', '**** 1234']],
  [{ showArriveTime: true }, ['30分钟-2小时到账']],
])('the bank list with %o shows %j', (flags, texts) => {
  const datas = [
    { BankName: '招商银行', CardNumber: '621400006789', minTime: '30分钟', maxTime: '2小时' },
    { BankName: '支付宝', CardNumber: 'me@mail.test' },
    { BankName: '支付宝', CardNumber: '13800001234' },
  ];
  render(<ChooseBankList visible title="选择银行卡" datas={datas} {...flags} />);
  for (const text of texts) expect(screen.getByText(text)).toBeOnTheScreen();
});
