/*
 * Takes a WeChat binding through its whole life: cancelled, made, used to log in and removed. The
 * binding made in the first half is what the login in the second half relies on.
 */
import { expect, test } from '#/e2e/support/fixtures';
import { agree, choose } from '#/e2e/support/login';

test('WeChat is bound at the second try, logs the user in, and is unbound again', async ({ app }) => {
  await app.page.clock.install();
  await app.open({ account: 'seller' });
  await app.navigate('UserBaseInfo');
  await app.button('第三方绑定').click();
  await app.button(/^微信绑定.*未绑定$/).click();
  await choose(app, '取消');
  // Moves the page's clock on before the same row is pressed a second time.
  await app.page.clock.fastForward(1500);
  await app.button(/^微信绑定.*未绑定$/).click();
  await choose(app, '路过的风 未绑定');
  await expect(app.button(/^微信绑定.*已绑定$/)).toBeVisible();

  await app.button('返回').click();
  await app.button('退出登录').click();
  await app.button('确定').click();
  await app.tab('消息').click();
  await agree(app);
  await app.button('微信登录').click();
  await choose(app, '路过的风 已绑定 seller');
  // Compares the whole stack, so no login page may be left beneath.
  await expect.poll(() => app.routeNames()).toEqual(['Tabbar']);

  await app.navigate('ThirdBindSet');
  await app.button(/^微信绑定.*已绑定$/).click();
  await expect(app.text('解除绑定后，请通过用户名chenjianing登录。')).toBeVisible();
  await app.button('确定').click();
  await expect(app.text('解绑成功')).toBeVisible();
  await expect(app.button(/^微信绑定.*未绑定$/)).toBeVisible();
});
