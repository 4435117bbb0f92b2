import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { CommonInput } from './CommonInput';
import { HEADING_HEIGHT, PHOTO_GAP, SIDE } from './measures';

interface PhotoGroupProps {
  title: string;
  isShowStar?: boolean;
  /** One or two `IdPhotoSlot`s. */
  children: ReactNode;
}

export function PhotoGroup({ children, ...heading }: PhotoGroupProps) {
  return (
    <View>
      <CommonInput {...heading} visable={false} height={HEADING_HEIGHT} />
      <View style={styles.row}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: PHOTO_GAP, paddingHorizontal: SIDE, paddingBottom: SIDE },
});
