import { type ReactNode, useState } from 'react';
import { ActionSheet } from '#/components/dialogs/ActionSheet';
import { MediaPicker } from '#/core/media/MediaPicker';
import { type PicturePicker, pickPictures } from '#/core/media/pickPictures';
import { device } from '#/core/platform/device';
import { ToastUtil } from '#/core/toast/ToastUtil';

interface PictureSourceProps {
  label: string;
  onChoose: (picker: PicturePicker) => void;
  /** Draws the place that is pressed to add a picture. */
  children: (add: () => void) => ReactNode;
}

/** Closing the camera counts as one of its errors. */
const takePicture = () =>
  MediaPicker.openCamera().catch(({ message }: Error) => {
    if (message.includes('权限')) ToastUtil.showText(message);
    return [];
  });

/** Where a form's picture comes from: on iOS the album or the camera, and elsewhere one of the system's library. */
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
