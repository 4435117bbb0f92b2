import LoaderCircle from 'lucide-react-native/icons/loader-circle';
import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, Text } from 'react-native';
import { Dialog } from '#/components/dialogs/Dialog';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { CommonWhite, ThemeColor } from '#/core/constants/colors';
import { hasNativeDriver, radius, space } from '#/core/constants/theme';

const TURN_MS = 1000;

export function PayCheckingModal({ visible, hideModal }: { visible: boolean; hideModal(): void }) {
  return (
    <Dialog bare visible={visible} label="检测中…" motion="fade" onClose={hideModal} style={styles.card}>
      <TurningRing />
      <Text style={CommonStyle.text14SubTitleStyle}>检测中…</Text>
    </Dialog>
  );
}

function TurningRing() {
  const [turn] = useState(() => new Animated.Value(0));

  useEffect(() => {
    const turning = Animated.loop(
      Animated.timing(turn, {
        toValue: 1,
        duration: TURN_MS,
        easing: Easing.linear,
        useNativeDriver: hasNativeDriver,
      }),
    );
    turning.start();
    return () => turning.stop();
  }, [turn]);

  const rotate = turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] });
  return (
    <Animated.View style={{ transform: [{ rotate }] }}>
      <LoaderCircle size={36} color={ThemeColor} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  card: {
    width: 124,
    alignItems: 'center',
    gap: space.md,
    paddingVertical: space.xl,
    borderRadius: radius.lg,
    backgroundColor: CommonWhite,
  },
});
