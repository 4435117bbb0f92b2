import { useRef } from 'react';
import { View } from 'react-native';
import { usePublishDraft } from '#/components/form/publish/draftStore';
import { AssignedBuyerRow, BuyPasswordRow } from '#/components/form/publish/rows/AssignedBuyerRows';
import { DepositRow } from '#/components/form/publish/rows/DepositRow';
import { FoundRow } from '#/components/form/publish/rows/FoundRow';
import { FundsRow } from '#/components/form/publish/rows/FundsRow';
import { InsuranceRow } from '#/components/form/publish/rows/InsuranceRow';
import { PriceReductionRow } from '#/components/form/publish/rows/PriceReductionRow';
import { SafeGuardRow } from '#/components/form/publish/rows/SafeGuardRow';
import { TradeHoursRow } from '#/components/form/publish/rows/TradeHoursRow';
import type { PublishEntry } from '#/components/form/publish/usePublishEntry';
import { FormPhoneNum } from '#/components/form/rows/FormPhoneNum';
import { rowStyles } from '#/components/form/rows/rowStyles';
import { useReveal } from '#/components/layout/RevealScroll';
import { takesBuyerOptions, takesLowerOffers } from '#/core/publish/checks';
import { isDepositOffered } from '#/core/publish/draft';
import { isAt, PHONE_ROW, ROW_OF } from '#/core/publish/rows';
import { OptionalRowsToggle } from './optionalRows';
import { SectionTitle } from './SectionTitle';
import { useFold } from './useFold';

type Props = { form: PublishEntry };

/** How the seller can be reached, and on which terms the goods are sold. */
export function TradeSection({ form }: Props) {
  const found = usePublishDraft(form, ({ findings }) =>
    findings.find((each) => isAt(ROW_OF.buyPassword, each)),
  );
  const [isUnfolded, setUnfolded] = useFold(found);
  const folded = useRef<View>(null);
  const reveal = useReveal();

  function toggle() {
    if (!isUnfolded) reveal?.(folded.current);
    setUnfolded(!isUnfolded);
  }

  return (
    <>
      <SectionTitle title="交易选项">
        <OptionalRowsToggle isUnfolded={isUnfolded} onPress={toggle} />
      </SectionTitle>
      <ContactRow form={form} />
      <TradeHoursRow form={form} />
      <View ref={folded} collapsable={false} style={rowStyles.stack}>
        {isUnfolded && <Terms form={form} />}
        <InsuranceRow form={form} />
      </View>
    </>
  );
}

function ContactRow({ form }: Props) {
  const { row } = form.contact;
  if (!row) return null;
  return (
    <FoundRow form={form} at={PHONE_ROW}>
      {(checkResult) => <FormPhoneNum {...row} checkResult={checkResult} extraStyle={rowStyles.rounded} />}
    </FoundRow>
  );
}

function Terms({ form }: Props) {
  const isAssigned = usePublishDraft(form, ({ draft }) => draft.assignBuyer);
  const offersDeposit = isDepositOffered(form.shop) && !form.stored?.IsAutoSend;
  const { dealType } = form.params;
  return (
    <>
      <FundsRow form={form} />
      <SafeGuardRow form={form} />
      {offersDeposit && <DepositRow form={form} />}
      {takesBuyerOptions(dealType) && (
        <>
          <AssignedBuyerRow form={form} />
          {isAssigned && <BuyPasswordRow form={form} />}
        </>
      )}
      {takesLowerOffers(form.kind, dealType) && <PriceReductionRow form={form} />}
    </>
  );
}
