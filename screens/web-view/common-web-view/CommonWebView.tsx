import { useLayoutEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { WebPage } from '#/components/layout/WebPage';
import { CommonWhite } from '#/core/constants/colors';
import { CommonURLHandler } from '#/core/links/CommonURLHandler';
import { nativeTwinOf } from '#/core/links/pageNames';
import { useHoldsDraft } from '#/core/navigation/drafts';
import { closeScreen } from '#/core/navigation/navigate';
import type { ScreenProps } from '#/core/navigation/routes';
import { useCoveredFoot } from '#/core/platform/bottomInset';
import { device } from '#/core/platform/device';
import { links } from '#/core/platform/links';
import type { PageVisit } from '#/core/platform/web-view/types';
import { wrapPage } from '#/core/text/wrapPage';
import { isFilled } from '#/core/validation/emptiness';
import { isPromotionPage, pageAddress } from './pageAddress';
import { BACK_BUTTON_HOOK, handlePageMessage } from './pageMessages';
import { useSessionCookie } from './useSessionCookie';

/** The pages of the mobile site on which goods are published and edited. */
const PUBLISH_FORM = /publish_\w+_form/;

/** Any web page, or a piece of HTML. */
export function CommonWebView({ navigation, route }: ScreenProps<'webView'>) {
  const { title = '', url, content } = route.params ?? {};
  const { top } = useSafeAreaInsets();
  const marginBottom = useCoveredFoot();
  const isPromotion = isFilled(url) && isPromotionPage(url);
  const isReady = useSessionCookie(url ?? '');
  useHoldsDraft(() => PUBLISH_FORM.test(url ?? ''));

  function shouldLoad(address: string) {
    const isInstaller = device.os === 'android' && address.includes('.apk');
    if (isInstaller && navigation.isFocused()) links.open(address);
    return !isInstaller;
  }

  /**
   * Opens the native screen for a visited page, if any. While another screen covers this one, loads the page instead.
   */
  function followNativeTwin(visit: PageVisit) {
    if (nativeTwinOf(visit.url) === undefined || !navigation.isFocused()) return;
    CommonURLHandler.openURL(visit.url);
    // Coming back from the native screen should show the page that held the link.
    visit.stepBack();
  }

  useLayoutEffect(() => navigation.setOptions({ headerShown: !isPromotion }), [navigation, isPromotion]);

  return (
    <View style={[styles.screen, isPromotion && { paddingTop: top }]}>
      {isReady && (
        <WebPage
          label={title || '网页'}
          source={isFilled(url) ? { uri: pageAddress(url) } : { html: wrapPage(content ?? '') }}
          style={{ marginBottom }}
          scriptAfterLoad={isPromotion ? BACK_BUTTON_HOOK : undefined}
          shouldLoad={shouldLoad}
          onVisit={followNativeTwin}
          onMessage={(message) =>
            handlePageMessage(message, {
              leave: () => closeScreen(route.key),
              setTitle: (naviTitle) => navigation.setOptions({ title: naviTitle }),
            })
          }
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonWhite },
});
