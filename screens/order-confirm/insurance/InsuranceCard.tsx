import { useState } from 'react';
import { CommonAlert } from '#/components/dialogs/CommonAlert';
import { getInsuredDesc } from '#/core/queries/insurance';
import { BxView } from '#/screens/order-confirm/insurance/BxView';
import type { Insurance } from '#/screens/order-confirm/insurance/useInsurance';

interface InsuranceCardProps {
  insurance: Insurance;
  descriptionTitle?: string;
  tapInsuranceNotice: () => void;
}

/** The card of `useInsurance`, with the description behind its tips icon. */
export function InsuranceCard({ insurance, descriptionTitle, tapInsuranceNotice }: InsuranceCardProps) {
  const [description, setDescription] = useState<string | null>(null);
  const close = () => setDescription(null);
  return (
    <>
      <BxView
        title="交易安全险"
        visible={insurance.isOffered}
        dataSource={insurance.configs}
        totalPrice={insurance.amount}
        selected={insurance.chosen}
        isDeclined={insurance.isDeclined}
        finding={insurance.finding}
        onCompletion={insurance.choose}
        tapTipsIcon={() => getInsuredDesc('BuyerInsuredDesc').then(setDescription)}
        tapInsuranceNotice={tapInsuranceNotice}
      />
      <CommonAlert
        visible={description !== null}
        title={descriptionTitle}
        htmlString={description ?? ''}
        userHTMLView
        textAlign="left"
        sure="我知道了"
        sureClick={close}
        onBack={close}
      />
    </>
  );
}
