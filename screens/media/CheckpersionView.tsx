import { CommonAlert } from '#/components/dialogs/CommonAlert';
import { requestLibrary } from '#/core/media/requestLibrary';
import { closeScreen } from '#/core/navigation/navigate';
import type { ScreenProps } from '#/core/navigation/routes';
import { permissions } from '#/core/platform/media/permissions';

/** Says why the album is needed before Android asks, or where to allow it once Android no longer does. */
export function CheckpersionView({ route }: ScreenProps<'CheckpersionView'>) {
  const { alertTitle, alertMessage } = route.params;
  const close = () => closeScreen(route.key);

  function confirm() {
    close();
    if (alertMessage.includes('设置')) permissions.openSettings();
    else requestLibrary('request');
  }

  return (
    <CommonAlert
      visible
      title={alertTitle}
      message={alertMessage}
      cancel="取消"
      sure="确定"
      cancelClick={close}
      sureClick={confirm}
      onBack={close}
    />
  );
}
