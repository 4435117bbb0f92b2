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

/** How far down a picture must be dragged to be let go of. */
const PULL_DISTANCE = 100;
/** The viewer has gone by then. */
const LEAVE_MS = 500;
/**
 * Android shrinks a picture to its box, and its small figures are lost, unless it fills that. From version 10 on only
 * what is too large to be drawn is shrunk then. Before, that would close the app.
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
  // One at a time: a photo takes up to 50 MB whole.
  const [enlarged, setEnlarged] = useState<number>();
  // The pager takes only a flick for a swipe, and many drag more slowly. It reports a pull at each step, a flick's too.
  const leave = useThrottledPress(onDismiss, LEAVE_MS);

  function followPull({ translateY }: { translateY: number }) {
    'worklet';
    if (translateY >= PULL_DISTANCE) scheduleOnRN(leave);
  }

  /** A drag that starts with a jerk is no pull to the pager. */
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
  // The pager bounds a pan by the page's own box, so the box must have the picture's shape.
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
        // Until it has loaded, the box may have another shape.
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
