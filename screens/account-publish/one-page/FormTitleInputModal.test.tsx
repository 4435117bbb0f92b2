import { fireEvent, screen } from '@testing-library/react-native';
import { render } from '#/testing/render';
import { passTime } from '#/testing/time';
import { FormTitleInputModal } from './FormTitleInputModal';

test('the title is handed back by a tap beside the box or the return key, and shown as it is stored', async () => {
  jest.useFakeTimers();
  const onEndEditing = jest.fn();
  const modal = (title: string, visible = true) => (
    <FormTitleInputModal visible={visible} title={title} onEndEditing={onEndEditing} />
  );
  render(modal('满级账号'));
  await passTime(200);
  const input = screen.getByLabelText('商品标题', { exact: true });
  expect(screen.getByText('4/300')).toBeOnTheScreen();
  fireEvent.press(screen.getByTestId('overlay-mask'));

  fireEvent.changeText(input, '');
  expect(screen.getByText('0/300')).toBeOnTheScreen();
  fireEvent.press(screen.getByTestId('overlay-mask'));
  fireEvent(input, 'submitEditing', { nativeEvent: { text: '新标题' } });
  expect(onEndEditing.mock.calls).toEqual([['满级账号'], [''], ['新标题']]);

  screen.rerender(modal('新标题', false));
  screen.rerender(modal('新标题'));
  expect(screen.getByDisplayValue('新标题')).toBeOnTheScreen();
});
