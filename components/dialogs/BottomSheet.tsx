import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CloseButton } from '#/components/controls/CloseButton';
import { CommonTitleGrayColor, CommonWhite } from '#/core/constants/colors';
import { fontSize, radius, space } from '#/core/constants/theme';
import { useBottomInset } from '#/core/platform/bottomInset';
import { Overlay, type OverlayControls } from './Overlay';

type Naming =
  /** Draws the title row, with a close button when there is an `onClose`. */
  | { title: string; label?: string }
  /** The accessible name of a sheet that draws its own head. */
  | { label: string; title?: undefined };

type BottomSheetProps = OverlayControls &
  Naming & {
    /** The height above the bottom safe area. If missing, the content sets it. */
    height?: number;
    motion?: 'slide' | 'fade';
    /** Takes the place of the close button. */
    headerRight?: ReactNode;
    style?: StyleProp<ViewStyle>;
  };

const NO_INSETS = { top: 0, bottom: 0 };

/** A panel that slides up from the bottom edge. It shrinks to fit a short window or the keyboard. */
export function BottomSheet({
  title,
  label,
  height,
  motion = 'slide',
  headerRight,
  style,
  children,
  ...overlay
}: BottomSheetProps) {
  const { onClose, inPlace } = overlay;
  const insets = { top: useSafeAreaInsets().top, bottom: useBottomInset() };
  const { top, bottom } = inPlace ? NO_INSETS : insets;
  const closeButton = onClose && <CloseButton onPress={onClose} />;

  return (
    <Overlay
      {...overlay}
      label={label ?? title ?? ''}
      motion={motion}
      layout={[styles.bottom, { paddingTop: top + space.xl }]}
      style={[
        styles.sheet,
        { paddingBottom: bottom },
        height !== undefined && { height: height + bottom },
        style,
      ]}
    >
      {title !== undefined && (
        <View style={styles.header}>
          <Text role="heading" numberOfLines={1} style={styles.title}>
            {title}
          </Text>
          <View style={styles.corner}>{headerRight ?? closeButton}</View>
        </View>
      )}
      {children}
    </Overlay>
  );
}

const styles = StyleSheet.create({
  bottom: { justifyContent: 'flex-end' },
  sheet: {
    borderTopLeftRadius: radius.xl,
    borderTopRightRadius: radius.xl,
    backgroundColor: CommonWhite,
    overflow: 'hidden',
  },
  header: { height: 52, justifyContent: 'center', paddingHorizontal: 56 },
  title: { fontSize: fontSize.title, fontWeight: '600', color: CommonTitleGrayColor, textAlign: 'center' },
  corner: { position: 'absolute', top: 0, bottom: 0, right: space.xs, justifyContent: 'center' },
});
