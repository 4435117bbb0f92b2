import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { usePublishDraft } from '#/components/form/publish/draftStore';
import { IncomeDetailModal } from '#/components/form/publish/IncomeDetailModal';
import { PublishTopView } from '#/components/form/publish/PublishTopView';
import { AccountSection } from '#/components/form/publish/sections/AccountSection';
import { CoinAmounts } from '#/components/form/publish/sections/CoinAmounts';
import { EquipmentAmounts } from '#/components/form/publish/sections/EquipmentAmounts';
import { GoodsSection } from '#/components/form/publish/sections/GoodsSection';
import { TradeSection } from '#/components/form/publish/sections/TradeSection';
import { usePublishForm } from '#/components/form/publish/usePublishForm';
import type { PublishSetup } from '#/components/form/publish/usePublishLoads';
import { Page } from '#/components/layout/Page';
import { RevealScroll } from '#/components/layout/RevealScroll';
import { LoadState } from '#/components/lists/LoadState';
import { space } from '#/core/constants/theme';
import { FocusScope } from '#/core/platform/focus/FocusScope';
import { goodsTypeOf } from '#/core/publish/goodsTypeOf';
import { UploadWatch } from '#/core/uploads/uploadWatch';
import { ArrivalNotices } from './ArrivalNotices';
import { ProtocolProvider } from './ProtocolSheet';
import { PublishBar } from './PublishBar';
import { PublishHeader, useHeaderHeight } from './PublishHeader';
import { TipProvider } from './TipAlert';
import { useIncome } from './useIncome';

const AMOUNTS = { coins: CoinAmounts, equipments: EquipmentAmounts };

/** The one page on which goods are published and edited. */
export function PublishPage(setup: PublishSetup) {
  const form = usePublishForm(setup);
  const { kind, params, draft } = form;
  const [isScrolled, setScrolled] = useState(false);
  const [showsDetail, setShowsDetail] = useState(false);
  const headerHeight = useHeaderHeight();
  const income = useIncome(form);
  // Some rows take what they start with only once.
  const isStarted = usePublishDraft(form, (state) => state.isStarted);
  const Amounts = AMOUNTS[kind];

  return (
    <ProtocolProvider onAgree={() => draft.enter({ agreed: true })}>
      <TipProvider>
        <Page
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
            <View style={styles.fill}>
              <PublishHeader isOpaque={isScrolled} />
              <RevealScroll
                overlay={headerHeight}
                scrollEventThrottle={16}
                onScroll={({ nativeEvent }) => setScrolled(nativeEvent.contentOffset.y > 0)}
              >
                <PublishTopView
                  lastId={params.lastId}
                  goodsTypeId={goodsTypeOf(params)}
                  dealType={params.dealType}
                  prompt={form.prompt}
                  isEdit={params.isEdit}
                />
                {form.status === 'ready' && isStarted ? (
                  <UploadWatch value={form.watchUpload}>
                    <View style={styles.form}>
                      <GoodsSection form={form} />
                      <Amounts form={form} />
                      <AccountSection form={form} />
                      <TradeSection form={form} />
                    </View>
                  </UploadWatch>
                ) : (
                  <LoadState status={form.status === 'failed' ? 'failed' : 'loading'} onRetry={form.retry} />
                )}
              </RevealScroll>
            </View>
          </FocusScope>
          <IncomeDetailModal {...income} visible={showsDetail} closeClick={() => setShowsDetail(false)} />
        </Page>
        <ArrivalNotices form={form} />
        {form.dialogs}
      </TipProvider>
    </ProtocolProvider>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  form: { gap: space.sm, padding: space.md, paddingBottom: space.xl },
});
