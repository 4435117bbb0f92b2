import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '#/components/controls/Button';
import { PictureViewer } from '#/components/media/PictureViewer';
import { space } from '#/core/constants/theme';
import { SystemStatusBar } from '#/core/platform/appearance/SystemStatusBar';

interface ImageViewerModalForOrderProps {
  show: boolean;
  images: ComponentProps<typeof PictureViewer>['pictures'];
  /** The picture shown first. `onChangeListeners` doesn't report it, so the caller must count it as viewed. */
  index?: number;
  /** Must set `show` back to false. */
  closeViewerModle: () => void;
  buyClick?: () => void;
  onChangeListeners?: (index: number) => void;
}

/** An account's screenshots, with the button that buys it. The caller must check that enough of them were viewed. */
export function ImageViewerModalForOrder({
  show,
  images,
  index,
  closeViewerModle,
  buyClick,
  onChangeListeners,
}: ImageViewerModalForOrderProps) {
  return (
    <PictureViewer
      visible={show}
      pictures={images}
      index={index}
      onClose={() => closeViewerModle()}
      onIndexChange={onChangeListeners}
    >
      <SystemStatusBar hidden />
      <Button label="确认购买" onPress={buyClick} style={styles.buy} />
    </PictureViewer>
  );
}

const styles = StyleSheet.create({
  buy: { position: 'absolute', left: space.xl, right: space.xl, bottom: 120, height: 48 },
});
