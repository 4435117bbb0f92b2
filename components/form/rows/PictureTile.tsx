import ImagePlus from 'lucide-react-native/icons/image-plus';
import X from 'lucide-react-native/icons/x';
import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { Picture } from '#/components/picture/Picture';
import {
  CommonBoderGrayColor,
  CommonLightGrayColor,
  CommonLineColor,
  CommonSubTitleGrayColor,
  CommonWhite,
  ThemeColor,
} from '#/core/constants/colors';
import { radius } from '#/core/constants/theme';
import { onFirstTap } from '#/core/platform/gestures/doubleTap';

interface PictureTileProps {
  /** The field's name. */
  title: string;
  address: string | null;
  size: number;
  /** By default the tile is a square. */
  height?: number;
  /** Replaces the icon in an empty tile. */
  sign?: ReactNode;
  isUploading?: boolean;
  /** The service is deleting the picture. */
  isLeaving?: boolean;
  disabled?: boolean;
  onAdd?: () => void;
  /** Without it a press on the picture does nothing. */
  onView?: () => void;
  /** Deletes the picture, or cancels its upload. Without it there is no badge for either. */
  onDelete?: () => void;
}

/** A field's picture with its delete badge, or the place to add one. */
export function PictureTile({
  title,
  address,
  size,
  height = size,
  sign = <ImagePlus size={22} color={CommonLightGrayColor} strokeWidth={1.5} />,
  isUploading = false,
  isLeaving,
  disabled,
  onAdd,
  onView,
  onDelete,
}: PictureTileProps) {
  const box = { width: size, height, borderRadius: radius.sm };
  const badge = onDelete && (
    <Touchable
      label={address ? `删除${title}` : `取消上传${title}`}
      hitSlop={8}
      // Lock only deleting, not cancelling an upload: the form may be locked because it waits for this upload.
      disabled={disabled && Boolean(address)}
      onPress={onFirstTap(onDelete)}
      style={[styles.centre, styles.badge]}
    >
      <X size={10} color={CommonWhite} strokeWidth={3} />
    </Touchable>
  );

  if (!address) {
    return (
      <View>
        <Touchable
          label={`上传${title}`}
          aria-busy={isUploading}
          disabled={disabled || isUploading}
          onPress={onAdd}
          style={[box, styles.centre, styles.empty]}
        >
          {isUploading ? <ActivityIndicator aria-hidden color={ThemeColor} /> : sign}
        </Touchable>
        {isUploading && badge}
      </View>
    );
  }

  return (
    <View style={[box, isLeaving && styles.leaving]}>
      {onView ? (
        <Touchable label={`查看${title}`} disabled={disabled} onPress={onView}>
          <Picture uri={address} style={box} />
        </Touchable>
      ) : (
        <Picture uri={address} label={title} style={box} />
      )}
      {badge}
    </View>
  );
}

const styles = StyleSheet.create({
  centre: { alignItems: 'center', justifyContent: 'center' },
  empty: {
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: CommonBoderGrayColor,
    backgroundColor: CommonLineColor,
  },
  leaving: { opacity: 0.4 },
  badge: {
    position: 'absolute',
    top: -5,
    right: -5,
    width: 16,
    height: 16,
    borderRadius: radius.pill,
    backgroundColor: CommonSubTitleGrayColor,
  },
});
