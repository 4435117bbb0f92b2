import { useEffect, useEffectEvent, useState } from 'react';
import { Animated, Easing, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { Picture } from '#/components/picture/Picture';
import { CommonStyle } from '#/components/styles/CommonStyle';
import type { RewardGift } from '#/core/api/prize/gifts';
import { CommonFF3636, CommonWhite } from '#/core/constants/colors';
import { clipped, fontSize, hasNativeDriver, radius, space } from '#/core/constants/theme';
import { device } from '#/core/platform/device';

const PASS_MS = 7000;

const isDrivenNatively = () => hasNativeDriver && !(device.os === 'android' && device.systemVersion === '12');

/** Carries each given gift across the screen, one after the other. `words` stand before its name. */
export function GiftBanner({ given, words }: { given: readonly RewardGift[]; words: string }) {
  const [passed, setPassed] = useState(0);
  const gift = given[passed];
  if (!gift) return null;
  return <Pass key={passed} gift={gift} words={words} onEnd={() => setPassed(passed + 1)} />;
}

function Pass({ gift, words, onEnd }: { gift: RewardGift; words: string; onEnd(): void }) {
  const { width } = useWindowDimensions();
  const [progress] = useState(() => new Animated.Value(0));
  const end = useEffectEvent(onEnd);

  useEffect(() => {
    const movement = Animated.timing(progress, {
      toValue: 1,
      duration: PASS_MS,
      easing: Easing.linear,
      useNativeDriver: isDrivenNatively(),
    });
    movement.start();
    const timer = setTimeout(() => end(), PASS_MS);
    return () => {
      movement.stop();
      clearTimeout(timer);
    };
  }, [progress]);

  const translateX = progress.interpolate({ inputRange: [0, 1], outputRange: [width, -width] });
  return (
    <View style={[styles.lane, clipped]}>
      <Animated.View
        role="status"
        style={[CommonStyle.viewRow, styles.strip, { transform: [{ translateX }] }]}
      >
        <Picture uri={gift.Img} fit="contain" style={styles.picture} />
        <Text numberOfLines={2} style={styles.words}>
          {words}
          <Text style={styles.name}>{gift.Name}</Text>
        </Text>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  lane: {
    position: 'absolute',
    top: space.lg,
    left: 0,
    right: 0,
    alignItems: 'center',
    pointerEvents: 'none',
  },
  strip: {
    height: 46,
    maxWidth: '100%',
    gap: space.sm,
    paddingLeft: space.md,
    paddingRight: space.lg,
    borderRadius: radius.pill,
    backgroundColor: 'rgba(0,0,0,0.8)',
  },
  picture: { width: 32, height: 32 },
  words: { flexShrink: 1, fontSize: fontSize.note, color: CommonWhite },
  name: { fontWeight: '600', color: CommonFF3636 },
});
