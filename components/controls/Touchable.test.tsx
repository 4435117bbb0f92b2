import { screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { render } from '#/testing/render';
import { tap } from '#/testing/steps';
import { passTime } from '#/testing/time';
import { Touchable } from './Touchable';

test('a press that is answered late shows it until the last of its answers has come', async () => {
  jest.useFakeTimers();
  const answers: (() => void)[] = [];
  const ask = () => new Promise<void>((resolve) => answers.push(resolve));
  render(
    <Touchable label="提醒发货" onPress={ask}>
      <Text>提醒发货</Text>
    </Touchable>,
  );
  const isBusy = () => screen.queryByRole('button', { busy: true }) !== null;

  tap('button', '提醒发货');
  await passTime(200);
  expect(isBusy()).toBe(false);
  await passTime(300);
  expect(isBusy()).toBe(true);

  tap('button', '提醒发货');
  answers[0]?.();
  await passTime(500);
  expect(isBusy()).toBe(true);
  answers[1]?.();
  await passTime(0);
  expect(isBusy()).toBe(false);
});
