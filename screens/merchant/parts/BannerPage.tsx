import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { StateBand } from '#/components/art/StateBand';
import { FocusAwareStatusBar } from '#/components/layout/FocusAwareStatusBar';
import { Page } from '#/components/layout/Page';
import { TintedScroll } from '#/components/layout/TintedScroll';
import { LoadState } from '#/components/lists/LoadState';
import { CommonWhite } from '#/core/constants/colors';
import { fontSize, space } from '#/core/constants/theme';
import type { LoadStatus } from '#/core/hooks/useLoad';

interface BannerPageProps {
  /** The step that the user has come to. */
  step: string;
  children?: ReactNode;
}

/** A page of steps under a transparent header. Its banner tells the step. */
export function BannerPage({ step, children }: BannerPageProps) {
  return (
    <Page>
      <FocusAwareStatusBar barStyle="light-content" />
      <TintedScroll>
        <StateBand style={styles.banner}>
          <Text style={styles.step}>{step}</Text>
        </StateBand>
        <View style={styles.body}>{children}</View>
      </TintedScroll>
    </Page>
  );
}

/** Shown until the current step is known. */
export const BannerLoadPage = ({ status, reload }: { status: LoadStatus; reload: () => void }) => (
  <BannerPage step="">
    <LoadState status={status} onRetry={reload} />
  </BannerPage>
);

const OVERLAP = 44;

const styles = StyleSheet.create({
  banner: { height: 220, justifyContent: 'center', paddingHorizontal: space.xl, paddingBottom: OVERLAP },
  step: { fontSize: fontSize.display, fontWeight: '700', color: CommonWhite },
  // The first card lies half on the banner.
  body: { marginTop: -OVERLAP },
});
