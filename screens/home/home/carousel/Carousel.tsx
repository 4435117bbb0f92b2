import type { ReactNode } from 'react';
import { Animated, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { CommonWhite } from '#/core/constants/colors';
import { clipped, radius, space } from '#/core/constants/theme';
import { useCarousel } from './useCarousel';

interface CarouselProps<Item> {
  items: Item[];
  /** The width of a page, or its height if `vertical`. */
  size: number;
  /** Turns upwards, without page marks, and cannot be dragged. */
  vertical?: boolean;
  renderItem(item: Item, index: number, isShown: boolean): ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** Turns endlessly by itself while its screen is in front. Only a page and its two neighbours are drawn. */
export function Carousel<Item>({ items, size, vertical = false, renderItem, style }: CarouselProps<Item>) {
  const count = items.length;
  const { page, offset, isDragged, dragHandlers } = useCarousel(count, size);
  const indexOf = (place: number) => ((place % count) + count) % count;
  const shift = Animated.multiply(offset, -size);
  const isPaged = count > 1 && !vertical;

  return (
    <View {...(isPaged ? dragHandlers : undefined)} style={[styles.window, style]}>
      <Animated.View
        style={[
          styles.track,
          // In a browser, letting go over a page would click it.
          isDragged && styles.inert,
          { transform: [vertical ? { translateY: shift } : { translateX: shift }] },
        ]}
      >
        {(count > 1 ? [page - 1, page, page + 1] : [page]).map((place) => {
          const item = items[indexOf(place)];
          return (
            <View
              key={place}
              aria-hidden={place !== page}
              style={[styles.page, vertical ? { top: place * size } : { left: place * size }]}
            >
              {item && renderItem(item, indexOf(place), place === page)}
            </View>
          );
        })}
      </Animated.View>
      {isPaged && (
        <View style={styles.marks}>
          {[...items.keys()].map((index) => (
            <View key={index} style={[styles.mark, index !== indexOf(page) && styles.otherMark]} />
          ))}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  window: { ...clipped, userSelect: 'none' },
  track: { flex: 1 },
  inert: { pointerEvents: 'none' },
  page: { position: 'absolute', width: '100%', height: '100%' },
  marks: {
    position: 'absolute',
    right: space.sm,
    bottom: space.xs,
    flexDirection: 'row',
    gap: 3,
    padding: space.xs,
    borderRadius: radius.pill,
    // White marks would be lost on a pale banner.
    backgroundColor: 'rgba(0, 0, 0, 0.35)',
    pointerEvents: 'none',
  },
  mark: { width: 8, height: 3, borderRadius: 2, backgroundColor: CommonWhite },
  otherMark: { opacity: 0.4 },
});
