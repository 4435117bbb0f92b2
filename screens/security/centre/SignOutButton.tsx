import { StyleSheet } from 'react-native';
import { PageButton } from '#/components/controls/PageButton';
import { useDecision } from '#/components/dialogs/useDecision';
import { CommonWhite } from '#/core/constants/colors';
import { DeviceIDKey } from '#/core/constants/storageKeys';
import { radius } from '#/core/constants/theme';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { navigateTo } from '#/core/navigation/navigate';
import { storage } from '#/core/platform/storage';
import { signOut } from '#/core/session/signOut';

export function SignOutButton() {
  const decide = useDecision();
  const leave = useSubmitLock(async (isStillThere) => {
    if (!(await decide({ title: '您确定要退出登录吗？' }))) return;
    const equipmentId = await storage.get(DeviceIDKey);
    if ((await signOut(equipmentId ?? undefined)) && isStillThere()) navigateTo('Mine');
  });

  return (
    <PageButton label="退出登录" variant="text" busy={leave.busy} onPress={leave} style={styles.button} />
  );
}

const styles = StyleSheet.create({
  button: {
    borderRadius: radius.lg,
    backgroundColor: CommonWhite,
  },
});
