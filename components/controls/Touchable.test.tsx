import { StyleSheet, Text } from 'react-native';
import { ListCell } from '#/components/lists/ListCell';
import { render } from '#/testing/render';
import { button, tap } from '#/testing/steps';
import { passTime } from '#/testing/time';
import { Touchable } from './Touchable';

test('a button is dimmed while its press waits, until the last of its answers has come', async () => {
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

test('a press that never ends dims the button for a while only, and no other row in its cell', async () => {
  jest.useFakeTimers();
  const cell = (index: number) => (
    <ListCell index={index}>
      <Touchable label="置顶" onPress={() => new Promise(() => {})} />
    </ListCell>
  );
  const { rerender } = render(cell(0));
  const shows = () => StyleSheet.flatten(button('置顶').props.style).opacity !== undefined;
  tap('button', '置顶');
  await passTime(500);
  expect(shows()).toBe(true);
  rerender(cell(8));
  expect(shows()).toBe(false);
  rerender(cell(0));
  expect(shows()).toBe(true);
  await passTime(60_000);
  expect(shows()).toBe(false);
});
