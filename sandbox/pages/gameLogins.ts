/*
 * Serves two pages by which a seller lets the platform into a game account. On the first, opened
 * from a scanned code, a button records a decision on the permit that the code belongs to. The
 * second works inside a frame: it announces that it is ready, takes a login from its parent by
 * message, posts it to its own address and turns the reply into messages for the parent. Both keep
 * their state in `world.screenshotPermits`.
 */
import { html } from 'hono/html';
import { AuthorizeStatus } from '#/core/api/goods/thirdScreenshot';
import { site } from '#/sandbox/pages/site';
import { standIn } from '#/sandbox/pages/standIn';
import {
  GAME_LOGINS,
  SCAN_HOST,
  SCAN_PATH,
  WRONG_PASSWORD,
} from '#/sandbox/world/publishing/screenshotPermits';

/**
 * A button posts its position in this list, so "1" means 取消. The form and the POST handler must
 * therefore use the same order.
 */
const CHOICES = [
  { label: '确认授权', answer: { status: AuthorizeStatus.Authorized } },
  { label: '取消', answer: { status: AuthorizeStatus.Cancelled } },
  { label: '授权失败', answer: { status: AuthorizeStatus.Failed, message: '该微信未绑定游戏角色' } },
  { label: '拒绝授权', answer: { status: AuthorizeStatus.Refused, message: '该游戏账号存在异常，无法授权' } },
];

const card = (title: string, content: ReturnType<typeof html>) =>
  standIn({ title, body: html`<div class="card"><h1>${title}</h1>${content}</div>` });

/** The page that a phone opens by scanning the code. */
export const scanPage = site(SCAN_HOST, (app) => {
  app.get(SCAN_PATH, (c) => {
    const isKnown = c.env.world.screenshotPermits.scanned(c.req.query('scan') ?? '');
    if (!isKnown) return c.html(card('二维码已失效', html`<p>请在应用中重新加载二维码。</p>`));
    const buttons = CHOICES.map(
      ({ label }, index) =>
        html`<button name="choice" value="${index}" class="${index ? 'secondary' : ''}">${label}</button>`,
    );
    return c.html(
      card('微信登录游戏', html`<p>允许平台登录游戏并截图？</p><form method="post">${buttons}</form>`),
    );
  });

  app.post(SCAN_PATH, async (c) => {
    const { screenshotPermits } = c.env.world;
    const permit = screenshotPermits.scanned(c.req.query('scan') ?? '');
    // A choice such as "9" or "abc" finds no entry and ends in the 404 below.
    const choice = CHOICES[Number(new URLSearchParams(await c.req.text()).get('choice'))];
    if (!permit || !choice) return c.notFound();
    screenshotPermits.decide(permit, choice.answer);
    return c.html(card('操作完成', html`<p>请回到应用继续。</p>`));
  });
});

const CHECK_PATH = '/account-check';
/** A little more than the three minutes that the app gives the user, since those begin a moment later. */
const CODE_TIME_MS = 185_000;

/**
 * The listener is added before `ready` is posted, so a login sent in reply is not missed.
 * `waiting` holds the one timer for the code: the next login clears it, and another `needsCode`
 * starts it afresh. A silent reply sends the parent nothing.
 */
const script = `
  // Any page may frame this one, so it posts no secrets.
  const answer = (message) => parent.postMessage(message, '*');
  const told = (code, message = '') => answer({ actionType: 'data', data: { code, message } });
  let waiting;

  addEventListener('message', async ({ source, data: login }) => {
    if (source !== parent || !login.actionType) return;
    clearTimeout(waiting);
    const reply = await fetch(location.href, { method: 'POST', body: JSON.stringify(login) });
    const { code, message } = await reply.json();
    if (code === 'silent') return;
    if (code !== 'needsCode') return told(code, message);
    answer({ actionType: 'VerifyCode' });
    waiting = setTimeout(() => told(3005, '验证码输入超时'), ${CODE_TIME_MS});
  });
  answer({ actionType: 'ready' });
`;

/**
 * The script posts the parent's whole message; these are the fields read from it.
 */
interface PostedLogin {
  user: string;
  verifyCode?: string;
}

/** The page that checks a login for the platform, out of the seller's sight. */
export const accountCheckPage = site('game-login', (app) => {
  app.get(CHECK_PATH, (c) => c.html(standIn({ title: '账号验证', body: html`<p>账号验证中</p>`, script })));

  app.post(CHECK_PATH, async (c) => {
    const { screenshotPermits } = c.env.world;
    const { user, verifyCode } = await c.req.json<PostedLogin>();
    if (user === GAME_LOGINS.silent) return c.json({ code: 'silent' });
    if (user === GAME_LOGINS.wrongPassword) return c.json({ code: 3002, message: WRONG_PASSWORD });
    // User names without a special meaning succeed at once, with the same 3001 that an accepted
    // code gives.
    if (user !== GAME_LOGINS.needsCode) return c.json({ code: 3001 });
    if (verifyCode && screenshotPermits.takesCode(user, verifyCode)) return c.json({ code: 3001 });
    // A code goes out only for a login that brings none. A rejected code asks for input again
    // without sending another.
    if (!verifyCode) screenshotPermits.sendCodeFor(user);
    return c.json({ code: 'needsCode' });
  });
});
