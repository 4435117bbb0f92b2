import { useState } from 'react';
import { certificateApi, type DepositRecord } from '#/core/api/merchant/certificate';
import { RealNameState } from '#/core/api/newuser/codes';
import { realNameApi } from '#/core/api/newuser/realName';
import { userContactApi } from '#/core/api/newuser/userContact';
import { useLatest } from '#/core/hooks/useLatest';
import { goToRealName } from '#/core/navigation/gates';
import { useExtras } from '#/core/navigation/useExtras';
import { realNameStateOrNone } from '#/core/queries/gates';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import type { Outcome } from '#/core/request/outcome';
import type { Known } from './draft';

/** What is known of a user who may apply, and what the application costs them. */
export function useApplicant(merchantType: string | number) {
  const [known, setKnown] = useState<Known>({});
  const [deposit, setDeposit] = useState<DepositRecord | null>();
  const latest = useLatest();
  const add = useExtras();

  async function loadContact(isCurrent: () => boolean, options?: CallOptions) {
    if (!isCurrent()) return true;
    const contact = await call(userContactApi.get, undefined, options);
    if (!contact.ok || !isCurrent()) return contact;
    const { PhoneNum: phone = '', QQ: qq = '' } = contact.data ?? {};
    setKnown((now) => ({ ...now, phone, qq }));
    return true;
  }

  async function loadDeposit(options?: CallOptions): Promise<Outcome<DepositRecord | null>> {
    const answer = await call(certificateApi.deposit, { MerchantType: merchantType }, options);
    if (!answer.ok) return answer;
    const data = answer.data ?? null;
    setDeposit(data);
    return { ok: true, data };
  }

  /** For what needs it: asks again if it has not come. */
  const findDeposit = async () =>
    deposit === undefined ? loadDeposit() : { ok: true as const, data: deposit };

  /**
   * Sends a user without a real name to where they can give one. False when the gate could not ask, unless it has
   * before: what the user has filled in since must stay.
   */
  async function getCertificateInfo(isInFront: () => boolean) {
    const isCurrent = latest.begin();
    const certificate = await call(realNameApi.certificateStatus, undefined, { quiet: true });
    if (!isCurrent()) return true;
    if (!certificate.ok) return known.contact !== undefined;

    const contact = certificate.data?.RealName ?? '';
    const state = realNameStateOrNone(certificate.data);
    setKnown((now) => ({ ...now, contact }));
    if (state === RealNameState.Verified) {
      void add((options) => loadContact(isCurrent, options));
      void add(async (options) => !isCurrent() || loadDeposit(options));
    } else if (isInFront()) {
      goToRealName(state);
    }
    return true;
  }

  return { known, deposit, findDeposit, getCertificateInfo };
}
