import { usePublishDraft } from '#/components/form/publish/draftStore';
import { AssignedBuyerRow, BuyPasswordRow } from '#/components/form/publish/rows/AssignedBuyerRows';
import { DepositRow } from '#/components/form/publish/rows/DepositRow';
import { FundsRow } from '#/components/form/publish/rows/FundsRow';
import { PriceReductionRow } from '#/components/form/publish/rows/PriceReductionRow';
import { SafeGuardRow } from '#/components/form/publish/rows/SafeGuardRow';
import type { SafeGuardOption } from '#/core/api/goods/publishing';
import { isDepositOffered } from '#/core/publish/draft';
import { handlePassDay, safeGuardOptions } from '#/core/publish/safeGuard';
import { StepCard } from '#/screens/account-publish/wizard/StepCard';
import { TradingTimeRow } from './TradingTimeRow';
import type { TradeStep } from './useTradeStep';
import { ValidityRow } from './ValidityRow';

const delayText = (option: SafeGuardOption) => `交易成功后资金${handlePassDay(option)}到账`;

/** The terms on which the goods are sold, one under the other. */
export function TermsCard({ form }: { form: TradeStep }) {
  const isAssigned = usePublishDraft(form, ({ draft }) => draft.assignBuyer);
  return (
    <StepCard>
      {isDepositOffered(form.shop) && <DepositRow form={form} />}
      <AssignedBuyerRow form={form} />
      {isAssigned && <BuyPasswordRow form={form} />}
      <PriceReductionRow form={form} />
      {safeGuardOptions(form.shop).length > 0 && <SafeGuardRow form={form} textOf={delayText} />}
      <FundsRow form={form} cardsTitle="选择银行卡" />
      <ValidityRow form={form} />
      <TradingTimeRow form={form} />
    </StepCard>
  );
}
