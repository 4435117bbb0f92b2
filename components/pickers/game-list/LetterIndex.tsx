/*
 * Draws a column of the 26 letters at the right edge and reports which one is pressed. The
 * highlighted key comes from the parent through `letter`, while the bubble depends on local state,
 * so the two can stand at different letters for a moment. A press shows the bubble, starts the
 * timer that removes it and then tells the parent, which does the scrolling. The measures of the
 * keys derive from one scale, so the column shrinks as a whole on a low screen.
 */
import { useState } from 'react';
import { Animated, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Touchable } from '#/components/controls/Touchable';
import { CommonWhite } from '#/core/constants/colors';
import { fontSize, radius } from '#/core/constants/theme';
import { useTimeout } from '#/core/hooks/useTimeout';
import { LETTERS } from './gameRows';
import { INDEX_BAR, indexScale } from './geometry';

const BUBBLE_MS = 1500;
const BUBBLE_SIDE = 52;
const HIGHLIGHT = '#FF5B01';
/**
 * Makes a press count at any height. React Native cancels a press when the finger leaves the key, but after a jump it
 * still expects the keys in their old places.
 */
const KEPT_AT_ANY_HEIGHT = { top: Number.POSITIVE_INFINITY, bottom: Number.POSITIVE_INFINITY };

interface LetterIndexProps {
  letter: string;
  /** Moves the bar with the row of game classes. */
  classRowY: Animated.AnimatedInterpolation<number>;
  /**
   * Called on each press, also when the pressed letter is already the highlighted one.
   */
  onPress: (letter: string) => void;
}

export function LetterIndex({ letter, classRowY, onPress }: LetterIndexProps) {
  // A screen 568 high with a top inset of 20 leaves 568 - 20 - 105 - 78 - 8 = 357 for the bar, so
  // the scale is 357 / 508, about 0.7. Taller screens stop at 1.
  const scale = indexScale(useWindowDimensions().height, useSafeAreaInsets());
  const bubbleTimer = useTimeout();
  const [tapped, setTapped] = useState<string>();

  function press(key: string) {
    setTapped(key);
    // Clears the bubble whatever letter it shows when the time is up. The highlight stays, since
    // it does not depend on this state.
    bubbleTimer.start(() => setTapped(undefined), BUBBLE_MS);
    onPress(key);
  }

  // The slots share this height by flex: at scale 1 each gets 508 / 26, about 19.5, which leaves a
  // small gap around a key of 16.
  const height = INDEX_BAR.height * scale;
  const side = INDEX_BAR.keySide * scale;
  const letterSize = fontSize.caption * scale;

  return (
    <Animated.View style={[styles.bar, { height, transform: [{ translateY: classRowY }] }]}>
      {LETTERS.map((key) => (
        <Touchable
          key={key}
          label={key}
          aria-current={key === letter}
          feedback="none"
          pressRetentionOffset={KEPT_AT_ANY_HEIGHT}
          onPress={() => press(key)}
          style={styles.slot}
        >
          <View style={[styles.key, { width: side, height: side }, key === letter && styles.highlightedKey]}>
            <Text
              style={[
                styles.letter,
                { fontSize: letterSize, lineHeight: side },
                key === letter && styles.highlightedLetter,
              ]}
            >
              {key}
            </Text>
          </View>
          {key === tapped && <Bubble letter={key} />}
        </Touchable>
      ))}
    </Animated.View>
  );
}

/**
 * The tapped slot centres the bubble vertically. From -60 with a width of 52 it ends 8 before the
 * slot's left edge. The letter is a sibling of the rotated drop, not its child, and so stays
 * upright.
 */
function Bubble({ letter }: { letter: string }) {
  return (
    <View testID="letter-bubble" style={styles.bubble}>
      <View style={styles.marker} />
      <Text style={styles.bubbleLetter}>{letter}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { position: 'absolute', top: INDEX_BAR.top, right: INDEX_BAR.right, width: INDEX_BAR.width },
  slot: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  key: { borderRadius: radius.md, backgroundColor: CommonWhite },
  highlightedKey: { backgroundColor: HIGHLIGHT },
  letter: { textAlign: 'center', color: '#666666' },
  highlightedLetter: { color: CommonWhite },
  bubble: {
    position: 'absolute',
    left: -60,
    width: BUBBLE_SIDE,
    height: BUBBLE_SIDE,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  // A drop whose one sharp corner points at the key.
  marker: {
    position: 'absolute',
    width: 44,
    height: 44,
    borderRadius: 22,
    borderTopRightRadius: radius.xs,
    backgroundColor: HIGHLIGHT,
    transform: [{ rotate: '45deg' }],
  },
  bubbleLetter: { fontSize: fontSize.display, fontWeight: '600', color: CommonWhite },
});
