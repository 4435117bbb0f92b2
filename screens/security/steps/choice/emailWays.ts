import type { VerifyWayRow } from '#/core/api/securityverify/verifyWays';
import { SendWay } from '#/core/api/thirdbind/boundCode';

interface EmailWay {
  verifyWay: 'ByEmail' | 'ByPhone';
  title: string;
  remark?: string;
}

/**
 * How a user can prove who they are before they bind an e-mail, as far as the two answers tell. Either can say that an
 * e-mail is bound already, which makes it a change.
 */
export function emailWays(
  binding: { IsBinding?: boolean; BindingID?: string } | null = null,
  offered: VerifyWayRow[] | null = null,
) {
  const last = (way: SendWay) => offered?.findLast(({ Way }) => Way === way);
  const [email, phone] = [last(SendWay.Email), last(SendWay.Phone)];
  const isBound = Boolean(binding?.IsBinding || email);

  const ways: EmailWay[] = [];
  if (isBound) {
    ways.push({ verifyWay: 'ByEmail', title: '邮箱验证码', remark: email?.Remark ?? binding?.BindingID });
  }
  if (phone) ways.push({ verifyWay: 'ByPhone', title: '手机验证码', remark: phone.Remark });
  return { ways, operateType: isBound ? 'Change' : 'Set' } as const;
}
