import { useState } from 'react';
import { AccountSection } from '#/components/form/publish/sections/AccountSection';
import { CoinAmounts } from '#/components/form/publish/sections/CoinAmounts';
import { EquipmentAmounts } from '#/components/form/publish/sections/EquipmentAmounts';
import { GoodsSection } from '#/components/form/publish/sections/GoodsSection';
import { TradeSection } from '#/components/form/publish/sections/TradeSection';
import { usePublishForm } from '#/components/form/publish/usePublishForm';
import type { PublishSetup } from '#/components/form/publish/usePublishLoads';
import { FocusScope } from '#/core/platform/focus/FocusScope';
import type { PublishedKind } from '#/core/publish/draft';
import { IncomeDetailModal } from './IncomeDetailModal';
import { PublishBar } from './PublishBar';
import { PublishBody, PublishFrame } from './PublishFrame';
import { useIncome } from './useIncome';

const AMOUNTS = { coins: CoinAmounts, equipments: EquipmentAmounts };

/** The one page on which coins and equipment are published and edited. */
export function PublishPage(setup: PublishSetup<PublishedKind>) {
  const form = usePublishForm(setup);
  const [showsDetail, setShowsDetail] = useState(false);
  const income = useIncome(form);
  const Amounts = AMOUNTS[form.kind];

  return (
    <PublishFrame
      form={form}
      footer={
        <PublishBar
          form={form}
          income={income.income}
          showsDetail={showsDetail}
          setShowsDetail={setShowsDetail}
        />
      }
    >
      <FocusScope active={!showsDetail}>
        <PublishBody form={form}>
          <GoodsSection form={form} />
          <Amounts form={form} />
          <AccountSection form={form} presets={form.presets} />
          <TradeSection form={form} />
        </PublishBody>
      </FocusScope>
      <IncomeDetailModal {...income} visible={showsDetail} closeClick={() => setShowsDetail(false)} />
    </PublishFrame>
  );
}
