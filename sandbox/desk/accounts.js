import { copyable, element, reporting } from './page.js';

/** The golden angle keeps neighbours' colours far apart. */
const HUE_STEP = 137.5;

function credential(label, value) {
  return value && element('span', {}, `${label} `, copyable(value));
}

export function accountRows(accounts, signIn) {
  return accounts.map((account, index) => {
    const name = account.nickname || account.realName || account.userName;
    const avatar = element('span', { className: 'avatar', ariaHidden: 'true' }, [...name][0]);
    avatar.style.setProperty('--hue', 55 + index * HUE_STEP);

    const onclick = reporting(async () => {
      await signIn(account.handle);
      return `Signed in as ${account.handle}`;
    });

    return element(
      'li',
      { className: 'account' },
      avatar,
      element(
        'div',
        {},
        element('h3', {}, account.handle, element('span', { lang: 'zh-CN' }, name)),
        element('p', {}, account.about),
      ),
      element(
        'button',
        { type: 'button', className: 'sign-in', ariaLabel: `Sign in as ${account.handle}`, onclick },
        'Sign in',
      ),
      element(
        'p',
        { className: 'credentials' },
        credential('Login', account.phone || account.userName),
        credential('Password', account.password),
        credential('Pay', account.payPassword),
      ),
    );
  });
}
