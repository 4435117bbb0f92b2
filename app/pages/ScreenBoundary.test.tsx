import { fireEvent, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { ScreenBoundary } from '#/app/pages/ScreenBoundary';
import { crashReporter } from '#/core/platform/crashReporter';
import { render } from '#/testing/render';

test('a screen that throws is reported, and can be tried again', () => {
  const printError = jest.spyOn(console, 'error').mockImplementation(() => {});
  const captureException = jest.fn();
  crashReporter.attach({ captureException });
  const data: { title?: string } = {};
  function Fragile() {
    'use no memo';
    if (!data.title) throw new Error('no title');
    return <Text>{data.title}</Text>;
  }

  render(
    <ScreenBoundary canGoBack>
      <Fragile />
    </ScreenBoundary>,
  );
  expect(captureException).toHaveBeenCalledWith(expect.objectContaining({ message: 'no title' }));
  expect(screen.getByRole('button', { name: '返回上一页' })).toBeOnTheScreen();

  data.title = '商品详情';
  fireEvent.press(screen.getByRole('button', { name: '重试' }));
  expect(screen.getByText('商品详情')).toBeOnTheScreen();
  printError.mockRestore();
});
