import { shopDetailApi } from '#/core/api/goods/shopDetail';
import type { App } from '#/e2e/support/app';
import { bidOf, NEW_BID } from '#/e2e/support/bids';
import { openOrderChat, say } from '#/e2e/support/chat';
import { wait } from '#/e2e/support/clock';
import { confirmReceipt, deliverWithProof, purse } from '#/e2e/support/deals';
import { inDialog } from '#/e2e/support/dialogs';
import { expect, test } from '#/e2e/support/fixtures';
import { agree, codeSentTo, solveCaptcha } from '#/e2e/support/login';
import { payAtCashier } from '#/e2e/support/payments';
import { pick } from '#/e2e/support/pickers';
import { choosePictures } from '#/e2e/support/pictures';
import { goodsRow } from '#/e2e/support/publishedGoods';
import { answerQuestion, enterPrice, readSellerNotices, stateAttributes } from '#/e2e/support/publishing';
import { passRealName } from '#/e2e/support/realName';
import { describeCard, newCode } from '#/e2e/support/wallet';
import { GAMES } from '#/sandbox/world/catalogue/games';

const PHONE = '13912340077';

async function register(app: App) {
  await app.open();
  await app.navigate('Login', { isShowCode: true });
  await agree(app);
  await app.field('手机号').fill(PHONE);
  await app.button('获取短信验证码').click();
  await solveCaptcha(app);
  await app.field('短信验证码').fill(await codeSentTo(app, PHONE));
  await app.button('确定').click();
  await app.field('请设置登录密码，6-20个字符').fill('newseller1');
  await app.button('注册并登录').click();
  await app.button('关闭').click();
}

/** Publishes for the first time, with all notices for a new seller, in a game whose goods are reviewed. */
async function publish(app: App) {
  await app.tab('我要卖').click();
  await passRealName(app);
  await app.tab('我要卖').click();
  await app.button('搜索游戏名称').click();
  await app.field('搜索内容').fill('an');
  await app.button('搜索').click();
  await app.button(GAMES.roomNumbers.Name).click();
  await pick(app, '装备', '武器', '曙光服', '卖家发货');
  await readSellerNotices(app);

  await stateAttributes(app);
  await app.field('商品标题').fill('霜华长剑 带孔');
  await enterPrice(app, '268.35');
  await app.field('出货角色').fill('青锋');
  await choosePictures(app, () => app.button('上传商品图片').click(), 1);
  await app.role('checkbox', '同意用户服务协议').click();
  await app.button('确认发布').click();
  await answerQuestion(app);
  await app.expectRoute('CheckingView');
  return String((await app.calls(shopDetailApi.get)).at(-1)?.query.ShopNumber);
}

async function bid(app: App, ShopNumber: string, price: string) {
  await app.navigate('GoodsDetail', { ShopNumber });
  await app.button('求降价').click();
  await app.field('收货角色').fill('慕容听雪');
  await app.field('房间号').fill('听雪的房间');
  await app.field('您的出价').fill(price);
  await app.role('checkbox', '同意用户服务协议').click();
  await wait(app, 3000);
  await app.button(/^确认订单/).click();
  await payAtCashier(app);
  await app.expectRoute('BuyerPriceReductionContainer');
}

async function acceptBid(app: App) {
  await app.navigate('Mine');
  await app.button(/^有求降价/).click();
  await bidOf(app, NEW_BID).button('同意降价').click();
  await inDialog(app, '同意').click();
}

async function openOrder(app: App) {
  await app.tab('已同意').click();
  await bidOf(app, NEW_BID).button('查看订单').click();
}

async function comment(app: App) {
  await app.button('评价').click();
  await app.role('radio', '5星').last().click();
  await app.field('对卖家的评价').fill('发货很快');
  await app.button('提交评价').click();
  await expect(app.role('heading', '评价详情')).toBeVisible();
}

/** Withdraws to a card that is bound on the way. */
async function withdraw(app: App, amount: string) {
  await app.navigate('MyWallet');
  await app.button('我要提现').click();
  await app.button('立即设置').click();
  await app.button('添加银行卡').click();
  await app.button(/^手机验证码/).click();
  await app.field('手机验证码').fill(await newCode(app, '发送验证码'));
  await app.button('下一步').click();
  await describeCard(app);
  await app.role('checkbox', '我已阅读并同意').click();
  await app.button('确定添加').click();
  await expect(app.text('6214********5678')).toBeVisible();
  await app.button('返回').click();

  await app.field('提现金额').fill(amount);
  await app.button('确定提现').click();
  await app.field('验证码').fill(await newCode(app, '获取验证码'));
  await app.button('确定').click();
  await app.expectRoute('CashWithdrawalResult');
}

/** The ledger shows each change with the balance after it, and its newest row agrees with the wallet. */
async function expectLedger(
  app: App,
  name: '剩余钻石' | '可用余额',
  changes: [change: string, left: string][],
) {
  await app.navigate('Home');
  await app.navigate('MyWallet');
  await app.button(`${name} ${changes[0]?.[1]}`).click();
  for (const [change, left] of changes) {
    await expect(app.text(change)).toBeVisible();
    await expect(app.text(`剩余 ${left}`).first()).toBeVisible();
  }
}

test('a new user sells for the first time, to a buyer who bids, and both accounts add up', async ({
  app: buyer,
  stranger: seller,
}) => {
  test.slow();
  await buyer.page.clock.install();
  await seller.page.clock.install();
  await buyer.open({ account: 'buyer' });
  expect(await purse(buyer, '我的钻石')).toBe(2000);

  await register(seller);
  const number = await publish(seller);
  await seller.button('我发布的商品').click();
  await seller.tab('等待审核').click();
  await expect(goodsRow(seller, number).row).toBeVisible();
  await seller.act('approve-goods', { number });

  await bid(buyer, number, '250.55');
  await acceptBid(seller);
  await openOrder(seller);
  await openOrder(buyer);
  await openOrderChat(buyer);
  await say(buyer, '我在主城仓库旁');
  await openOrderChat(seller);
  await expect(seller.text('我在主城仓库旁')).toBeVisible();
  await say(seller, '马上到');
  await expect(buyer.text('马上到')).toBeVisible();
  await seller.button('上传截图').click();
  await deliverWithProof(seller);
  await buyer.button('订单详情').click();
  await confirmReceipt(buyer);
  await comment(buyer);

  await withdraw(seller, '200.30');
  await expectLedger(seller, '可用余额', [
    ['-200.30', '35.22'],
    ['-15.03', '235.52'],
    ['+250.55', '250.55'],
  ]);
  await expectLedger(buyer, '剩余钻石', [['-250.55', '1749.45']]);
});
