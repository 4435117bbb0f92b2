import Camera from 'lucide-react-native/icons/camera';
import { useState } from 'react';
import { MediaSheet, type MediaSource, PHOTO, VIDEO } from '#/components/chat/MediaSheet';
import { IconButton } from '#/components/controls/IconButton';
import { CommonSubTitleGrayColor } from '#/core/constants/colors';
import { MediaPicker } from '#/core/media/MediaPicker';
import type { PickedMedia } from '#/core/media/pickedMedia';
import { dismissKeyboard } from '#/core/platform/keyboard';

const SOURCES: MediaSource[] = [
  { text: '相册', pick: () => MediaPicker.openImageLibrary({ maxCount: 9, mediaType: 'all' }) },
  PHOTO,
  VIDEO,
];

export function MediaButton({ selectMedia }: { selectMedia?: (picking: Promise<PickedMedia[]>) => void }) {
  const [isOpen, setOpen] = useState(false);

  function open() {
    dismissKeyboard();
    setOpen(true);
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
      <MediaSheet
        visible={isOpen}
        label="发送图片或视频"
        sources={SOURCES}
        noCameraMessage="您的设备没有相机应用，请使用相册选择图片"
        onClose={() => setOpen(false)}
        selectMedia={selectMedia}
      />
    </>
  );
}
