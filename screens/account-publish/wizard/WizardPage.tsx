/*
 * Lays a picture behind the top of a step and draws the heading, the goods line and the scrolling
 * cards over it, with the caller's bar at the foot. The step passes in `info`, which supplies the
 * ids for the goods line and decides whether it offers reselect. The frame also looks after the
 * shared entries: when a step unmounts they are dropped if no step is open any more, and a tap on
 * reselect drops them at once.
 */
import { type ReactNode, useEffect } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { StateBand } from '#/components/art/StateBand';
import { useHeaderMenu } from '#/components/header/useHeaderMenu';
import { FocusAwareStatusBar } from '#/components/layout/FocusAwareStatusBar';
import { Page } from '#/components/layout/Page';
import { RevealScroll } from '#/components/layout/RevealScroll';
import { CommonWhite } from '#/core/constants/colors';
import { topBarHeight } from '#/core/constants/metrics';
import { fontSize, radius, space } from '#/core/constants/theme';
import { isRouteOpen } from '#/core/navigation/navigate';
import type { WizardChoice } from '#/core/navigation/params/accountPublish';
import { goodsTypeOf } from '#/core/publish/goodsTypeOf';
import { reselect } from '#/core/publish/goToPublish';
import { closeEarlierSteps } from './closeEarlierSteps';
import { forgetEntered } from './entered';
import { SelectedRouteIndicator } from './SelectedRouteIndicator';

/**
 * The picture is positioned absolutely, so this height pushes nothing down: the head and the cards
 * take their places as if it were not there.
 */
const PICTURE_HEIGHT = 220;

const STEPS = [
  'PublishAccountEquipmentFirstPage',
  'PublishAccountSecondPage',
  'PublishAccountThirdPage',
] as const;

/**
 * Going back from the second step to the first keeps the entries, because the first is still open.
 * They are dropped only when `isRouteOpen` denies all three names.
 */
function forgetUnlessOpen() {
  if (!STEPS.some((step) => isRouteOpen(step))) forgetEntered();
}

interface WizardPageProps {
  /** The step's heading. */
  title: string;
  /**
   * Reselect is hidden for an edit, or when `showRouteReselect` is exactly `false`. Left
   * undefined, it still shows.
   */
  info: WizardChoice;
  /** The bar at the foot; `NextBar` where there is nothing but the next step. */
  footer: ReactNode;
  /** The step's cards, which scroll. */
  children: ReactNode;
}

/** The frame of each wizard step. The head names the step and the goods. The step's rows scroll below. */
export function WizardPage({ title, info, footer, children }: WizardPageProps) {
  const { top } = useSafeAreaInsets();
  useHeaderMenu({ tintColor: CommonWhite });
  // The function is returned as the effect's cleanup, so it runs when the step unmounts and not
  // when it mounts.
  useEffect(() => forgetUnlessOpen, []);

  return (
    <Page footer={footer}>
      <FocusAwareStatusBar barStyle="light-content" />
      <StateBand style={styles.picture} />
      <View style={[styles.head, { paddingTop: top + topBarHeight }]}>
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
        <SelectedRouteIndicator
          lastId={info.lastId}
          goodsTypeId={goodsTypeOf(info)}
          showReselect={!info.isEdit && info.showRouteReselect !== false}
          tapReselect={() => {
            // The entries and the first two steps go before `reselect` runs, so a new choice does
            // not begin with the old steps still beneath it.
            closeEarlierSteps();
            reselect();
          }}
        />
      </View>
      <RevealScroll style={styles.scroll} contentContainerStyle={styles.rows}>
        {children}
      </RevealScroll>
    </Page>
  );
}

const styles = StyleSheet.create({
  picture: { position: 'absolute', top: 0, left: 0, right: 0, height: PICTURE_HEIGHT },
  head: { gap: space.xs, paddingHorizontal: space.lg, paddingBottom: space.md },
  title: { fontSize: fontSize.display, fontWeight: '700', color: CommonWhite },
  // Rounded, as the cards scroll away under these corners.
  scroll: {
    flex: 1,
    marginHorizontal: space.md,
    borderTopLeftRadius: radius.lg,
    borderTopRightRadius: radius.lg,
  },
  rows: { gap: space.sm, paddingBottom: space.xl },
});
