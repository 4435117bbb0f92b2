/*
 * Lets the user choose the verdict of a face check on a page outside the app. `startFaceCheck`
 * clears the old verdict and builds the page's address, and the buttons post to that same address,
 * whose query still names the account and `from`. The verdict is kept in `world.faceChecks`, while
 * the link back to the app carries none.
 */
import { html } from 'hono/html';
import { addressOf } from '#/sandbox/addresses';
import { toNumber } from '#/sandbox/gateway/params';
import { site } from '#/sandbox/pages/site';
import { standIn } from '#/sandbox/pages/standIn';
import type { User } from '#/sandbox/world/users';
import type { World } from '#/sandbox/world/world';

const HOST = 'alipay';
const PATH = '/face-check';

interface FaceCheck {
  /** The user's handle. */
  account: string;
  /** Identifies the check, together with its user: see `world.faceChecks`. */
  from: string;
  /** A link in the app's scheme. */
  returnUrl: string;
}

/** The address of the page where the user takes a face check. */
export const faceCheckAddress = ({ account, from, returnUrl }: FaceCheck) =>
  addressOf(HOST, `${PATH}?${new URLSearchParams({ account, from, returnUrl })}`);

/** Starts a face check: forgets the verdict of the last one, and returns the address of the check's page. */
export function startFaceCheck(world: World, user: User, from: string, returnUrl: string) {
  // Without this, the verdict of an earlier check with the same user and `from` would still stand
  // while the new page is open.
  world.faceChecks.forget(user, from);
  return faceCheckAddress({ account: user.handle, from, returnUrl });
}

const body = html`
  <div class="card">
    <h1>人脸验证</h1>
    <svg viewBox="0 0 120 120" aria-hidden="true" fill="none" stroke="#2a82e4" stroke-width="3" stroke-linecap="round">
      <path d="M8 32V16a8 8 0 0 1 8-8h16M88 8h16a8 8 0 0 1 8 8v16M112 88v16a8 8 0 0 1-8 8H88M32 112H16a8 8 0 0 1-8-8V88" />
      <circle cx="60" cy="60" r="32" fill="#eaf3fd" />
      <path d="M49 52v5M71 52v5M48 71q12 10 24 0" />
    </svg>
    <label class="muted">结果到达前的空查询次数<input type="number" min="0" value="2" /></label>
    <button value="pass">验证通过</button>
    <button value="fail" class="secondary">验证失败</button>
    <button value="leave" class="secondary">放弃验证</button>
  </div>
`;

/**
 * The POST is awaited before the user is sent back, so the verdict is stored by the time the app
 * regains control. A page with an opener posts the link and closes itself; one without an opener
 * navigates to the link.
 */
const script = `
  for (const button of document.querySelectorAll('button')) button.onclick = async () => {
    const emptyAnswers = document.querySelector('input').value;
    await fetch(location.href, { method: 'POST', body: JSON.stringify({ verdict: button.value, emptyAnswers }) });
    if (!window.opener) return location.assign(data.returnUrl);
    // No link can open the web build, so the link is posted to it.
    window.opener.postMessage(JSON.stringify({ appLink: data.returnUrl }), '*');
    window.close();
  };
`;

const style = 'h1 { text-align: center; } svg { display: block; width: 140px; margin: 20px auto; }';

export const faceCheckPage = site(HOST, (app) => {
  app.get(PATH, (c) => {
    const returnUrl = c.req.query('returnUrl') ?? '';
    // The script later navigates to this value as it stands, so links outside the app's scheme are
    // refused here.
    if (!returnUrl.startsWith('veltrade://')) return c.text('returnUrl must be a link of the app.', 400);
    return c.html(standIn({ title: '人脸验证', body, script, style, data: { returnUrl } }));
  });

  app.post(PATH, async (c) => {
    const { users, faceChecks } = c.env.world;
    const user = users.all().find(({ handle }) => handle === c.req.query('account'));
    if (!user) return c.notFound();
    const from = c.req.query('from') ?? '';
    const { verdict, emptyAnswers } = await c.req.json<{ verdict: string; emptyAnswers: string }>();
    // The count comes from an input's value, so it arrives as text: the preset "2" goes through
    // `toNumber` first. A verdict other than pass or fail, such as "leave", removes what was
    // stored, so the check ends without a result.
    if (verdict === 'pass') faceChecks.pass(user, from, toNumber(emptyAnswers));
    else if (verdict === 'fail') faceChecks.fail(user, from);
    else faceChecks.forget(user, from);
    return c.body(null, 204);
  });
});
