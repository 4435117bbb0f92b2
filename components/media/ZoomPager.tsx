import { type RefObject, useState } from 'react';
import { ActivityIndicator, Platform, StyleSheet, useWindowDimensions, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { scheduleOnRN } from 'react-native-worklets';
import { fitContainer, Gallery, type GalleryRefType } from 'react-native-zoom-toolkit';
import { Picture } from '#/components/picture/Picture';
import { CommonWhite } from '#/core/constants/colors';
import { useThrottledPress } from '#/core/hooks/useThrottledPress';
import type { ImageBrowserItem } from '#/core/media/imageBrowserItem';

export type ViewerPicture = Omit<ImageBrowserItem, 'type'>;

/** How far down a picture must be dragged to close the viewer. */
const PULL_DISTANCE = 100;
/** A pull is reported at each step, so ignore further reports for this long. The viewer has closed by then. */
const LEAVE_MS = 500;
/**
 * Whether a picture must fill its box to stay sharp. Android shrinks any other picture to the box, and small print is
 * lost. From version 10 on, it shrinks a picture that fills its box only if that is too large to draw. Older versions
 * would crash over such a picture.
 */
const mustFill = () => Platform.OS === 'android' && Number(Platform.Version) >= 29;

interface ZoomPagerProps {
  ref: RefObject<GalleryRefType | null>;
  pictures: ViewerPicture[];
  initialIndex: number;
  token?: string;
  onIndexChange: (index: number) => void;
  onDismiss: () => void;
  onLongPress?: () => void;
}

/** The only user of the zoom and gesture libraries, which are heavy: reach it through `PictureViewer`. */
export function ZoomPager({
  ref,
  pictures,
  initialIndex,
  token,
  onIndexChange,
  onDismiss,
  onLongPress,
}: ZoomPagerProps) {
  // Only one picture is kept at full size, since a photo then takes up to 50 MB.
  const [enlarged, setEnlarged] = useState<number>();
  // A long pull closes the viewer too. The pager takes only a flick for a swipe, and many users drag more slowly.
  const leave = useThrottledPress(onDismiss, LEAVE_MS);

  function followPull({ translateY }: { translateY: number }) {
    'worklet';
    if (translateY >= PULL_DISTANCE) scheduleOnRN(leave);
  }

  /** The pager reports no pull if a drag starts with a jerk, so this checks where the drag ends. */
  function endDrag({ translationX, translationY }: { translationX: number; translationY: number }) {
    const isZoomed = (ref.current?.getState().scale ?? 1) > 1;
    if (!isZoomed && translationY >= PULL_DISTANCE && translationY > Math.abs(translationX)) leave();
  }

  return (
    <GestureHandlerRootView style={StyleSheet.absoluteFill}>
      <Gallery
        ref={ref}
        data={pictures}
        initialIndex={initialIndex}
        windowSize={3}
        gap={16}
        tapOnEdgeToItem={false}
        renderItem={(picture, index) => (
          <Page
            picture={picture}
            label={`第${index + 1}张图片`}
            token={token}
            isEnlarged={index === enlarged}
          />
        )}
        onIndexChange={onIndexChange}
        onZoomBegin={setEnlarged}
        onTap={onDismiss}
        onSwipe={(direction) => direction === 'down' && leave()}
        onVerticalPull={followPull}
        onPanEnd={endDrag}
        onLongPress={onLongPress}
      />
    </GestureHandlerRootView>
  );
}

interface PageProps {
  picture: ViewerPicture;
  label: string;
  token?: string;
  isEnlarged: boolean;
}

function Page({ picture, label, token, isEnlarged }: PageProps) {
  const window = useWindowDimensions();
  // The pager lets the user move a zoomed picture only within the page's box. So the box must have the picture's shape.
  const [size, setSize] = useState({ width: picture.width, height: picture.height });
  const aspectRatio = (size.width || window.width) / (size.height || window.height);
  const [isLoading, setLoading] = useState(Boolean(picture.url?.trim()));

  return (
    <View style={fitContainer(aspectRatio, window)}>
      <Picture
        uri={picture.url}
        label={label}
        fit={mustFill() ? 'fill' : 'contain'}
        isWhole={isEnlarged}
        token={picture.props?.source?.headers?.Authorization ?? token}
        fallback={null}
        onLoad={(loaded) => {
          setSize(loaded);
          setLoading(false);
        }}
        onError={() => setLoading(false)}
        // Hide the picture until it has loaded, since its box may have another shape before.
        style={[styles.picture, mustFill() && isLoading && styles.hidden]}
      />
      {isLoading && <ActivityIndicator color={CommonWhite} style={StyleSheet.absoluteFill} />}
    </View>
  );
}

const styles = StyleSheet.create({
  picture: { flex: 1 },
  hidden: { opacity: 0 },
});
