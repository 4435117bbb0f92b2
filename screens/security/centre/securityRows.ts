import { RealNameState } from '#/core/api/newuser/codes';
import type { Work } from '#/core/hooks/useSubmitLock';
import { bindPhoneByEmail } from '#/core/navigation/bindPhoneByEmail';
import { pushTitled } from '#/core/navigation/navigate';
import { toastFailure } from '#/core/request/failures';
import type { Outcome } from '#/core/request/outcome';
import { type Account, askEmail, askLoginPassword, askPayPassword, askPhone, askRealName } from './account';

export interface SecurityRow {
  title: string;
  /** Empty until the service has answered. */
  value: string;
  /** The user should still set this up. */
  isDue: boolean;
  open: Work;
}

const SET = { there: '已设置', missing: '未设置' };
const BOUND = { there: '已绑定', missing: '未绑定' };

function stateOf(isThere: boolean | undefined, { there, missing }: typeof SET) {
  if (isThere === undefined) return { value: '', isDue: false };
  return { value: isThere ? there : missing, isDue: !isThere };
}

const REAL_NAME_TEXTS: Partial<Record<RealNameState, string>> = {
  [RealNameState.Verified]: '已实名',
  [RealNameState.Waiting]: '等待审核',
};

/** Opens a row's screen with the loaded value. If there is none, asks the service again, since it may exist by now. */
const askUnlessShown =
  <Fact>(shown: Fact | undefined, ask: () => Promise<Outcome<Fact>>, open: (fact: Fact) => unknown): Work =>
  async (isStillThere) => {
    const fact = shown ? ({ ok: true, data: shown } as const) : await ask();
    if (fact.ok && isStillThere()) await open(fact.data);
  };

/** Shows a refusal, which `askLoginPassword` does not. */
async function askLoginPasswordWithToast() {
  const answer = await askLoginPassword();
  if (!answer.ok) toastFailure(answer);
  return answer;
}

const openPassword = (name: string, businessType: 'LoginPwd' | 'PayPwd') => (isSet: boolean) =>
  pushTitled('ChooseIdentityVerifyWithPwd', `${isSet ? '修改' : '设置'}${name}`, { businessType });

/** The rows of the security centre: what protects the account, and where to change it. */
export function securityRows(account: Account): SecurityRow[] {
  const { phone, hasLoginPassword, hasPayPassword, hasEmail, realName } = account;
  const isNamed = realName === undefined ? undefined : realName in REAL_NAME_TEXTS;
  return [
    {
      title: '手机绑定',
      ...stateOf(phone === undefined ? undefined : phone !== '', { ...BOUND, there: phone ?? '' }),
      open: askUnlessShown(phone, askPhone, (bound) =>
        bound ? pushTitled('ChooseIdentityVerifyWithPhone', '手机换绑', {}) : bindPhoneByEmail(),
      ),
    },
    {
      title: '登录密码',
      ...stateOf(hasLoginPassword, SET),
      open: askUnlessShown(hasLoginPassword, askLoginPasswordWithToast, openPassword('登录密码', 'LoginPwd')),
    },
    {
      title: '支付密码',
      ...stateOf(hasPayPassword, SET),
      open: askUnlessShown(hasPayPassword, askPayPassword, openPassword('支付密码', 'PayPwd')),
    },
    {
      title: '邮箱绑定',
      ...stateOf(hasEmail, BOUND),
      open: askUnlessShown(hasEmail, askEmail, (isBound) =>
        pushTitled('ChooseIdentityVerifyWithEmail', isBound ? '邮箱换绑' : '邮箱绑定', {}),
      ),
    },
    {
      title: '实名认证',
      ...stateOf(isNamed, { there: (realName && REAL_NAME_TEXTS[realName]) || '', missing: '未实名' }),
      open: askUnlessShown(realName, askRealName, (state) =>
        pushTitled(REAL_NAME_TEXTS[state] ? 'RealNameCompleted' : 'RealNameChooseWay', '实名认证'),
      ),
    },
  ];
}
