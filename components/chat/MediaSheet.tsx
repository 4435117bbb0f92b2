import { useState } from 'react';
import { ActivityIndicator, Platform, StyleSheet, Text, View } from 'react-native';
import { ActionSheet } from '#/components/dialogs/ActionSheet';
import { CommonAlert } from '#/components/dialogs/CommonAlert';
import { CommonWhite } from '#/core/constants/colors';
import { fontSize, radius, space } from '#/core/constants/theme';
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
  /** Told of a pick as it begins, since the user may leave before it ends. It gives none when nothing was picked. */
  selectMedia?: (picking: Promise<PickedMedia[]>) => void;
}

/**
 * Offers a chat's ways to pictures and videos. A cancelled or forbidden pick passes in silence. Place it in the chat's
 * bar, above which an iPhone tells that it is still converting what was picked.
 */
export function MediaSheet({
  visible,
  label,
  sources,
  noCameraMessage,
  onClose,
  selectMedia,
}: MediaSheetProps) {
  const [lacksCamera, setLacksCamera] = useState(false);
  const [underWay, setUnderWay] = useState(0);

  function take(picking: Promise<PickedMedia[]>) {
    setUnderWay((count) => count + 1);
    const picked = picking
      .finally(() => setUnderWay((count) => count - 1))
      .catch((error) => {
        setLacksCamera(String(error).includes('没有相机应用'));
        return [];
      });
    // A browser may never tell that its file dialog was cancelled, but converts nothing.
    if (Platform.OS === 'web') void picked.then(() => selectMedia?.(picked));
    else selectMedia?.(picked);
  }

  return (
    <>
      {Platform.OS === 'ios' && underWay > 0 && <Converting />}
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

/** An iPhone does not say when its album closes. Until then that covers this, which a toast might lie above. */
const Converting = () => (
  <View style={styles.place}>
    <View accessible role="status" style={styles.notice}>
      <ActivityIndicator aria-label="加载中" size="small" color={CommonWhite} />
      <Text style={styles.text}>正在处理...</Text>
    </View>
  </View>
);

const styles = StyleSheet.create({
  place: {
    position: 'absolute',
    right: 0,
    bottom: '100%',
    left: 0,
    alignItems: 'center',
    paddingBottom: space.md,
    // The notice itself keeps a touch from the quick reply that it hides, which would be sent at once.
    pointerEvents: 'box-none',
  },
  notice: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.sm,
    paddingHorizontal: space.lg,
    paddingVertical: space.sm,
    borderRadius: radius.pill,
    backgroundColor: 'rgba(24,24,28,0.88)',
  },
  text: { fontSize: fontSize.note, color: CommonWhite },
});
