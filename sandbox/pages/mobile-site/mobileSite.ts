/*
 * Assembles the mobile site on the host `m` and a page with just the login on the host `partner`.
 * Both use `page`, which adds the shared script and the addresses it needs, and both serve
 * `/session`, where the login form gets a refresh token. That route returns the token as JSON for
 * the script to post to the app and sets no cookie, whereas `visitorOf` recognises a visitor by
 * the cookie alone.
 */
import type { Context, Hono } from 'hono';
import { getCookie } from 'hono/cookie';
import { html } from 'hono/html';
import { addressOf } from '#/sandbox/addresses';
import { type SiteEnv, site } from '#/sandbox/pages/site';
import { standIn } from '#/sandbox/pages/standIn';
import { ACCOUNT_FORM, accountFormScript, accountFormSection } from './accountForm';
import { script } from './script';
import { activities, appDownload, bindResult, giftShop, login, nameOf, promotion, style } from './sections';

const INSTALLER = '/download/velmora.apk';
const EXCHANGE = '/gifts/top-card';

const visitorOf = (c: Context<SiteEnv>) =>
  c.env.world.sessions.userOfRefreshToken(getCookie(c, 'refreshToken') ?? '');

/**
 * `ownScript` is joined to the shared script, so it runs after the first `show` has settled which
 * section is hidden. The two share one scope, so they must not declare the same name.
 */
function page(c: Context<SiteEnv>, host: string, body: ReturnType<typeof html>, ownScript = '') {
  const data = {
    loginAddress: c.env.reachable(addressOf(host, '/session')),
    accountForm: c.env.reachable(addressOf(host, ACCOUNT_FORM)),
  };
  return c.html(standIn({ title: 'Velmora', body, script: script + ownScript, style, data }));
}

function serveSessions(app: Hono<SiteEnv>) {
  app.post('/session', async (c) => {
    const { users, sessions } = c.env.world;
    const user = users.named(String((await c.req.parseBody()).account));
    return c.json({ refreshToken: sessions.open(user).RefreshToken, name: nameOf(user) });
  });
}

export const mobileSite = site('m', (app) => {
  serveSessions(app);

  app.get('/', (c) => {
    const { world, reachable } = c.env;
    const visitor = visitorOf(c);
    const installer = reachable(addressOf('m', INSTALLER));
    const shop = giftShop({
      visitor,
      topCards: visitor ? world.topCards.countOf(visitor) : 0,
      exchange: reachable(addressOf('m', EXCHANGE)),
      featuredGoods: world.goods.onSale()[0],
      installer,
    });
    // The script shows the first section when the route names none, so the shop's place at the
    // front matters.
    return page(
      c,
      'm',
      html`${shop}${activities}${login(world.users.all())}${accountFormSection}${promotion}${bindResult}${appDownload(installer)}`,
      accountFormScript,
    );
  });

  // Without a visitor nothing is bought, yet the answer is the same; the page reloads in either
  // case.
  app.post(EXCHANGE, (c) => {
    const visitor = visitorOf(c);
    if (visitor) c.env.world.topCards.buy(visitor);
    return c.body(null, 204);
  });

  app.get(INSTALLER, (c) =>
    c.body('This stands in for the installer.', 200, { 'content-disposition': 'attachment' }),
  );
});

/** The same login page on an outside party's origin, whose message the app must ignore. */
export const partnerSite = site('partner', (app) => {
  serveSessions(app);
  // The account form's script is left out because it needs a section that this page doesn't have.
  app.get('/', (c) => page(c, 'partner', login(c.env.world.users.all())));
});
