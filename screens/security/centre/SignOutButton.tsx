import { StyleSheet } from 'react-native';
import { PageButton } from '#/components/controls/PageButton';
import { useQuestion } from '#/components/dialogs/useQuestion';
import { CommonWhite } from '#/core/constants/colors';
import { DeviceIDKey } from '#/core/constants/storageKeys';
import { radius } from '#/core/constants/theme';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { navigateTo } from '#/core/navigation/navigate';
import { storage } from '#/core/platform/storage';
import { signOut } from '#/core/session/signOut';

export function SignOutButton() {
  const leave = useSubmitLock(async (isStillThere) => {
    const equipmentId = await storage.get(DeviceIDKey);
    if ((await signOut(equipmentId ?? undefined)) && isStillThere()) navigateTo('Mine');
  });
  const question = useQuestion('您确定要退出登录吗？', leave);

  return (
    <>
      <PageButton
        label="退出登录"
        variant="text"
        busy={leave.busy}
        onPress={question.ask}
        style={styles.button}
      />
      {question.dialog}
    </>
  );
}

const styles = StyleSheet.create({
  button: {
    borderRadius: radius.lg,
    backgroundColor: CommonWhite,
  },
});
