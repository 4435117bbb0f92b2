// A user proves by a code who they are, and changes the phone, the e-mail or a password.
import { loginPasswordApi } from '#/core/api/login/loginPassword';
import { payPasswordApi } from '#/core/api/newpay/payPassword';
import type { Endpoint } from '#/core/api/service';
import { bindingStepsApi } from '#/core/api/thirdbind/bindingSteps';
import { boundCodeApi } from '#/core/api/thirdbind/boundCode';
import { verifyCodeApi } from '#/core/api/thirdbind/verifyCode';
import type { Step } from '#/e2e/soak/flows/step';
import type { App } from '#/e2e/support/app';
import { codeSentTo, solveCaptcha } from '#/e2e/support/login';
import { press } from '#/e2e/support/ordering';

const NEW_PHONE = '13912345678';
const NEW_EMAIL = 'star@mail.velmora.test';
const NEW_LOGIN_PASSWORD = 'Summer2026';
const NEW_PAY_PASSWORD = 'velmora&888';

export const NEW_PASSWORDS = [NEW_LOGIN_PASSWORD, NEW_PAY_PASSWORD];

const SEND = '发送验证码';
const nextStep: Step['press'] = { control: (app) => app.button('下一步') };
const countdown = (app: App) => app.button(/^\d+s后重新获取$/);

/** One way through the steps of a change, from the security centre to the new value. */
interface Change {
  what: string;
  account: string;
  row: RegExp;
  way: RegExp;
  codeName: string;
  /** The phone number or e-mail address that gets the code. */
  address: string;
  prove: Endpoint;
  /** The label of the field for the new value. */
  field: string;
}

/** Enters a code that is still unused, or has one sent. A code works only once, even if its answer was lost. */
async function enterCode(app: App, field: string, address: string, pass?: typeof solveCaptcha) {
  if (!(await app.inbox()).some(({ to, spent }) => to === address && !spent)) {
    await app.settle();
    await app.page.clock.fastForward('01:00');
    await app.button(SEND).click();
    await pass?.(app);
  }
  await app.field(field).fill(await codeSentTo(app, address));
}

/** Opens the page that asks for the code, from whichever step the user has been sent back to. */
async function openProof(app: App, { row, way, codeName }: Change) {
  if (await app.button(row).isVisible()) await press(app, row);
  if (await app.field(codeName).isVisible()) return;
  await app.button(way).waitFor();
  await press(app, way);
}

async function enterProof(app: App, change: Change) {
  await openProof(app, change);
  await enterCode(app, change.codeName, change.address);
}

async function proveIfNeeded(app: App, change: Change) {
  if (await app.field(change.field).isVisible()) return;
  await enterProof(app, change);
  await press(app, '下一步');
  await app.field(change.field).waitFor();
}

const choosing = ({ what, account, row, way }: Change): Step => ({
  name: `choose to change the ${what}`,
  async shortcut(app) {
    await app.open({ account });
    await app.navigate('UserBaseInfo');
  },
  press: { control: (app) => app.button(row) },
  goal: (app) => app.button(way),
});

const proving = (change: Change): Step => ({
  name: `prove who changes the ${change.what}`,
  prepare: (app) => enterProof(app, change),
  press: nextStep,
  goal: (app) => app.field(change.field),
  action: change.prove,
});

const PHONE: Change = {
  what: 'phone',
  account: 'buyer',
  row: /^手机绑定/,
  way: /^验证原手机/,
  codeName: '手机验证码',
  address: '13800000001',
  prove: bindingStepsApi.proveForNewPhone,
  field: '新手机号码',
};

const EMAIL: Change = {
  what: 'e-mail',
  account: 'buyer',
  row: /^邮箱绑定/,
  way: /^邮箱验证码/,
  codeName: '邮箱验证码',
  address: 'linxiaoyu@mail.velmora.test',
  prove: bindingStepsApi.proveForNewEmail,
  field: '新邮箱地址',
};

const LOGIN_PASSWORD: Change = {
  what: 'login password',
  account: 'seller',
  row: /^登录密码/,
  way: /^手机验证码/,
  codeName: '手机验证码',
  address: '13800000002',
  prove: loginPasswordApi.proveForNew,
  field: '新登录密码',
};

const PAY_PASSWORD: Change = {
  ...LOGIN_PASSWORD,
  what: 'pay password',
  row: /^支付密码/,
  prove: payPasswordApi.proveForNew,
  field: '新支付密码',
};

async function enterAddress(app: App, change: Change, address: string) {
  await proveIfNeeded(app, change);
  await app.field(change.field).fill(address);
}

/** Binds a new address, once the user has proved who they are. */
const binding = (change: Change, address: string, action: Endpoint, bound: Step['goal']): Step => ({
  name: `change the ${change.what}`,
  async prepare(app) {
    await enterAddress(app, change, address);
    await enterCode(app, change.codeName, address, solveCaptcha);
  },
  press: nextStep,
  goal: bound,
  action,
  startsOver: (app) => app.button('下一步'),
  detour: (app) => app.back(),
});

/** Sets a new password, once the user has proved who they are. */
const setting = (change: Change, password: string, action: Endpoint, headline: string): Step => ({
  name: `change the ${change.what}`,
  async prepare(app) {
    await proveIfNeeded(app, change);
    await app.field(change.field).fill(password);
    await app.field('确认新密码').fill(password);
  },
  press: nextStep,
  goal: (app) => app.text(headline),
  action,
  startsOver: (app) => app.button('下一步'),
});

const NEW_PHONE_FLOW: Step[] = [
  choosing(PHONE),
  {
    name: 'have a code sent to the old phone',
    prepare: (app) => openProof(app, PHONE),
    press: { control: (app) => app.button(SEND) },
    goal: countdown,
    action: boundCodeApi.send,
  },
  proving(PHONE),
  {
    name: 'ask for a code to the new phone',
    prepare: (app) => enterAddress(app, PHONE, NEW_PHONE),
    press: { control: (app) => app.button(SEND) },
    goal: (app) => app.frame().getByRole('button', { name: '直接通过' }),
  },
  {
    name: 'have a code sent to the new phone',
    async prepare(app) {
      if (await app.role('dialog').isHidden()) await press(app, SEND);
    },
    press: { move: solveCaptcha },
    goal: countdown,
    action: verifyCodeApi.sendLimited,
  },
  binding(PHONE, NEW_PHONE, bindingStepsApi.bindNewPhone, (app) =>
    app.text('您已成功换绑手机').or(app.button('手机绑定 139****5678')),
  ),
];

/** The screen for choosing a proof shows the bound address. A user who got no answer can look there. */
const NEW_EMAIL_FLOW: Step[] = [
  choosing(EMAIL),
  proving(EMAIL),
  {
    ...binding(EMAIL, NEW_EMAIL, bindingStepsApi.bindNewEmail, (app) =>
      app.text('您已成功换绑邮箱').or(app.button(/^邮箱验证码 st/)),
    ),
    async detour(app) {
      await app.back();
      await press(app, EMAIL.row);
    },
  },
];

const NEW_LOGIN_PASSWORD_FLOW: Step[] = [
  choosing(LOGIN_PASSWORD),
  proving(LOGIN_PASSWORD),
  setting(LOGIN_PASSWORD, NEW_LOGIN_PASSWORD, loginPasswordApi.setNew, '您已成功修改登录密码'),
  {
    name: 'go to the login after the change',
    press: { control: (app) => app.button('重新登录') },
    goal: (app) => app.field('账号'),
  },
];

const NEW_PAY_PASSWORD_FLOW: Step[] = [
  choosing(PAY_PASSWORD),
  proving(PAY_PASSWORD),
  setting(PAY_PASSWORD, NEW_PAY_PASSWORD, payPasswordApi.setNew, '您已成功修改支付密码'),
];

export const CHANGES = {
  newPhone: NEW_PHONE_FLOW,
  newEmail: NEW_EMAIL_FLOW,
  newLoginPassword: NEW_LOGIN_PASSWORD_FLOW,
  newPayPassword: NEW_PAY_PASSWORD_FLOW,
};
