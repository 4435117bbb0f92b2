import { useState } from 'react';
import {
  type CardKind,
  type QuickPayAgreement,
  type QuickPayBank,
  quickPayApi,
} from '#/core/api/newpay/quickPay';
import { useLatest } from '#/core/hooks/useLatest';
import { useLoad } from '#/core/hooks/useLoad';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import { pushScreen } from '#/core/navigation/navigate';
import type { ScreenProps } from '#/core/navigation/routes';
import { carriedParams } from '#/core/pay/carriedParams';
import { hasUnseenResult, paymentOf } from '#/core/pay/paymentRecords';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import { replaceWithPayResult } from '#/screens/pay/flow/payFlow';

const COLLAPSED_COUNT = 10;
/** This app's client type at the pay service. */
const CLIENT_TYPE = '1004';

const getJDPayBanksList = (options: CallOptions) => call(quickPayApi.banks, undefined, options);

export function useSpeedBindCard(route: ScreenProps<'SpeedBindCard'>['route']) {
  const { params } = route;
  const list = useLoad(getJDPayBanksList);
  const [isExpanded, setExpanded] = useState(false);
  /** The card type sheet shows while a bank is chosen. The agreements show while a card type is set for them. */
  const [backTypeItem, chooseBank] = useState<QuickPayBank>();
  const [agreementKind, seeAgreements] = useState<CardKind>();

  const sheet = useLatest();

  const allBanks = list.data?.BankList ?? [];
  const isCollapsed = !isExpanded && allBanks.length > COLLAPSED_COUNT;

  const applyBindBankCard = useSubmitLock(async (isStillThere, cardType: CardKind, bank: QuickPayBank) => {
    // The user may have come back from a card that is still being charged.
    if (hasUnseenResult(paymentOf(params.orderId))) return replaceWithPayResult(route);
    const { velThirdOrderId } = params;
    const isWanted = sheet.begin();
    const form = await call(quickPayApi.applyToBind, {
      velThirdOrderId,
      bankCode: bank.BankCode,
      cardType,
      bankName: bank.BankName,
      bankLogo: bank.BankLogo,
      ClientType: CLIENT_TYPE,
    });
    if (!form.ok || !isStillThere() || !isWanted()) return;
    chooseBank(undefined);
    seeAgreements(undefined);
    pushScreen('bankBindWebView', {
      ...carriedParams(params),
      velThirdOrderId,
      content: form.data?.formData ?? '',
      requestNo: form.data?.requestNo ?? '',
      titletText: bank.BankName,
    });
  });

  /** Both sheets hide while the agreement covers this screen, and come back after it. */
  const readAgreement = ({ AgreementName, AgreementUrl }: QuickPayAgreement) =>
    NavigationHelper.pushNextComponent('webView', AgreementName, { url: AgreementUrl });

  /** Closing the sheet also cancels a request for the bank's page. */
  function closeTypes() {
    sheet.cancel();
    chooseBank(undefined);
  }

  return {
    list,
    banks: isCollapsed ? allBanks.slice(0, COLLAPSED_COUNT) : allBanks,
    isCollapsed,
    expand: () => setExpanded(true),
    backTypeItem,
    chooseBank,
    closeTypes,
    agreementKind,
    seeAgreements,
    readAgreement,
    applyBindBankCard,
  };
}
