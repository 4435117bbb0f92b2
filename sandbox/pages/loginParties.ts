/*
 * Serves the pages on which an outside party confirms an identity, all built by `chooser` from a
 * host, some texts and a function that lists the choices in the current world. Each choice becomes
 * a button, and its answer goes to the script as `data`. A click posts the answer to the parent
 * window as JSON text.
 */
import { html } from 'hono/html';
import { ThirdParty } from '#/core/api/thirdbind/authorize';
import { site } from '#/sandbox/pages/site';
import { standIn } from '#/sandbox/pages/standIn';
import { authDataOf, flashTokenOf } from '#/sandbox/world/logins';
import type { World } from '#/sandbox/world/world';

interface Choice {
  label: string;
  note?: string;
  /** What the real SDK would return, for which the page stands in. */
  answer: object;
}

/**
 * Cancelling, by button or Escape key, posts the text "null", so the receiver gets an answer in
 * that case too.
 */
const script = `
  const answer = (value) => parent.postMessage(JSON.stringify(value), '*');
  document.querySelectorAll('.choice').forEach((button, index) => (button.onclick = () => answer(data[index])));
  document.querySelector('#cancel').onclick = () => answer(null);
  addEventListener('keydown', ({ key }) => key === 'Escape' && answer(null));
`;

const style = `
  h1 { margin: 20px 0 2px; }
  p { margin: 0 0 16px; }
  .choice { display: flex; align-items: center; justify-content: space-between; gap: 12px; margin-top: 8px;
    padding: 12px 16px; border: 0; border-radius: 12px; background: #fff; color: #111; text-align: left; }
  .choice .muted { font-weight: 400; }
  #cancel { margin-top: 20px; }
`;

/** The page on which an outside party confirms who the user is: choose an identity, or cancel. */
const chooser = (host: string, title: string, intro: string, choicesIn: (world: World) => Choice[]) =>
  site(host, (app) =>
    app.get('/authorize', (c) => {
      // The buttons and `data` both come from this one list. The script pairs them by position
      // alone, so filtering or sorting just one of them would send the wrong identity.
      const choices = choicesIn(c.env.world);
      const body = html`<h1>${title}</h1>
        <p class="muted">${intro}</p>
        ${choices.map(({ label, note }) => html`<button class="choice">${label} <span class="muted">${note}</span></button>`)}
        <button id="cancel" class="secondary">取消</button>`;
      return c.html(standIn({ title, body, script, style, data: choices.map(({ answer }) => answer) }));
    }),
  );

/**
 * Identities without a user stay on the list, marked 未绑定. The id is given both as `code` and as
 * `access_token`, so either field leads to the same identity.
 */
const identitiesAt = (party: ThirdParty) => (world: World) =>
  world.thirdParties.at(party).map(({ id, nickname, user }) => ({
    label: nickname,
    note: user ? `已绑定 ${user.handle}` : '未绑定',
    answer: { code: id, access_token: id },
  }));

const AUTHORIZE = 'Velmora 申请获取你的昵称和头像。请选择一个身份：';
export const qqPage = chooser('qq', 'QQ授权登录', AUTHORIZE, identitiesAt(ThirdParty.QQ));
export const weChatPage = chooser('wechat', '微信授权登录', AUTHORIZE, identitiesAt(ThirdParty.WeChat));

/**
 * Offered after the users' own phones. Its note reads 未注册 until `byLogin` finds a user with this
 * number.
 */
const NEW_NUMBER = '13900000001';

/**
 * `result` is JSON text within an answer that is itself turned into JSON, so its reader has to
 * parse twice to reach the token. The last three choices carry only a type.
 */
export const carrierPage = chooser('carrier', '本机号码一键登录', '请选择本机的号码：', ({ users }) => [
  ...['buyer', 'locked', 'inactive', 'cancelling', 'second-step']
    .map((handle) => users.named(handle).phone)
    .concat(NEW_NUMBER)
    .map((phone) => ({
      label: phone,
      note: users.byLogin(phone)?.handle ?? '未注册',
      answer: { type: 1, code: 1000, result: JSON.stringify({ token: flashTokenOf(phone) }) },
    })),
  { label: '其他方式登录', answer: { type: 2 } },
  { label: 'QQ登录', answer: { type: 3 } },
  { label: '微信登录', answer: { type: 4 } },
]);

/**
 * The note shows the user name, which tells apart accounts that share a real name.
 */
export const identityPage = chooser('identity', '国家网络身份认证', '请选择进行认证的人：', ({ users }) =>
  users
    .all()
    .filter(({ idNumber }) => idNumber !== '')
    .map((user) => ({
      label: user.realName,
      note: user.userName,
      answer: { code: 'C0000000', authData: authDataOf(user), pwdData: 'credential' },
    })),
);
