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
  /** Shown when the phone has no app that can take a picture. */
  noCameraMessage: string;
  onClose: () => void;
  /**
   * Called when the pick starts, since the user may leave before it ends. On the web, called when it ends. The promise
   * resolves with `[]` if nothing was picked.
   */
  selectMedia?: (picking: Promise<PickedMedia[]>) => void;
}

/**
 * Lets the user pick pictures and videos for a chat. A cancelled or forbidden pick shows no message. Place this in the
 * chat's input bar: its notice shows above that bar while an iPhone converts the picked files.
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
    // A browser may never report a cancelled file dialog, so call this only after the pick. The user hardly waits,
    // since a browser converts no files.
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

/**
 * The notice that an iPhone is converting the picked files. Shows as soon as the album opens, since an iPhone doesn't
 * report when the album closes. The album covers this notice, but might not cover a toast.
 */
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
    // The notice itself takes touches. Otherwise they would reach the quick reply that it covers, and send it at once.
    // Touches beside the notice pass through.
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
