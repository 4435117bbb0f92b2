import { useEffect, useState } from 'react';
import { AndroidFirstLogin } from '#/core/constants/events';
import { UserFirstAgreeKey } from '#/core/constants/storageKeys';
import { appEvents } from '#/core/events/appEvents';
import { useStore } from '#/core/hooks/createStore';
import { device } from '#/core/platform/device';
import { sdk } from '#/core/platform/sdk/sdk';
import { storage } from '#/core/platform/storage';
import { hasConsented } from '#/core/session/consent';
import { ADDialog } from './ADDialog';
import { ConsentDialog } from './ConsentDialog';
import { runStartUpChecks, updateOffer } from './updates';

/**
 * The builds in which Home hides the splash screen. Later ones hide it when the navigator is ready, and earlier ones by
 * themselves.
 */
const HIDES_SPLASH_ON_HOME = ['4.0.2', '4.0.3'];

/** The prompts over Home at a start, one at a time: the consent, then an update, then the advert. */
export function StartUpPrompts() {
  const [isAgreed, setAgreed] = useState<boolean>();
  const hasUpdate = useStore(updateOffer) !== undefined;

  useEffect(() => {
    sdk.hotUpdate.markRunningCodeGood();
    if (device.os === 'android' && HIDES_SPLASH_ON_HOME.includes(device.version)) sdk.splash.hide();
    void hasConsented().then(setAgreed);
  }, []);

  useEffect(() => {
    if (isAgreed) runStartUpChecks();
  }, [isAgreed]);

  async function agree() {
    await storage.set(UserFirstAgreeKey, 'true');
    appEvents.emit(AndroidFirstLogin);
    appEvents.emit(UserFirstAgreeKey);
    setAgreed(true);
  }

  return (
    <>
      <ADDialog mayShow={isAgreed === true && !hasUpdate} />
      <ConsentDialog visible={isAgreed === false} onAgree={agree} />
    </>
  );
}
