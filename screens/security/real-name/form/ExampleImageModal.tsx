/*
 * Opens a bottom sheet with a short instruction and a drawn sample card that fills the width of
 * the window. It holds no state: the parent decides on visible, and both the mask and the close
 * button call closeClick.
 */
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { CloseButton } from '#/components/controls/CloseButton';
import { BottomSheet } from '#/components/dialogs/BottomSheet';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { space } from '#/core/constants/theme';
import { IdentityCardArt } from './IdentityCardArt';

interface ExampleImageModalProps {
  visible: boolean;
  closeClick: () => void;
}

/** Shows how the photo of a card should look. */
export function ExampleImageModal({ visible, closeClick }: ExampleImageModalProps) {
  // The margin on each side equals the horizontal padding of styles.body, so the two must change
  // together. The height factor 0.63 below follows the drawing's 343 by 216 view box: 216 / 343 is
  // about 0.63.
  const width = useWindowDimensions().width - 2 * space.lg;
  return (
    <BottomSheet
      visible={visible}
      title="查看实例"
      motion="fade"
      onMaskPress={closeClick}
      headerRight={<CloseButton onPress={closeClick} />}
    >
      <View style={styles.body}>
        <Text style={[CommonStyle.text13SubTitleStyle, styles.tip]}>
          请保持照片清晰完整，上传证件照正面，图片大小不超过20M。
        </Text>
        <IdentityCardArt width={width} height={width * 0.63} />
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  body: { gap: space.md, paddingHorizontal: space.lg, paddingBottom: space.lg },
  tip: { lineHeight: 20 },
});
