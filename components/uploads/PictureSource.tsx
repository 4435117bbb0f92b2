import { type ReactNode, useState } from 'react';
import { ActionSheet } from '#/components/dialogs/ActionSheet';
import { MediaPicker } from '#/core/media/MediaPicker';
import { type PicturePicker, pickPictures } from '#/core/media/pickPictures';
import { device } from '#/core/platform/device';
import { ToastUtil } from '#/core/toast/ToastUtil';

interface PictureSourceProps {
  label: string;
  onChoose: (picker: PicturePicker) => void;
  /** Draws the button for adding a picture, which must call `add`. */
  children: (add: () => void) => ReactNode;
}

/** Shows a message only for a missing permission, since closing the camera counts as an error, too. */
const takePicture = () =>
  MediaPicker.openCamera().catch(({ message }: Error) => {
    if (message.includes('权限')) ToastUtil.showText(message);
    return [];
  });

/** Lets the user choose a form's picture: on iOS from the album or the camera, elsewhere from the system's library. */
export function PictureSource({ label, onChoose, children }: PictureSourceProps) {
  const [isAsking, setAsking] = useState(false);
  const add = () => (device.os === 'ios' ? setAsking(true) : onChoose(() => pickPictures()));

  return (
    <>
      {children(add)}
      <ActionSheet
        visible={isAsking}
        label={label}
        destructiveCancel
        actions={[
          { text: '从相册选择', onPress: () => onChoose(pickPictures) },
          { text: '拍照', onPress: () => onChoose(takePicture) },
        ]}
        onClose={() => setAsking(false)}
      />
    </>
  );
}
