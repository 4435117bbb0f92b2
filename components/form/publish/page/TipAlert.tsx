import { createContext, type ReactNode, use, useState } from 'react';
import { CommonAlert } from '#/components/dialogs/CommonAlert';
import { SHARE_URL } from '#/core/constants/settings';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import { dismissKeyboard } from '#/core/platform/keyboard';
import type { Tip } from './tips';

const TipContext = createContext<(tip: Tip) => void>(() => {});

/** Returns the function that shows the tip behind a row's tips icon. */
export const useShowTip = () => use(TipContext);

const HELP_TITLE = '帮助详情';
const [, , MOBILE_SITE = ''] = SHARE_URL.split('/');

function openHelp(url: string) {
  const articleId = url.includes(MOBILE_SITE) && url.includes('help_detail') && url.split('id=')[1];
  if (articleId) void NavigationHelper.pushDetailWeb(HELP_TITLE, articleId);
  else NavigationHelper.pushToWebView(HELP_TITLE, url);
}

/** Holds the one alert that shows the tips of all rows of a form. */
export function TipProvider({ children }: { children: ReactNode }) {
  const [tip, setTip] = useState<Tip>();
  const close = () => setTip(undefined);

  function show(wanted: Tip) {
    dismissKeyboard();
    setTip(wanted);
  }

  return (
    <TipContext value={show}>
      {children}
      <CommonAlert
        visible={tip !== undefined}
        animationType="none"
        textAlign="left"
        {...(tip && 'page' in tip ? { htmlString: tip.page, userHTMLView: true } : tip)}
        onTapLink={(url) => {
          close();
          openHelp(url);
        }}
        sure="我知道了"
        sureClick={close}
        onBack={close}
      />
    </TipContext>
  );
}
