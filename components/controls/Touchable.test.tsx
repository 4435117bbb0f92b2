import { StyleSheet, Text } from 'react-native';
import { render } from '#/testing/render';
import { button, tap } from '#/testing/steps';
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
  const shows = () => StyleSheet.flatten(button('提醒发货').props.style).opacity !== undefined;

  tap('button', '提醒发货');
  await passTime(200);
  expect(shows()).toBe(false);
  await passTime(300);
  expect(shows()).toBe(true);

  tap('button', '提醒发货');
  answers[0]?.();
  await passTime(500);
  expect(shows()).toBe(true);
  answers[1]?.();
  await passTime(0);
  expect(shows()).toBe(false);
});
