import { useState } from 'react';
import { certificateApi, DepositRefusalCode, type MerchantKindRow } from '#/core/api/merchant/certificate';
import { RealNameState } from '#/core/api/newuser/codes';
import { useAppEvent } from '#/core/events/useAppEvent';
import { useLoad } from '#/core/hooks/useLoad';
import { type IsStillThere, useSubmitLock } from '#/core/hooks/useSubmitLock';
import { passRealNameGate } from '#/core/navigation/gates';
import { type RealNameReader, realNameStateOrNone } from '#/core/queries/gates';
import { call } from '#/core/request/call';
import { openApplication, openCentre, openExit } from '#/screens/merchant/parts/merchantScreens';
import { Destination, readKind, refusalReason } from './kindRows';

/** "Waiting for review" wins over the answer's other fields. Otherwise, an unclear answer counts as no real name. */
const readRealName: RealNameReader = (status) =>
  status?.State === '等待审核' ? RealNameState.Waiting : realNameStateOrNone(status);

/** The kinds of merchant, and the actions that open their screens. */
export function useMerchantKinds() {
  const applied = useLoad((options) => call(certificateApi.applied, undefined, options));
  const open = useLoad((options) => call(certificateApi.open, undefined, options));
  const [refusal, setRefusal] = useState<string>();

  function reload() {
    void applied.reload();
    void open.reload();
  }
  useAppEvent('MerchantApplication', reload);

  async function getDepositForApply(
    isStillThere: IsStillThere,
    merchantType: number,
    name: string | undefined,
  ) {
    if (!(await passRealNameGate({ read: readRealName, isStillThere }))) return;
    // This request also tells whether the user may apply.
    const test = await call(
      certificateApi.deposit,
      { MerchantType: merchantType },
      { quiet: [DepositRefusalCode.NotEligible] },
    );
    if (!isStillThere()) return;
    if (test.ok) {
      openApplication(merchantType, name);
    } else if (test.kind === 'refusal' && test.code === DepositRefusalCode.NotEligible) {
      const data = test.envelope.StatusData?.ResultData as { ErrCode?: unknown } | null | undefined;
      setRefusal(refusalReason(data?.ErrCode));
    }
  }

  const handleItemPress = useSubmitLock((isStillThere, row: MerchantKindRow) => {
    const { kind, leadsTo, isOpen } = readKind(row);
    if (kind === undefined) return undefined;
    if (isOpen) return getDepositForApply(isStillThere, kind, row.Name);
    // No check here: even a user who may no longer apply can read and withdraw an earlier application.
    if (leadsTo === Destination.Application) return openApplication(kind, row.Name);
    return leadsTo === Destination.Exit ? openExit(kind) : openCentre(kind);
  });

  return { applied, open, reload, handleItemPress, refusal, closeRefusal: () => setRefusal(undefined) };
}
