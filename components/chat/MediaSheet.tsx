import { useState } from 'react';
import { ActionSheet } from '#/components/dialogs/ActionSheet';
import { CommonAlert } from '#/components/dialogs/CommonAlert';
import { MediaPicker } from '#/core/media/MediaPicker';
import type { PickedMedia } from '#/core/media/pickedMedia';

export interface MediaSource {
  text: string;
  pick: () => Promise<PickedMedia[]>;
}

export const PHOTO: MediaSource = {
  text: '拍照',
  pick: () => MediaPicker.openCamera({ mediaType: 'photo', quality: 0.8 }),
};
export const VIDEO: MediaSource = {
  text: '录像',
  pick: () => MediaPicker.openCamera({ mediaType: 'video', quality: 0.8 }),
};

interface MediaSheetProps {
  visible: boolean;
  label: string;
  sources: readonly MediaSource[];
  /** Said when the phone has no app that could take a picture. */
  noCameraMessage: string;
  onClose: () => void;
  selectMedia?: (items: PickedMedia[]) => void;
}

/** Offers a chat's ways to pictures and videos. A cancelled or forbidden pick passes in silence. */
export function MediaSheet({
  visible,
  label,
  sources,
  noCameraMessage,
  onClose,
  selectMedia,
}: MediaSheetProps) {
  const [lacksCamera, setLacksCamera] = useState(false);

  const take = (picking: Promise<PickedMedia[]>) =>
    picking.then(
      (items) => items.length > 0 && selectMedia?.(items),
      (error) => setLacksCamera(String(error).includes('没有相机应用')),
    );

  return (
    <>
      <ActionSheet
        visible={visible}
        label={label}
        actions={sources.map(({ text, pick }) => ({ text, onPress: () => take(pick()) }))}
        destructiveCancel
        onClose={onClose}
      />
      <CommonAlert
        visible={lacksCamera}
        title="提示"
        message={noCameraMessage}
        sureClick={() => setLacksCamera(false)}
        onBack={() => setLacksCamera(false)}
      />
    </>
  );
}
