import { useRef, useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useLatest } from '#/core/hooks/useLatest';
import { useTimeout } from '#/core/hooks/useTimeout';
import { device } from '#/core/platform/device';
import { topInWindow } from '#/core/platform/topInWindow';
import type { GoodsDetailTab } from './facts';
import { judgeDistance } from './scrollSpy';

/** The lower edge of the tab bar, from the safe area's top. */
const LINE = 96;
const HEADER_SOLID_FROM = 4;
const BACK_TO_TOP_FROM = 10;
/**
 * Pauses the highlighting until the scroll to a tapped tab has ended. Otherwise, each tab on the way would light up.
 */
const PAUSE_MS = 1000;

const topOf = (section: View | null | undefined) =>
  new Promise<number>((resolve) =>
    section ? topInWindow(section, resolve) : resolve(Number.POSITIVE_INFINITY),
  );

/** Updates the header and the tab bar as the page scrolls, and scrolls the page to a tapped tab. */
export function useScrollSpy(tabs: GoodsDetailTab[]) {
  const line = LINE + useSafeAreaInsets().top;
  const page = useRef<ScrollView>(null);
  const offset = useRef(0);
  const isPaused = useRef(false);
  const [sections] = useState(() => new Map<GoodsDetailTab, View | null>());
  const latest = useLatest();
  const pause = useTimeout();

  const [isScrolled, setScrolled] = useState(false);
  const [showsBackToTop, setShowsBackToTop] = useState(false);
  const [showsTabs, setShowsTabs] = useState(false);
  const [activeTab, setActiveTab] = useState(tabs[0]);

  async function onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    const position = {
      offset: nativeEvent.contentOffset.y,
      visibleHeight: nativeEvent.layoutMeasurement.height,
      contentHeight: nativeEvent.contentSize.height,
    };
    offset.current = position.offset;
    setScrolled(position.offset > HEADER_SOLID_FROM);
    setShowsBackToTop(position.offset > BACK_TO_TOP_FROM);

    const isCurrent = latest.begin();
    const tops = await Promise.all(tabs.map((tab) => topOf(sections.get(tab))));
    if (!isCurrent()) return;
    const verdict = judgeDistance(tops, line, position);
    setShowsTabs(verdict.showsTabs);
    if (!isPaused.current) setActiveTab(tabs[verdict.index]);
  }

  async function scrollModule(tab: GoodsDetailTab) {
    setActiveTab(tab);
    isPaused.current = true;
    pause.start(() => {
      isPaused.current = false;
    }, PAUSE_MS);
    // Measured anew: unfolding the screenshots moves the sections without a scroll event.
    const top = await topOf(sections.get(tab));
    page.current?.scrollTo({ y: Math.ceil(top - line + offset.current) });
  }

  return {
    page,
    sectionRef: (tab: GoodsDetailTab) => (section: View | null) => void sections.set(tab, section),
    onScroll,
    isScrolled,
    showsBackToTop,
    showsTabs,
    activeTab,
    scrollModule,
    scrollToTop: () => page.current?.scrollTo({ y: 0, animated: device.os !== 'ios' }),
  };
}
