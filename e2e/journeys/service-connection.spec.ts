/*
 * Puts the service chat under trouble: lost connections, a barred account, a refused transfer and
 * a dialog that ends in the queue. The sandbox causes each fault and speaks for the agent, while
 * the app has to recover by itself. Messages are counted rather than merely looked for, because a
 * reconnect may lose them or show them twice.
 */
import type { App } from '#/e2e/support/app';
import { pull } from '#/e2e/support/chat';
import { expect, test } from '#/e2e/support/fixtures';

async function enter(app: App, account: string) {
  await app.open({ account });
  await app.navigate('RobotChat', {});
}

/**
 * Matches the end of the label, so a number in front, as in "2.账号与安全", doesn't matter.
 */
const choose = (app: App, problem: string) => app.button(new RegExp(`${problem}$`)).click();

/**
 * Waits for the queue to show before moving it on, and takes the button that ends the dialog as
 * the sign that a person is there.
 */
async function reachAgent(app: App) {
  await choose(app, '订单与发货');
  await expect(app.text('当前排队人数')).toBeVisible();
  await app.act('advance-service-queue');
  await app.act('advance-service-queue');
  await expect(app.text('结束会话')).toBeVisible();
}

test('what is typed while offline is sent after the reconnect, and the chat goes on where it was', async ({
  app,
}) => {
  // The connection is broken on purpose here, so the errors that this logs must not fail the test.
  app.allowErrors(/WebSocket/);
  await enter(app, 'buyer');
  await reachAgent(app);

  // The hub closes before the connection drops. Otherwise the app could be back at once, and the
  // message wouldn't be typed offline.
  await app.act('set-service-hub', { state: 'closed' });
  await app.act('drop-connection', { account: 'buyer', hub: 'service' });
  await app.field('消息').fill('还在吗');
  await app.button('发送').click();
  // Answered while the app is cut off, so this text has to be caught up after the reconnect.
  await app.act('answer-as-service', { text: '刚才说到哪里了' });
  await app.act('set-service-hub', { state: 'open' });
  await expect(app.text('刚才说到哪里了')).toHaveCount(1);
  await expect(app.text('还在吗')).toHaveCount(1);

  await app.act('restart-service-line');
  await app.act('answer-as-service', { text: '在的' });
  await expect(app.text('在的')).toHaveCount(1);
  // A second break must not send or show the earlier message again.
  await expect(app.text('还在吗')).toHaveCount(1);

  // Leaving and returning must find the same dialog, with its latest message in view and no new
  // queue.
  await app.back();
  await app.navigate('RobotChat', {});
  await expect(app.text('客服小岚').first()).toBeVisible();
  await expect(app.text('结束会话')).toBeVisible();
  await expect(app.text('在的')).toBeInViewport();
  await pull(app);
  // The last message of the earlier page.
  await expect(app.text('需要原手机验证码吗')).toHaveCount(1);
});

test('an account that is barred gets no chat', async ({ app }) => {
  await enter(app, 'barred');
  await expect(app.text('账户异常，暂无法联系咨询客服')).toBeVisible();
  await app.expectRoute('Tabbar');
});

test('a refused transfer says why, and a dialog that ends in the queue offers a new one', async ({ app }) => {
  await enter(app, 'seller');
  await choose(app, '投诉与建议');
  // The refusal leaves the list of problems usable, and another one is chosen right after it.
  await expect(app.text('该业务的客服已下班，请在 9:00 至 24:00 联系')).toBeVisible();
  await app.button('好的').click();

  await choose(app, '账号与安全');
  await expect(app.text('当前排队人数')).toBeVisible();
  await app.act('end-service-dialog');
  await expect(app.text('当前排队人数')).toHaveCount(0);
  await app.text('开始新的会话').click();
  await expect(app.field('消息')).toBeVisible();
  // One greeting belongs to the ended dialog and one to the new, so the old messages stay above.
  await expect(app.text(/您可能想了解/)).toHaveCount(2);
});
