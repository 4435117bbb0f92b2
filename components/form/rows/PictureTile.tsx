import ImagePlus from 'lucide-react-native/icons/image-plus';
import X from 'lucide-react-native/icons/x';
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

interface PictureTileProps {
  /** The field's name. */
  title: string;
  address: string | null;
  size: number;
  isUploading: boolean;
  disabled?: boolean;
  onAdd: () => void;
  onView: () => void;
  /** Without it the picture has no badge. */
  onDelete?: () => void;
}

/** A field's picture with its delete badge, or the place to add one. */
export function PictureTile({
  title,
  address,
  size,
  isUploading,
  disabled,
  onAdd,
  onView,
  onDelete,
}: PictureTileProps) {
  const square = { width: size, height: size, borderRadius: radius.sm };

  if (!address) {
    return (
      <Touchable
        label={`上传${title}`}
        aria-busy={isUploading}
        disabled={disabled || isUploading}
        onPress={onAdd}
        style={[square, styles.centre, styles.empty]}
      >
        {isUploading ? (
          <ActivityIndicator aria-hidden color={ThemeColor} />
        ) : (
          <ImagePlus size={22} color={CommonLightGrayColor} strokeWidth={1.5} />
        )}
      </Touchable>
    );
  }

  return (
    <View style={square}>
      <Touchable label={`查看${title}`} disabled={disabled} onPress={onView}>
        <Picture uri={address} style={square} />
      </Touchable>
      {onDelete && (
        <Touchable
          label={`删除${title}`}
          hitSlop={8}
          disabled={disabled}
          onPress={onDelete}
          style={[styles.centre, styles.badge]}
        >
          <X size={10} color={CommonWhite} strokeWidth={3} />
        </Touchable>
      )}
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
