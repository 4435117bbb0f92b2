import { useLayoutEffect } from 'react';
import { FocusAwareStatusBar } from '#/components/layout/FocusAwareStatusBar';
import { WebPage } from '#/components/layout/WebPage';
import { bindResultUrl } from '#/core/constants/settings';
import { useHoldsDraft } from '#/core/navigation/drafts';
import { replaceScreen } from '#/core/navigation/navigate';
import type { ScreenProps } from '#/core/navigation/routes';
import { carriedParams } from '#/core/pay/carriedParams';
import { useCoveredFoot } from '#/core/platform/bottomInset';
import { wrapPage } from '#/core/text/wrapPage';

/**
 * The bank's own form for binding a quick-pay card. At the end, the app's result screen opens, not the mobile site's.
 */
export function BankBindWebView({ navigation, route }: ScreenProps<'bankBindWebView'>) {
  const { content, titletText = '', velThirdOrderId, requestNo } = route.params;

  const marginBottom = useCoveredFoot();
  useHoldsDraft();

  useLayoutEffect(() => navigation.setOptions({ title: titletText }), [navigation, titletText]);

  function shouldLoad(url: string) {
    if (!url.includes(bindResultUrl)) return true;
    replaceScreen(route.key, 'QueryBindBanKResult', {
      ...carriedParams(route.params),
      velThirdOrderId,
      requestNo,
    });
    return false;
  }

  return (
    <>
      <FocusAwareStatusBar barStyle="dark-content" />
      <WebPage
        label="银行绑卡页面"
        source={{ html: wrapPage(content) }}
        spinner="small"
        style={{ marginBottom }}
        shouldLoad={shouldLoad}
      />
    </>
  );
}
