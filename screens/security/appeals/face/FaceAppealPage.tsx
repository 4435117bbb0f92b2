import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { useHeaderMenu } from '#/components/header/useHeaderMenu';
import { FocusAwareStatusBar } from '#/components/layout/FocusAwareStatusBar';
import { Page } from '#/components/layout/Page';
import { RevealScroll } from '#/components/layout/RevealScroll';
import { CommonTransparent } from '#/core/constants/colors';
import { space } from '#/core/constants/theme';

/** The frame of the appeal's three screens. */
export function FaceAppealPage({ children }: { children: ReactNode }) {
  useHeaderMenu();
  return (
    <Page>
      <FocusAwareStatusBar backgroundColor={CommonTransparent} barStyle="dark-content" />
      <RevealScroll contentContainerStyle={styles.content}>{children}</RevealScroll>
    </Page>
  );
}

const styles = StyleSheet.create({
  content: { paddingBottom: space.xl },
});
