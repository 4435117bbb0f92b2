import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { PageButton } from '#/components/controls/PageButton';
import { CommonAlert } from '#/components/dialogs/CommonAlert';
import { CommonWhite } from '#/core/constants/colors';
import { DeviceIDKey } from '#/core/constants/storageKeys';
import { radius } from '#/core/constants/theme';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { navigateTo } from '#/core/navigation/navigate';
import { storage } from '#/core/platform/storage';
import { signOut } from '#/core/session/signOut';

export function SignOutButton() {
  const [isConfirming, setConfirming] = useState(false);
  const close = () => setConfirming(false);
  const leave = useSubmitLock(async () => {
    close();
    const equipmentId = await storage.get(DeviceIDKey);
    if (await signOut(equipmentId ?? undefined)) navigateTo('Mine');
  });

  return (
    <>
      <PageButton
        label="退出登录"
        variant="text"
        busy={leave.busy}
        onPress={() => setConfirming(true)}
        style={styles.button}
      />
      <CommonAlert
        visible={isConfirming}
        title="您确定要退出登录吗？"
        cancel="取消"
        sure="确定"
        cancelClick={close}
        sureClick={leave}
        onBack={close}
      />
    </>
  );
}

const styles = StyleSheet.create({
  button: {
    borderRadius: radius.lg,
    backgroundColor: CommonWhite,
  },
});
