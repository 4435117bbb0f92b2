import { act, screen } from '@testing-library/react-native';
import { render } from '#/testing/render';
import { fill, press } from '#/testing/steps';
import { OrderChatInput } from './OrderChatInput';

const box = () => screen.getByLabelText('消息');

async function send(text: string) {
  fill('消息', text);
  await press('发送');
}

test('unsent texts come back in order, before what has been typed since', async () => {
  const losses: ((isSent: boolean) => void)[] = [];
  const lose = () => act(async () => losses.shift()?.(false));
  const bar = (groupId: string) => (
    <OrderChatInput
      groupId={groupId}
      visiable
      send={() => new Promise((resolve) => void losses.push(resolve))}
    />
  );
  const { rerender } = render(bar('a'));
  await send('在吗');
  await send('还在吗');
  fill('消息', '有');
  await lose();
  fill('消息', '在吗 有人');
  await lose();
  expect(box()).toHaveProp('value', '在吗 还在吗 有人');

  await send('在吗 还在吗 有人');
  expect(box()).toHaveProp('value', '');
  rerender(bar('b'));
  expect(box()).toHaveProp('value', '');
  await lose();
  expect(box()).toHaveProp('value', '');
  rerender(bar('a'));
  expect(box()).toHaveProp('value', '在吗 还在吗 有人');
});
