/*
 * Drives a buyer and a visitor through the consultation, appeal, help and notice screens of a
 * sandboxed app, from the press of a button to the route or text that must follow. Steps build on
 * each other within a test, so an earlier count or open screen is what later lines measure
 * against. Overrides make one chosen answer fail, and the log of calls then shows what the app
 * asked for. Waits for the app to settle come before checks that something is absent.
 */
import { articlesApi } from '#/core/api/cms/articles';
import { expect, test } from '#/e2e/support/fixtures';
import { removeRow } from '#/e2e/support/removeRow';
import { scrollToEnd, scrollUntil } from '#/e2e/support/scrolling';
import { GOODS } from '#/sandbox/world/goods/seeds';
import { seededChats } from '#/testing/inbox';

test('goods are asked about anew and listed once, and another consultation is raised, read and removed', async ({
  app,
}) => {
  await app.open({ account: 'buyer' });
  await app.navigate('GoodsDetail', { ShopNumber: GOODS.merchantAccount });
  await app.button('咨询客服').click();
  await expect(app.button('查看详情')).toBeVisible();
  await app.button('结束会话').click();
  await app.role('link', '开始新的会话').click();
  // The greeting opens each consultation, so a second one proves that a new conversation began
  // while the old one stayed in the log.
  await expect(app.text(/^您好，我是客服小岚/)).toHaveCount(2);
  await app.navigate('Home');
  await app.tab('消息').click();
  await expect(app.button('咨询')).toContainText('3');
  await app.button('咨询').click();
  const newest = app.role('button').filter({ hasText: '下单后约20分钟即可完成换绑' });
  await expect(newest).toContainText('2');
  // Two consultations about the same goods must share one row, so the count is exact and not
  // merely a check that the row exists.
  await expect(app.role('button').filter({ hasText: '【93级枪骑】' })).toHaveCount(1);
  await app.settle();

  const dialog = seededChats().consultation(GOODS.equipment);
  await app.act('answer-as-service', { dialog, text: '法杖已为您留好' });
  // Rows are found by the text they show, so the service's answer is also the handle by which this
  // row is read and removed below.
  const raised = app.role('button').filter({ hasText: '法杖已为您留好' });
  await expect(raised.getByText('1', { exact: true })).toBeVisible();
  const topOf = async (row: typeof raised) => (await row.boundingBox())?.y ?? 0;
  // Polled because the new order may be drawn later than the badge. A smaller y is higher up, so
  // the answered row must have risen above the newest one.
  await expect.poll(async () => (await topOf(raised)) < (await topOf(newest))).toBe(true);

  await raised.click();
  await app.expectRoute('RobotChat', { goodsNum: GOODS.equipment });
  await expect(app.text('法杖已为您留好')).toBeVisible();
  await app.button('返回').click();
  await expect(raised.getByText('1', { exact: true })).toBeHidden();
  await app.settle();
  await removeRow(app, raised);
  await expect(raised).toHaveCount(0);
  await app.button('返回').click();
  // Still 3, as at the start: the answer added one unread message and reading it took that one
  // away again.
  await expect(app.button('咨询')).toContainText('3');
});

test('a visitor files an appeal, is asked to log in for another, and reads on through all questions', async ({
  app,
}) => {
  await app.open();
  await app.button('客服中心').click();
  await app.button('账户解封申诉').click();
  await app.expectRoute('AccountUnblock');
  await app.back();
  await app.button('手机换绑申诉').click();
  await app.expectRoute('PhoneAppealNew');
  await app.back();
  // Both appeals need a session. Going back must land on CallCenter, or the second turn of the
  // loop would not find its button.
  for (const appeal of ['修改实名申诉', '申诉结果查询']) {
    await app.button(appeal).click();
    await app.expectRoute('Login');
    await app.back();
    await app.expectRoute('CallCenter');
  }

  await app.button('更多常见问题').click();
  await expect(app.text('如何购买游戏商品？')).toBeVisible();
  // Set after the first page has appeared, so the single failure hits the second page.
  await app.override(articlesApi.countedPage, { code: 1, message: '服务繁忙', times: 1 });
  await scrollUntil(app, () => app.text('服务繁忙').waitFor({ timeout: 2000 }));
  await scrollToEnd(app);
  const pages = (await app.calls(articlesApi.countedPage)).map(({ query }) => query.PageIndex);
  // Page 2 stands twice: once refused by the override, once asked for again by further scrolling.
  // Page 3 follows only after that, so no page was skipped.
  expect(pages).toEqual(['1', '2', '2', '3']);

  await app.button('平台的服务时间').click();
  await expect(app.frame().getByText(/热线电话的服务时间/)).toBeVisible();
});

test("from Home's notices to a category, an article and its link to the Buy tab", async ({ app }) => {
  await app.open();
  await app.button('更多公告').click();
  await expect(app.text('谨防冒充客服的站外交易骗局')).toBeVisible();
  // The tabs are pressed without waiting between them, so answers for the earlier ones may arrive
  // after the last tab is chosen.
  await app.tab('活动公告').click();
  await app.tab('处罚公示').click();
  await app.tab('平台公告').click();
  await expect(app.text('账号交易包赔服务全面升级')).toBeVisible();
  await app.settle();
  // A count of zero passes at once, so it means something only after settling, when late answers
  // for the other tabs have had their chance to show.
  await expect(app.text(/手续费立减/)).toHaveCount(0);

  await app.button(/^星渊幻想首充续充专区上线/).click();
  const article = app.frame();
  await expect(article.getByRole('img', { name: '首充续充专区' })).toBeVisible();
  // The site's own head, title and time.
  for (const text of ['Velmora 手机版', '星渊幻想首充续充专区上线', '发布于 2025-05-08']) {
    await expect(article.getByText(text)).toBeHidden();
  }
  // The key is pressed while the focus lies inside the article's frame, and must still close the
  // screen around it.
  await article.getByRole('link', { name: '去逛逛' }).press('Escape');
  await app.expectRoute('NoticeList');
  await app.button(/^星渊幻想首充续充专区上线/).press('Enter');
  await article.getByRole('link', { name: '去逛逛' }).click();
  // The link has to do two things: choose the Buy tab, and close both the article and the list
  // above the tab bar.
  await expect(app.tab('我要买')).toHaveAttribute('aria-selected', 'true');
  await app.expectRoute('Tabbar');
});
