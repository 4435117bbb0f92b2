import { ActionSheet } from '#/components/dialogs/ActionSheet';
import { MediaPicker } from '#/core/media/MediaPicker';
import { type PicturePicker, pickPictures } from '#/core/media/pickPictures';

interface PictureSourceSheetProps {
  visible: boolean;
  label: string;
  onChoose: (picker: PicturePicker) => void;
  onClose: () => void;
}

/** Closing the camera counts as one of its errors. */
const takePicture = () => MediaPicker.openCamera().catch(() => []);

/** The choice between the album and the camera that some forms offer on iOS. */
export function PictureSourceSheet({ visible, label, onChoose, onClose }: PictureSourceSheetProps) {
  return (
    <ActionSheet
      visible={visible}
      label={label}
      destructiveCancel
      actions={[
        { text: '从相册选择', onPress: () => onChoose(pickPictures) },
        { text: '拍照', onPress: () => onChoose(takePicture) },
      ]}
      onClose={onClose}
    />
  );
}
