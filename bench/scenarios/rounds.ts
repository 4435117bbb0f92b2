import type { Scenario, Visit } from '#/bench/stage';
import { GoodsTypeProperty } from '#/core/api/game/goodsTypes';
import { OrderDealType } from '#/core/api/order/codes';
import { answerQuestion, fillInCoins, skipCallOffer } from '#/e2e/support/publishing';
import { GAMES } from '#/sandbox/world/catalogue/games';
import { GOODS } from '#/sandbox/world/goods/seeds';
import { ORDERS } from '#/sandbox/world/orders/seeds';
import { orderChatParams } from '#/testing/orderChat';
import { choiceOf } from '#/testing/publishing';

const FEW = 5;
const MANY = 30;
const COINS = choiceOf(GAMES.flagship, '剑啸九天', GoodsTypeProperty.Coins, OrderDealType.ServiceDelivery);
const CHAT = orderChatParams(ORDERS.preparing);

declare global {
  var running: { timers: Set<unknown>; sockets: Set<WebSocket> };
}

/** Runs in the page: keeps count of the timers that are pending and the sockets that are open. */
function watchTimersAndSockets() {
  const timers = new Set<unknown>();
  const sockets = new Set<WebSocket>();
  const { setTimeout, setInterval, clearTimeout, WebSocket } = window;

  const counting =
    (start: typeof setTimeout, repeats: boolean) =>
    (run: (...args: unknown[]) => void, delay?: number, ...args: unknown[]) => {
      const id = start(() => {
        if (!repeats) timers.delete(id);
        run(...args);
      }, delay);
      timers.add(id);
      return id;
    };
  const clear = (id?: number) => {
    timers.delete(id);
    clearTimeout(id);
  };

  Object.assign(window, {
    running: { timers, sockets },
    setTimeout: counting(setTimeout, false),
    setInterval: counting(setInterval as typeof setTimeout, true),
    clearTimeout: clear,
    clearInterval: clear,
    WebSocket: class extends WebSocket {
      constructor(...args: ConstructorParameters<typeof WebSocket>) {
        super(...args);
        sockets.add(this);
        this.addEventListener('close', () => sockets.delete(this));
      }
    },
  });
}

/** Runs in the page. The lowest count within some seconds, since a timer that is about to end is no leftover. */
async function countRunning() {
  let timers = Number.POSITIVE_INFINITY;
  for (let look = 0; look < 30; look++) {
    await new Promise((later) => setTimeout(later, 100));
    timers = Math.min(timers, running.timers.size);
  }
  return { timers, sockets: running.sockets.size };
}

/** What the app holds while it rests on Home. */
async function takeStock({ app, page, meters }: Visit) {
  await app.settle();
  return {
    ...(await page.evaluate(countRunning)),
    subscriptions: await page.evaluate<number>('velmora.listenerCount()'),
    ...(await meters.memory()),
  };
}

async function buy({ app }: Visit, title: string) {
  await app.navigate('GoodsListViewNew', { gameId: GAMES.flagship.Id, property: '装备' });
  await app.text(new RegExp(title)).click();
  await app.button('立即购买').click();
  await app.field('收货角色').fill('慕容听雪');
  await app.role('checkbox', '同意用户服务协议').click();
  await app.button(/^确认订单/).click();
  await app.button('立即支付').waitFor();
  await app.navigate('OrderServiceChatDetail', CHAT);
  await app.text('装备取出来了，点我交易').waitFor();
}

/** Publishes coins, and ends on the list of what the user has published. */
async function sell({ app }: Visit) {
  await app.navigate('PublishGameCoins', COINS);
  await fillInCoins(app);
  await app.button('确认发布').click();
  await answerQuestion(app);
  await app.expectRoute('GoodsPublishListController');
  await app.button('下架').first().waitFor();
}

async function returnHome({ app }: Visit) {
  for (let depth = (await app.routes()).length; depth > 1; depth--) {
    await app.back();
    await app.page.waitForFunction(`velmora.routes().length < ${depth}`);
  }
}

async function walkRound(visit: Visit, title: string) {
  await buy(visit, title);
  await returnHome(visit);
  await sell(visit);
  await returnHome(visit);
}

export const rounds: Scenario<'heap' | 'leftovers'> = {
  figures: ['heap', 'leftovers'],
  runs: 3,
  run: ({ inApp }) =>
    inApp(async (visit) => {
      const goods = visit.world.goods.get(GOODS.sellerEquipment);
      if (!goods) throw new Error('The seeded goods are missing.');
      Object.assign(goods, { stock: MANY + 1, pinned: true, title: '常备的史诗防具' });

      // A user who has sold nothing yet is warned of fraud each time.
      visit.world.sellers.of(visit.world.users.named('buyer')).praiseCount = 1;
      await skipCallOffer(visit.app);

      await visit.page.addInitScript(watchTimersAndSockets);
      await visit.app.open({ account: 'buyer' });
      const atStart = await takeStock(visit);
      for (let round = 0; round < FEW; round++) await walkRound(visit, goods.title);
      const early = await takeStock(visit);
      for (let round = FEW; round < MANY; round++) await walkRound(visit, goods.title);
      const late = await takeStock(visit);

      const left = {
        timers: late.timers - atStart.timers,
        sockets: late.sockets - atStart.sockets,
        // Compared with the first rounds, since the app's areas, React and Playwright add listeners on first use, and keep
        // them.
        'listeners to app events': late.subscriptions - early.subscriptions,
        'listeners in the document': late.listeners - early.listeners,
      };
      const leaks = Object.entries(left).filter(([, count]) => count > 0);
      for (const [what, count] of leaks) console.log(`Left behind: ${count} ${what}`);
      return {
        heap: { value: late.megabytes, baseline: early.megabytes },
        leftovers: { value: leaks.reduce((sum, [, count]) => sum + count, 0) },
      };
    }),
};
