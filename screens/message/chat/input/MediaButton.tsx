import Camera from 'lucide-react-native/icons/camera';
import { useState } from 'react';
import { IconButton } from '#/components/controls/IconButton';
import { ActionSheet } from '#/components/dialogs/ActionSheet';
import { CommonAlert } from '#/components/dialogs/CommonAlert';
import { CommonSubTitleGrayColor } from '#/core/constants/colors';
import { MediaPicker } from '#/core/media/MediaPicker';
import type { PickedMedia } from '#/core/media/pickedMedia';
import { dismissKeyboard } from '#/core/platform/keyboard';

/** Offers the album, a photo and a video. A cancelled or forbidden pick passes in silence. */
export function MediaButton({ selectMedia }: { selectMedia?: (items: PickedMedia[]) => void }) {
  const [dialog, setDialog] = useState<'sources' | 'no camera'>();
  const close = () => setDialog(undefined);

  const take = (picking: Promise<PickedMedia[]>) =>
    picking.then(
      (items) => items.length > 0 && selectMedia?.(items),
      (error) => String(error).includes('没有相机应用') && setDialog('no camera'),
    );

  const actions = [
    { text: '相册', onPress: () => take(MediaPicker.openImageLibrary({ maxCount: 9, mediaType: 'all' })) },
    { text: '拍照', onPress: () => take(MediaPicker.openCamera({ mediaType: 'photo', quality: 0.8 })) },
    { text: '录像', onPress: () => take(MediaPicker.openCamera({ mediaType: 'video', quality: 0.8 })) },
  ];

  function open() {
    dismissKeyboard();
    setDialog('sources');
  }

  return (
    <>
      <IconButton
        label="发送图片或视频"
        icon={Camera}
        size={24}
        color={CommonSubTitleGrayColor}
        onPress={open}
      />
      <ActionSheet
        visible={dialog === 'sources'}
        label="发送图片或视频"
        actions={actions}
        destructiveCancel
        onClose={close}
      />
      <CommonAlert
        visible={dialog === 'no camera'}
        title="提示"
        message="您的设备没有相机应用，请使用相册选择图片"
        sureClick={close}
        onBack={close}
      />
    </>
  );
}
