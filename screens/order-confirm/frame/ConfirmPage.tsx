import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { BuyPromentView } from '#/components/form/prompts/BuyPromentView';
import { Page } from '#/components/layout/Page';
import { RevealScroll } from '#/components/layout/RevealScroll';
import { space } from '#/core/constants/theme';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';

interface ConfirmPageProps {
  /** The trade prompt, which heads the page. */
  prompt?: string;
  footer: ReactNode;
  children: ReactNode;
}

const openLink = (url: string) => NavigationHelper.pushNextComponent('webView', '', { url });

/** The scrolling body of a confirmation, as a screen of its own or inside `ConfirmSheet`. */
export function ConfirmPage({ prompt, footer, children }: ConfirmPageProps) {
  return (
    <Page footer={footer}>
      <RevealScroll contentContainerStyle={styles.content}>
        <BuyPromentView prompt={prompt} onTapLink={openLink} style={styles.prompt} />
        {children}
      </RevealScroll>
    </Page>
  );
}

const styles = StyleSheet.create({
  content: { paddingBottom: space.md },
  prompt: { marginHorizontal: space.md, marginTop: space.md },
});
