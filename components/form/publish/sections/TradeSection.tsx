import { useRef } from 'react';
import { View } from 'react-native';
import { usePublishDraft } from '#/components/form/publish/draftStore';
import { FormSwitcher } from '#/components/form/publish/FormSwitcher';
import { OptionalRowsToggle } from '#/components/form/publish/optionalRows';
import { useShowTip } from '#/components/form/publish/page/TipAlert';
import { TIPS } from '#/components/form/publish/page/tips';
import { useFold } from '#/components/form/publish/page/useFold';
import { FoundRow } from '#/components/form/publish/rows/FoundRow';
import { FundsRow } from '#/components/form/publish/rows/FundsRow';
import { InsuranceRow } from '#/components/form/publish/rows/InsuranceRow';
import { SafeGuardRow } from '#/components/form/publish/rows/SafeGuardRow';
import { TradeHoursRow } from '#/components/form/publish/rows/TradeHoursRow';
import type { PublishForm } from '#/components/form/publish/usePublishForm';
import { FormInput } from '#/components/form/rows/FormInput';
import { FormPhoneNum } from '#/components/form/rows/FormPhoneNum';
import { rowStyles } from '#/components/form/rows/rowStyles';
import { useReveal } from '#/components/layout/RevealScroll';
import { DepositRule } from '#/core/api/goods/publishing';
import { takesBuyerOptions } from '#/core/publish/checks';
import { isDepositForced } from '#/core/publish/draft';
import { isAt, PHONE_ROW, ROW_OF } from '#/core/publish/rows';
import { SectionTitle } from './SectionTitle';

type Props = { form: PublishForm };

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
  const hasOwnTerms = takesBuyerOptions(form.params.dealType);
  return (
    <>
      <FundsRow form={form} />
      <SafeGuardRow form={form} />
      <DepositRow form={form} />
      {hasOwnTerms && <AssignedBuyerRows form={form} />}
      {hasOwnTerms && <PriceReductionRow form={form} />}
    </>
  );
}

/** A security that buyers are paid when the seller fails them. */
function DepositRow({ form }: Props) {
  const isOn = usePublishDraft(form, ({ draft }) => draft.isOpenDeposit);
  const showTip = useShowTip();
  const { CashModel } = form.shop;
  if (CashModel?.IsForceCash === DepositRule.NotOffered || form.stored?.IsAutoSend) return null;
  return (
    <FormSwitcher
      title="押金赔付"
      open={isOn}
      forceState={isDepositForced(form.shop)}
      deposit={CashModel?.CashMoney}
      showTipsIcon
      tapDefaultTips={() => showTip(TIPS.deposit)}
      switcherChanged={(isOpenDeposit) => form.draft.enter({ isOpenDeposit })}
    />
  );
}

function AssignedBuyerRows({ form }: Props) {
  const isOn = usePublishDraft(form, ({ draft }) => draft.assignBuyer);
  const password = usePublishDraft(form, ({ draft }) => draft.buyPassword);
  const showTip = useShowTip();
  return (
    <>
      <FormSwitcher
        title="指定买家购买"
        open={isOn}
        showTipsIcon
        tapDefaultTips={() => showTip(TIPS.assignedBuyer)}
        switcherChanged={(on) => form.draft.enter({ assignBuyer: on, ...(!on && { buyPassword: '' }) })}
      />
      {isOn && (
        <FoundRow form={form} at={ROW_OF.buyPassword}>
          {(checkResult) => (
            <FormInput
              title="设置购买密码"
              isRequired
              secureEntry
              content={password ?? ''}
              placeholder="请输入购买密码，4-10位字符"
              checkResult={checkResult}
              onSaveText={(buyPassword) => form.draft.enter({ buyPassword })}
              extraStyle={rowStyles.rounded}
            />
          )}
        </FoundRow>
      )}
    </>
  );
}

function PriceReductionRow({ form }: Props) {
  const isOn = usePublishDraft(form, ({ draft }) => draft.allowPriceReduction);
  const showTip = useShowTip();
  return (
    <FormSwitcher
      title="允许求降价"
      open={isOn}
      showTipsIcon
      tapDefaultTips={() => showTip(TIPS.priceReduction)}
      switcherChanged={(allowPriceReduction) => form.draft.enter({ allowPriceReduction })}
    />
  );
}
