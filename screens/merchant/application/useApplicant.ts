import { useState } from 'react';
import { certificateApi, type DepositRecord } from '#/core/api/merchant/certificate';
import { RealNameState } from '#/core/api/newuser/codes';
import { realNameApi } from '#/core/api/newuser/realName';
import { userContactApi } from '#/core/api/newuser/userContact';
import { useLatest } from '#/core/hooks/useLatest';
import { goToRealName } from '#/core/navigation/gates';
import { useOptionalLoads } from '#/core/navigation/useOptionalLoads';
import { realNameStateOrNone } from '#/core/queries/gates';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import type { Outcome } from '#/core/request/outcome';
import type { Known } from './draft';

/** The contact data of a user who may apply, and the deposit to pay. */
export function useApplicant(merchantType: string | number) {
  const [known, setKnown] = useState<Known>({});
  const [deposit, setDeposit] = useState<DepositRecord | null>();
  const latest = useLatest();
  const add = useOptionalLoads();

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

  /** The deposit, loaded again if it is still missing. */
  const findDeposit = async () =>
    deposit === undefined ? loadDeposit() : { ok: true as const, data: deposit };

  /**
   * Loads the user's data. Opens the real-name screens if the user has not proved their name. Returns false if the
   * check fails, but true if it has succeeded before: the form must keep what the user has entered since.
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
