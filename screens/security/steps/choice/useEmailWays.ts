import { useState } from 'react';
import { VerifyScene, type VerifyWayRow, verifyWaysApi } from '#/core/api/securityverify/verifyWays';
import { BindingWay, bindingsApi } from '#/core/api/thirdbind/bindings';
import { SendWay } from '#/core/api/thirdbind/boundCode';
import { useLoad } from '#/core/hooks/useLoad';
import { call } from '#/core/request/call';

interface EmailWay {
  verifyWay: 'ByEmail' | 'ByPhone';
  title: string;
  remark?: string;
}

const lastRow = (rows: VerifyWayRow[] | null | undefined, way: SendWay) =>
  rows?.findLast(({ Way }) => Way === way);

/**
 * How a user can prove who they are before binding an e-mail. Either answer can name an e-mail that is already bound.
 * The binding is then a change. If both answers name one, the later answer counts.
 */
export function useEmailWays() {
  const [address, setAddress] = useState<string>();
  const updateAddress = (told?: string) => setAddress((former) => told ?? former);

  const binding = useLoad(async (options) => {
    const answer = await call(bindingsApi.isBound, { Way: BindingWay.Email }, options);
    if (answer.ok && answer.data?.IsBinding) updateAddress(answer.data.BindingID);
    return answer;
  });
  const offered = useLoad(async (options) => {
    const answer = await call(verifyWaysApi.list, { AppId: VerifyScene.BindEmail }, options);
    if (answer.ok) updateAddress(lastRow(answer.data, SendWay.Email)?.Remark);
    return answer;
  });

  const takesEmail = lastRow(offered.data, SendWay.Email) !== undefined;
  const phone = lastRow(offered.data, SendWay.Phone);
  const isBound = binding.data?.IsBinding === true || takesEmail;

  const ways: EmailWay[] = [];
  if (isBound) ways.push({ verifyWay: 'ByEmail', title: '邮箱验证码', remark: address });
  if (phone) ways.push({ verifyWay: 'ByPhone', title: '手机验证码', remark: phone.Remark });

  return {
    ways,
    operateType: isBound ? 'Change' : 'Set',
    /** Whether a code can go to the bound e-mail. */
    takesEmail,
    loads: [binding, offered],
  } as const;
}
