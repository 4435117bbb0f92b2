import { useLayoutEffect } from 'react';
import { FocusAwareStatusBar } from '#/components/layout/FocusAwareStatusBar';
import { bindResultUrl } from '#/core/constants/settings';
import { replaceScreen } from '#/core/navigation/navigate';
import type { ScreenProps } from '#/core/navigation/routes';
import { carriedParams } from '#/core/pay/carriedParams';
import { WebView } from '#/core/platform/web-view/WebView';
import { wrapPage } from '#/core/text/wrapPage';

/** The bank's own form for binding a quick-pay card. It ends by leading to the mobile site's result page. */
export function BankBindWebView({ navigation, route }: ScreenProps<'bankBindWebView'>) {
  const { content, titletText = '', velThirdOrderId, requestNo } = route.params;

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
      <WebView
        label="银行绑卡页面"
        source={{ html: wrapPage(content) }}
        spinner="small"
        shouldLoad={shouldLoad}
      />
    </>
  );
}
