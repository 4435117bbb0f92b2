/*
 * Talks to customer service, first through the robot and then with a person. The sandbox plays the
 * other side: it moves the queue on and marks messages as read. The first chat begins with a
 * choice of problem and passes through the queue, while the second opens with a person at once.
 * Both go on in a single message list, so several checks ask for the newest entry or for its being
 * in view.
 */
import { serviceDialogApi } from '#/core/api/consult/serviceDialog';
import type { App } from '#/e2e/support/app';
import { expect, test } from '#/e2e/support/fixtures';
import { choosePictures, fileOf } from '#/e2e/support/pictures';
import { GOODS } from '#/sandbox/world/goods/seeds';

/**
 * With a goods number in the route, the buyer meets a person without choosing a problem or
 * queueing.
 */
const aboutGoods = { goodsNum: GOODS.merchantAccount };

/**
 * Sends by the Enter key and expects the field to keep its focus, so that the next message can be
 * typed straight away.
 */
async function say(app: App, text: string) {
  await app.field('消息').pressSequentially(text);
  await app.field('消息').press('Enter');
  await expect(app.field('消息')).toBeFocused();
}

test('the robot answers, and hands over to a person who has been waited for', async ({ app }) => {
  await app.open({ account: 'newcomer' });
  await app.navigate('RobotChat');
  await expect(app.text('您好，需要您选择问题类型哦~')).toBeVisible();

  // Typed key by key, so that suggestions come up as they do for a user. Tapping one sends it and
  // must empty the field.
  await app.field('消息').pressSequentially('发货');
  await app.button('订单多久发货？').click();
  await expect(app.field('消息')).toHaveValue('');
  await expect(app.text(/^卖家发货的商品一般在30分钟内完成/)).toBeVisible();
  await app.button('1.买到的账号如何换绑？').last().click();

  await app.button('未解决').click();
  await expect(app.text('已反馈')).toBeVisible();
  await app.button('转人工').click();
  // Earlier messages may offer the same choice, so the newest one is tapped.
  await app.button('2.账号与安全').last().click();
  await expect(app.text('当前排队人数')).toBeVisible();
  await expect(app.text('排队等待中...')).toBeVisible();
  await app.act('advance-service-queue');
  await app.act('advance-service-queue');
  await expect(app.text('用心解决您的每一个问题')).toBeVisible();
  await expect(app.text(/^您好，我是客服小岚/)).toBeInViewport();
});

test('the user talks to a person in words, pictures and a video, rates them and starts anew', async ({
  app,
}) => {
  await app.open({ account: 'buyer' });
  await app.navigate('RobotChat', aboutGoods);
  await expect(app.button('结束会话')).toBeVisible();

  await app.field('消息').fill('能便宜点吗');
  await app.button('表情').click();
  // The emoji joins the words already in the field, and both go out as one message.
  await app.button('[/smile]').click();
  await app.button('发送').click();
  await expect(app.text('能便宜点吗')).toBeVisible();
  await expect(app.text('未读')).toBeVisible();
  await app.act('read-as-service');
  await expect(app.text('已读')).toBeVisible();

  await app.button('发送图片').click();
  await choosePictures(app, () => app.button('相册').click(), 3);
  await expect(app.button('查看图片')).toHaveCount(3);
  await app.button('发送视频').click();
  // Waiting for the chooser begins before the tap that opens it, or its event could be missed.
  const chooser = app.page.waitForEvent('filechooser');
  await app.button('相册').click();
  // The content is 2048 zero bytes, so the test goes as far as the play button and doesn't play
  // the video.
  await (await chooser).setFiles(fileOf('way.mp4', Buffer.alloc(2048)));
  await expect(app.button('播放视频')).toBeVisible();

  await app.button('评价').click();
  await app.role('radio', '差评').click();
  // The ampersand tests the encoding: sent raw in a query, it would cut the comment off after its
  // first words.
  await app.field('评价内容').fill('太慢 & 没解决');
  await app.button('提交').click();
  await expect(app.text(/^您已评价：/)).toHaveText('您已评价：差评');
  // A bad rating is sent as type 3 and leaves the dialog open; the test ends it separately below.
  expect((await app.calls(serviceDialogApi.appraise)).at(-1)?.query).toMatchObject({
    Type: '3',
    Memo: '太慢 & 没解决',
    CloseDialog: 'false',
  });

  await app.button('结束会话').click();
  await app.role('link', '开始新的会话').click();
  await say(app, '又来了');
  await expect(app.text('又来了')).toBeInViewport();
  // The earlier messages still stand above.
  await expect(app.text('能便宜点吗')).toHaveCount(1);
});
