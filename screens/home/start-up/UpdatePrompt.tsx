/*
 * Shows the offer held in the `updateOffer` store and acts on the user's answer. Accepting a hot
 * fix syncs with consent, accepting a store build starts its installation, and cancelling syncs
 * without consent.
 */
import { useEffect } from 'react';
import { NewVersionUpdateModal } from '#/components/dialogs/NewVersionUpdateModal';
import { useStore } from '#/core/hooks/createStore';
import { installStoreBuild } from '#/core/updates/storeUpdate';
import { beginRun, codepushSync, updateOffer } from './updates';

function closeAndSync(isAsked: boolean) {
  // Emptying the store is what closes the dialog, since `visible` follows it.
  updateOffer.set(undefined);
  codepushSync({ isAsked });
}

/** Shown above all screens: none that opens meanwhile may hide a forced update. */
export function UpdatePrompt() {
  const offer = useStore(updateOffer);
  useEffect(beginRun, []);

  function sureClick() {
    if (offer?.isHotFix) closeAndSync(true);
    else if (offer) installStoreBuild(offer.info);
  }

  return (
    <NewVersionUpdateModal
      visible={offer !== undefined}
      newVersionInfo={offer?.info}
      isHotFix={offer?.isHotFix ?? false}
      mustUpData={offer?.mustUpData ?? false}
      sureClick={sureClick}
      cancleClick={() => closeAndSync(false)}
    />
  );
}
