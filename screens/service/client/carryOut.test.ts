import { ServiceSender } from '#/core/api/consult/serviceChat';
import { userMessageApi } from '#/core/api/consult/userMessage';
import { RobotChatInfoKey } from '#/core/constants/storageKeys';
import { storage } from '#/core/platform/storage';
import { sandbox } from '#/testing/sandbox';
import { settle } from '#/testing/time';
import { chatKeyOf, recallAgent, rememberAgent } from './agents';
import { carryOut } from './carryOut';
import { RobotChatHelper } from './RobotChatHelper';
import { receive } from './receive';
import { initialChat } from './state';

/** A running chat, as its screen would keep it. */
async function openChat() {
  const client = new RobotChatHelper();
  const screen = {
    scrollToEnd: jest.fn(),
    chooseProblemType: jest.fn(),
    markRead: (...mark: [string, string]) => void client.sendMarkMessageReadMessage(...mark),
  };
  const chat = { client, screen, state: initialChat };
  client.message = (message) => {
    const { state, effects } = receive(chat.state, message);
    chat.state = state;
    carryOut(effects, client, screen);
  };
  await client.start();
  await settle();
  return chat;
}

const dialogOf = ({ session }: RobotChatHelper) => {
  const dialog = sandbox.world.helpdesk.dialogs.get(session?.DialogId);
  if (!dialog) throw new Error('There is no dialog.');
  return dialog;
};

beforeEach(() => sandbox.signIn('buyer'));

test('a chat runs from the robot to its end, which is reported to the hub and the service', async () => {
  const { helpdesk } = sandbox.world;
  const chat = await openChat();
  const dialog = dialogOf(chat.client);
  expect(chat.state).toMatchObject({ isWithAgent: false, agent: { NickName: '小维' } });
  await chat.client.sendNormalMessage('人工', '', true);
  await settle();
  expect(chat.screen.chooseProblemType).toHaveBeenCalledTimes(1);

  helpdesk.transfer(dialog, undefined);
  await settle();
  expect(chat.state.queueNumber).toBe(2);
  for (const _ of [1, 2]) helpdesk.advance(dialog);
  await settle();
  expect(chat.state).toMatchObject({ isWithAgent: true, queueNumber: 0 });
  expect(dialog.unread).toBe(0);
  expect(await recallAgent(chatKeyOf(''))).toMatchObject({ NickName: '客服小岚' });

  await chat.client.sendNormalMessage('在吗', '', false);
  helpdesk.reply(dialog, '在的');
  await settle();
  const own = chat.state.items.filter((item) => !item.type && item.SenderType === ServiceSender.User);
  expect(own.at(-1)).toMatchObject({ Content: '在吗', Readed: 1 });

  helpdesk.dialogs.end(dialog, '再见');
  await settle();
  expect(chat.state).toMatchObject({ isEnded: true, canPull: false });
  expect(chat.client.isDown).toBe(true);
  expect(sandbox.calls(userMessageApi.dialogOver)[0]?.body).toMatchObject({ dialogId: dialog.id });
  expect(await storage.get(RobotChatInfoKey)).toBeNull();
});

test('each chat remembers who served in it', async () => {
  const remember = (key: string, NickName: string) => rememberAgent(key, JSON.stringify({ NickName }));
  await Promise.all([remember('a', '1'), remember('b', '2'), remember('a', '3')]);
  const names = ['a', 'b', 'c'].map(async (key) => (await recallAgent(key))?.NickName);
  expect(await Promise.all(names)).toEqual(['3', '2', undefined]);
});
