import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, Text, View } from 'react-native';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { CommonTitleGrayColor, CommonTransparent } from '#/core/constants/colors';
import { hasNativeDriver, priceFont } from '#/core/constants/theme';
import { useReducedMotion } from '#/core/platform/appearance/reducedMotion';

const ROLL_MS = 1500;
const LINE_HEIGHT = 48;
const DIGITS = [...'0123456789'];

/** An amount whose digits roll to a new value. Screen readers get the final amount as one text. */
export function RollingAmount({ amount }: { amount: string }) {
  // Counted from the right, so that the cents stay the cents when the amount grows a digit.
  const places = [...amount].map((glyph, index) => ({ glyph, place: amount.length - index }));

  return (
    <View>
      <View aria-hidden style={[CommonStyle.viewRow, styles.window]}>
        <Text style={[styles.glyph, styles.currency]}>¥ </Text>
        {places.map(({ glyph, place }) =>
          DIGITS.includes(glyph) ? (
            <Reel key={place} digit={Number(glyph)} />
          ) : (
            <Text key={place} style={styles.glyph}>
              {glyph}
            </Text>
          ),
        )}
      </View>
      <Text style={[StyleSheet.absoluteFill, styles.spoken]}>{`¥ ${amount}`}</Text>
    </View>
  );
}

function Reel({ digit }: { digit: number }) {
  const [translateY] = useState(() => new Animated.Value(-digit * LINE_HEIGHT));
  const duration = useReducedMotion() ? 0 : ROLL_MS;

  useEffect(() => {
    const roll = Animated.timing(translateY, {
      toValue: -digit * LINE_HEIGHT,
      duration,
      easing: Easing.out(Easing.exp),
      useNativeDriver: hasNativeDriver,
    });
    roll.start();
    return () => roll.stop();
  }, [translateY, digit, duration]);

  return (
    <Animated.View style={[styles.reel, { transform: [{ translateY }] }]}>
      {DIGITS.map((each) => (
        <Text key={each} style={styles.glyph}>
          {each}
        </Text>
      ))}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  window: { height: LINE_HEIGHT, alignItems: 'flex-start', overflow: 'hidden' },
  reel: { height: LINE_HEIGHT * DIGITS.length, alignItems: 'center' },
  glyph: {
    ...priceFont,
    height: LINE_HEIGHT,
    fontSize: 40,
    lineHeight: LINE_HEIGHT,
    fontVariant: ['tabular-nums'],
    color: CommonTitleGrayColor,
  },
  currency: { marginTop: 6, fontSize: 24 },
  spoken: { color: CommonTransparent },
});
