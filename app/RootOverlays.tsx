import { useEffect, useRef } from 'react';
import { NewUserRedPacketDialog, type RedPacketDialogHandle } from '#/app/login/NewUserRedPacketDialog';
import { useOneKeyLogin } from '#/app/login/useOneKeyLogin';
import { AccountLockAlert } from '#/components/login/AccountLockAlert';
import { DeleteAccountAlert } from '#/components/login/DeleteAccountAlert';
import { loginApi } from '#/core/api/login/login';
import { NewUserRegistration } from '#/core/constants/events';
import type { AppEventPayloads } from '#/core/events/appEvents';
import { useAppEvent } from '#/core/events/useAppEvent';
import { call } from '#/core/request/call';
import { dataOrNull } from '#/core/request/outcome';
import { refreshPublicKey } from '#/core/session/publicKey';

/** The dialogs of logins that start outside any screen, drawn above the whole stack. */
export function RootOverlays() {
  const { lock, hideLock, cancellationAlert } = useOneKeyLogin();
  const redPackets = useRef<RedPacketDialogHandle>(null);

  async function getLoginRedPackage(navigation: AppEventPayloads['NewUserRegistration']) {
    const list = dataOrNull(await call(loginApi.redPackets));
    if (list?.length) redPackets.current?.showModal({ list, navigation });
  }
  useAppEvent(NewUserRegistration, getLoginRedPackage);

  // Refresh the encryption key when an alert opens and when it closes: the user may log in by password next.
  const isAlerting = lock !== undefined || cancellationAlert.visible;
  useEffect(() => {
    if (!isAlerting) return;
    void refreshPublicKey();
    return () => void refreshPublicKey();
  }, [isAlerting]);

  return (
    <>
      <AccountLockAlert lock={lock} onClose={hideLock} />
      <DeleteAccountAlert {...cancellationAlert} />
      <NewUserRedPacketDialog ref={redPackets} />
    </>
  );
}
