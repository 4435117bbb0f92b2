import { RealNameState } from '#/core/api/newuser/codes';
import type { IsStillThere, Work } from '#/core/hooks/useSubmitLock';
import { pushTitled } from '#/core/navigation/navigate';
import type { Outcome } from '#/core/request/outcome';
import { bindPhoneByEmail } from '#/core/security/bindPhoneByEmail';
import { type Account, askPhone, askRealName } from './account';

export interface SecurityRow {
  title: string;
  value: string;
  /** The user has yet to see to it. */
  isDue: boolean;
  open: Work;
}

const setOrNot = (isSet: boolean) => ({ value: isSet ? '已设置' : '未设置', isDue: !isSet });
const changeOrSet = (isSet: boolean) => (isSet ? '修改' : '设置');

const REAL_NAME_TEXTS: Partial<Record<RealNameState, string>> = {
  [RealNameState.Verified]: '已实名',
  [RealNameState.Waiting]: '等待审核',
};

/** Until the service has answered, what it knows looks like something missing, so it is asked once more. */
async function openKnowing<Fact>(
  isStillThere: IsStillThere,
  shown: Fact,
  ask: () => Promise<Outcome<Fact>>,
  open: (fact: Fact) => unknown,
) {
  const fact = shown ? ({ ok: true, data: shown } as const) : await ask();
  if (fact.ok && isStillThere()) await open(fact.data);
}

/** What guards the account, and the way to change each. */
export function securityRows(account: Account): SecurityRow[] {
  const { phone, hasLoginPassword, hasPayPassword, hasEmail, realName } = account;
  const realNameText = REAL_NAME_TEXTS[realName];
  return [
    {
      title: '手机绑定',
      value: phone || '未绑定',
      isDue: !phone,
      open: (isStillThere) =>
        openKnowing(isStillThere, phone, askPhone, (bound) =>
          bound ? pushTitled('ChooseIdentityVerifyWithPhone', '手机换绑', {}) : bindPhoneByEmail(),
        ),
    },
    {
      title: '登录密码',
      ...setOrNot(hasLoginPassword),
      open: () =>
        pushTitled('ChooseIdentityVerifyWithPwd', `${changeOrSet(hasLoginPassword)}登录密码`, {
          businessType: 'LoginPwd',
        }),
    },
    {
      title: '支付密码',
      ...setOrNot(hasPayPassword),
      open: () =>
        pushTitled('ChooseIdentityVerifyWithPwd', `${changeOrSet(hasPayPassword)}支付密码`, {
          businessType: 'PayPwd',
        }),
    },
    {
      title: '邮箱绑定',
      value: hasEmail ? '已绑定' : '未绑定',
      isDue: !hasEmail,
      open: () => pushTitled('ChooseIdentityVerifyWithEmail', hasEmail ? '邮箱换绑' : '邮箱绑定', {}),
    },
    {
      title: '实名认证',
      value: realNameText ?? '未实名',
      isDue: !realNameText,
      open: (isStillThere) =>
        openKnowing(isStillThere, realName, askRealName, (state) =>
          pushTitled(REAL_NAME_TEXTS[state] ? 'RealNameCompleted' : 'RealNameChooseWay', '实名认证'),
        ),
    },
  ];
}
