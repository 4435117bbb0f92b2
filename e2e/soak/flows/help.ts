// A user asks the robot for help, then a person.
import { serviceDialogApi } from '#/core/api/consult/serviceDialog';
import { inChat, type Step } from '#/e2e/soak/flows/step';
import type { App } from '#/e2e/support/app';
import { inDialog } from '#/e2e/support/dialogs';
import { choosePictures } from '#/e2e/support/pictures';
import { GOODS } from '#/sandbox/world/goods/seeds';

const openApp = (app: App) => app.open({ account: 'newcomer' });

/** In a chat about goods a person answers at once, without a queue. */
async function openGoodsChat(app: App) {
  await openApp(app);
  await app.navigate('RobotChat', { goodsNum: GOODS.merchantAccount });
  await app.settle();
  await app.text('结束会话').waitFor();
}

async function leaveQueue(app: App) {
  for (let waiting = 2; waiting > 0 && (await app.text('当前排队人数').isVisible()); waiting -= 1)
    await app.act('advance-service-queue');
}

const saying = (name: string, text: string): Pick<Step, 'name' | 'press' | 'goal'> => ({
  name,
  press: { control: (app) => app.button('发送') },
  goal: (app) => inChat(app, text),
});

const QUESTION = '账号换绑要多久';
const REQUEST = '能便宜一点吗';

export const HELP: Step[] = [
  {
    name: 'open the chat with customer service',
    shortcut: openApp,
    press: {
      // Go Home first: customer service offers the problem types only as the chat opens.
      async move(app) {
        await app.navigate('Home');
        await app.navigate('RobotChat');
      },
    },
    goal: (app) => app.button(/账号与安全$/),
  },
  {
    ...saying('ask the robot', QUESTION),
    prepare: (app) => app.field('消息').fill(QUESTION),
  },
  {
    name: 'ask for a person',
    async prepare(app) {
      // Close the dialog that says why the last attempt was refused.
      if (await inDialog(app, '好的').isVisible()) await inDialog(app, '好的').click();
    },
    press: { control: (app) => app.button(/账号与安全$/).last() },
    goal: (app) => app.text('当前排队人数'),
    action: serviceDialogApi.transfer,
  },
  {
    ...saying('write to a person', REQUEST),
    shortcut: openGoodsChat,
    async prepare(app) {
      await leaveQueue(app);
      await app.field('消息').fill(REQUEST);
    },
  },
  {
    name: 'send a person a picture',
    press: {
      async move(app) {
        await app.button('发送图片').click();
        await choosePictures(app, () => app.button('相册').click());
      },
    },
    // Only the user's own: the robot may have answered with a picture too.
    goal: (app) =>
      app.page
        .locator('[data-cell]')
        .filter({ has: app.page.getByText('我', { exact: true }) })
        .getByRole('button', { name: '查看图片' }),
  },
];
