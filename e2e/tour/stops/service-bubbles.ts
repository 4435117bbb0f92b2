/*
 * Fills the service chat with the kinds of message whose bubbles differ: media, rich answers,
 * mixed text and a submitted rating. Messages are typed as the buyer through `say`, and an act of
 * the sandbox supplies the agent's side.
 */
import type { App } from '#/e2e/support/app';
import type { Stop } from '#/e2e/tour/stop';
import { pictures } from '#/sandbox/art/pictures';
import { GOODS } from '#/sandbox/world/goods/seeds';

const general = { route: 'RobotChat', account: 'buyer' } as const;
const withAgent = { ...general, params: { goodsNum: GOODS.merchantAccount } };

const shots = [1, 2].map((page) => `https:${pictures.screenshot('proof', page)}`);
/**
 * Puts a bracketed code, two picture addresses and a link in one text. The link runs straight into
 * a Chinese full stop.
 */
const mixed = `截图[/smile]见 ${shots.join(',')} 规则在https://m.velmora.test/#/help。`;

async function say(app: App, text: string) {
  await app.field('消息').fill(text);
  await app.button('发送').click();
}

export const stops: Stop[] = [
  {
    ...general,
    os: 'ios',
    variant: 'media',
    async steps(app) {
      await say(app, '截图');
      await say(app, '视频');
    },
  },
  { ...general, variant: 'rich', steps: (app) => say(app, '退款'), shows: '查看退款规则' },
  {
    ...withAgent,
    os: 'android',
    variant: 'words',
    async steps(app) {
      await say(app, mixed);
      // The buyer's message has to be in the chat, marked unread, before service answers it.
      await app.text('未读').waitFor();
      await app.act('answer-as-service', { text: `${mixed}[/serv_kf]` });
    },
    shows: /规则在/,
  },
  {
    ...withAgent,
    variant: 'graded',
    async steps(app) {
      await app.button('评价').click();
      await app.role('radio', '差评').click();
      await app.button('提交').click();
    },
    shows: '您已评价：差评',
  },
];
