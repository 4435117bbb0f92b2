/*
 * Shows pictures in a full-screen overlay, with a caption, a counter and buttons laid over a
 * pager. The pager's module is loaded through `useChunk`, and a spinner or a retry notice stands
 * in until it is there. The arrow keys and buttons ask the pager to move through its ref. The
 * pager then reports its new index, which updates `current` and is passed on to the parent.
 */
import ChevronLeft from 'lucide-react-native/icons/chevron-left';
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import X from 'lucide-react-native/icons/x';
import { type ReactNode, useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { GalleryRefType } from 'react-native-zoom-toolkit';
import { IconButton } from '#/components/controls/IconButton';
import { Overlay } from '#/components/dialogs/Overlay';
import { LoadState } from '#/components/lists/LoadState';
import { CommonBlack, CommonTransparentBlack_40, CommonWhite } from '#/core/constants/colors';
import { fontSize, radius, space } from '#/core/constants/theme';
import { chunk, useChunk } from '#/core/hooks/useChunk';
import { hasPointer, useArrowKeys } from '#/core/platform/focus/arrowKeys';
import type { ViewerPicture } from './ZoomPager';

/**
 * A plain import of `ZoomPager` would load the zoom and gesture libraries together with this
 * module. The type import above is erased, so it loads nothing.
 */
const ZOOM = chunk(() => import('./ZoomPager'));

interface PictureViewerProps {
  visible: boolean;
  pictures: ViewerPicture[];
  /** The picture shown first. */
  index?: number;
  /**
   * An empty title counts as none: no caption is drawn, and the overlay takes its general label.
   */
  title?: string;
  /** The `Authorization` value for pictures that bring none of their own. */
  token?: string;
  onClose: () => void;
  onIndexChange?: (index: number) => void;
  /**
   * Gets the picture at the current index. If this is left out, the pager gets no long-press
   * handler.
   */
  onLongPress?: (picture: ViewerPicture) => void;
  /** Drawn over the pictures. */
  children?: ReactNode;
}

/** Full-screen pictures with zoom and paging. Closed by a tap, a swipe down or the cross, not by a phone's back key. */
export function PictureViewer({ visible, ...content }: PictureViewerProps) {
  return (
    <Overlay
      visible={visible}
      label={content.title || '查看图片'}
      onMaskPress={content.onClose}
      maskColor={CommonBlack}
      style={styles.fill}
    >
      <Content {...content} />
    </Overlay>
  );
}

function Content({
  pictures,
  index = 0,
  title,
  token,
  onClose,
  onIndexChange,
  onLongPress,
  children,
}: Omit<PictureViewerProps, 'visible'>) {
  const insets = useSafeAreaInsets();
  const { module: zoom, hasFailed, retry } = useChunk(ZOOM);
  const pager = useRef<GalleryRefType>(null);
  const last = pictures.length - 1;
  // Keeps the first index within the list: of three pictures, 7 becomes 2 and -1 becomes 0. For an
  // empty list `last` is -1, and the outer `Math.max` still gives 0. The state takes `index` only
  // on mounting, so a later change of the prop does not turn the page.
  const [current, setCurrent] = useState(Math.max(0, Math.min(index, last)));

  // A step past either end finds no picture and does nothing. Until the pager has mounted, its ref
  // is null and the step is dropped. `current` is not set here, since the pager reports the move
  // itself.
  function turn(step: number) {
    if (pictures[current + step]) pager.current?.setIndex(current + step);
  }
  useArrowKeys(turn);

  // Undefined if the list is empty or has become shorter than `current`. A long press is then not
  // handled.
  const picture = pictures[current];
  // The header, the buttons and `children` come after the pager, so they lie over it. They do not
  // wait for its module, so the cross works during loading and after a failure too.
  return (
    <View style={styles.fill}>
      {hasFailed && <LoadState status="failed" onRetry={retry} />}
      {!zoom && !hasFailed && <ActivityIndicator color={CommonWhite} style={styles.fill} />}
      {zoom && (
        <zoom.ZoomPager
          ref={pager}
          pictures={pictures}
          initialIndex={current}
          token={token}
          onIndexChange={(next) => {
            // After mounting, `current` changes only here, so the counter, the arrows and the long
            // press follow a swipe just as they follow a button.
            setCurrent(next);
            onIndexChange?.(next);
          }}
          onDismiss={onClose}
          onLongPress={picture && onLongPress && (() => onLongPress(picture))}
        />
      )}

      <View style={[styles.header, { top: insets.top }]}>
        {title ? (
          <Text numberOfLines={1} style={styles.caption}>
            {title}
          </Text>
        ) : null}
        {last > 0 && <Text style={styles.caption}>{`${current + 1}/${pictures.length}`}</Text>}
      </View>
      <IconButton
        label="关闭"
        icon={X}
        color={CommonWhite}
        onPress={onClose}
        style={[styles.close, { top: insets.top + CLOSE_INSET }]}
      />
      {hasPointer && current > 0 && (
        <IconButton
          label="上一张"
          icon={ChevronLeft}
          color={CommonWhite}
          onPress={() => turn(-1)}
          style={[styles.arrow, styles.previous]}
        />
      )}
      {hasPointer && current < last && (
        <IconButton
          label="下一张"
          icon={ChevronRight}
          color={CommonWhite}
          onPress={() => turn(1)}
          style={[styles.arrow, styles.next]}
        />
      )}
      {children}
    </View>
  );
}

/** Puts the cross 16 points from the corner: it lies in the middle of a larger button. */
const CLOSE_INSET = 5;

/**
 * The header takes no touches, so a tap on the caption reaches the pager. Its side insets keep a
 * long title clear of the cross.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  header: {
    position: 'absolute',
    left: 56,
    right: 56,
    paddingTop: 18,
    gap: space.xs,
    alignItems: 'center',
    pointerEvents: 'none',
  },
  caption: { color: CommonWhite, fontSize: fontSize.body, lineHeight: 20 },
  close: {
    position: 'absolute',
    left: CLOSE_INSET,
    borderRadius: radius.pill,
    backgroundColor: CommonTransparentBlack_40,
  },
  arrow: {
    position: 'absolute',
    top: '50%',
    marginTop: -22,
    borderRadius: radius.pill,
    backgroundColor: CommonTransparentBlack_40,
  },
  previous: { left: space.sm },
  next: { right: space.sm },
});
