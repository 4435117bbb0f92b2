import { useEffect, useEffectEvent, useState } from 'react';
import { useLatest } from '#/core/hooks/useLatest';
import { markFront } from '#/core/navigation/navigate';
import { device } from '#/core/platform/device';
import { sdk } from '#/core/platform/sdk/sdk';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { findStoreBuild, installStoreBuild, type UpdateOffer } from '#/core/updates/storeUpdate';

/** Looks for an update when the screen opens, but then only marks the row. Looks again when the user asks. */
export function useVersionCheck() {
  const [offer, setOffer] = useState<UpdateOffer>();
  const [isAsked, setAsked] = useState(false);
  const latest = useLatest();

  async function check(tellsNone: boolean) {
    if (device.os === 'web') return;
    const isCurrent = latest.begin();
    const build = await findStoreBuild();
    if (!build.ok || !isCurrent()) return;
    if (build.data) return setOffer(build.data);

    const info = await sdk.hotUpdate.check();
    if (!isCurrent()) return;
    if (info) return setOffer({ isHotFix: true, info, mustUpData: false });
    sdk.hotUpdate.markRunningCodeGood();
    if (tellsNone) ToastUtil.showText('当前已是最新版本');
  }

  const onMount = useEffectEvent(() => check(false));
  useEffect(() => void onMount(), []);

  return {
    hasUpdate: offer !== undefined,

    ask() {
      if (isAsked) return;
      setAsked(true);
      void check(true);
    },

    dialog: {
      visible: offer !== undefined && isAsked,
      newVersionInfo: offer?.info,
      isHotFix: offer?.isHotFix ?? false,
      mustUpData: offer?.mustUpData ?? false,
      sureClick() {
        if (offer && !offer.isHotFix) return installStoreBuild(offer.info);
        setOffer(undefined);
        void sdk.hotUpdate.sync({ mayRestart: markFront() });
      },
      cancleClick() {
        if (offer?.isHotFix) return;
        void sdk.hotUpdate.sync();
        setAsked(false);
      },
    },
  };
}
