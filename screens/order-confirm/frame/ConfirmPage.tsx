import { type ReactNode, useRef } from 'react';
import { Platform, ScrollView, StyleSheet, View } from 'react-native';
import { BuyPromentView } from '#/components/form/prompts/BuyPromentView';
import { Page } from '#/components/layout/Page';
import { space } from '#/core/constants/theme';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import { RevealContext } from '#/screens/order-confirm/frame/RevealContext';

interface ConfirmPageProps {
  /** The trade prompt, which heads the page. */
  prompt?: string;
  footer: ReactNode;
  children: ReactNode;
}

const openLink = (url: string) => NavigationHelper.pushNextComponent('webView', '', { url });

/** The scrolling body of a confirmation, as a screen of its own or inside `ConfirmSheet`. */
export function ConfirmPage({ prompt, footer, children }: ConfirmPageProps) {
  const scroller = useRef<ScrollView>(null);
  const content = useRef<View>(null);

  function reveal(view: View, offset: number) {
    if (!content.current) return;
    view.measureLayout(content.current, (_x, y) =>
      scroller.current?.scrollTo({ y: Math.max(y + offset - space.md, 0) }),
    );
  }

  return (
    <Page footer={footer}>
      <ScrollView
        ref={scroller}
        keyboardShouldPersistTaps="handled"
        // A browser would count the scroll that brings a focused field into view as a drag.
        keyboardDismissMode={Platform.OS === 'web' ? 'none' : 'on-drag'}
      >
        <View ref={content} collapsable={false} style={styles.content}>
          <BuyPromentView prompt={prompt} onTapLink={openLink} style={styles.prompt} />
          <RevealContext value={reveal}>{children}</RevealContext>
        </View>
      </ScrollView>
    </Page>
  );
}

const styles = StyleSheet.create({
  content: { paddingBottom: space.md },
  prompt: { marginHorizontal: space.md, marginTop: space.md },
});
