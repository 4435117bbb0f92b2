import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { usePublishDraft } from '#/components/form/publish/draftStore';
import type { PublishEntry } from '#/components/form/publish/usePublishEntry';
import { Page } from '#/components/layout/Page';
import { RevealScroll } from '#/components/layout/RevealScroll';
import { LoadState } from '#/components/lists/LoadState';
import { space } from '#/core/constants/theme';
import { goodsTypeOf } from '#/core/publish/goodsTypeOf';
import { UploadWatch } from '#/core/uploads/uploadWatch';
import { ArrivalNotices } from './ArrivalNotices';
import { ProtocolProvider } from './ProtocolSheet';
import { PublishHeader, useHeaderHeight } from './PublishHeader';
import { PublishTopView } from './PublishTopView';
import { TipProvider } from './TipAlert';

interface PublishFrameProps {
  form: PublishEntry;
  footer: ReactNode;
  /** Shows a notice before the usual ones. */
  firstNotice?: () => Promise<unknown>;
  children: ReactNode;
}

/** The page of a publish form, with the alert for its rows' tips and the notices shown on opening. */
export const PublishFrame = ({ form, footer, firstNotice, children }: PublishFrameProps) => (
  <ProtocolProvider onAgree={() => form.draft.enter({ agreed: true })}>
    <TipProvider>
      <Page footer={footer}>{children}</Page>
      <ArrivalNotices form={form} first={firstNotice} />
    </TipProvider>
  </ProtocolProvider>
);

/** The game card and the form's rows, under the header. The rows appear once they have their starting values. */
export function PublishBody({ form, children }: { form: PublishEntry; children: ReactNode }) {
  const { params, status } = form;
  const [isScrolled, setScrolled] = useState(false);
  const headerHeight = useHeaderHeight();
  // Some rows read their starting value only once.
  const isStarted = usePublishDraft(form, (state) => state.isStarted);

  return (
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
        {status === 'ready' && isStarted ? (
          <UploadWatch value={form.watchUpload}>
            <View style={styles.form}>{children}</View>
          </UploadWatch>
        ) : (
          <LoadState status={status === 'failed' ? 'failed' : 'loading'} onRetry={form.retry} />
        )}
      </RevealScroll>
    </View>
  );
}

const styles = StyleSheet.create({
  // Keeps the header's `zIndex` inside this view. On phones, the header would otherwise cover the sheets.
  fill: { flex: 1, isolation: 'isolate' },
  form: { gap: space.sm, padding: space.md, paddingBottom: space.xl },
});
