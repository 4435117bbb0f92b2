import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { CommonWhite } from '#/core/constants/colors';
import { space } from '#/core/constants/theme';
import { useThrottledPress } from '#/core/hooks/useThrottledPress';
import { Button } from './Button';

const THROTTLE_MS = 1500;

interface PublishNextButtonProps {
  enable: boolean;
  /** Shows a spinner and takes no press. */
  busy?: boolean;
  bgColor?: string;
  style?: StyleProp<ViewStyle>;
  tapNextBtn?: () => void;
}

/** The bar at the foot of a wizard's step. */
export function PublishNextButton({
  enable,
  busy,
  bgColor = CommonWhite,
  style,
  tapNextBtn,
}: PublishNextButtonProps) {
  const onPress = useThrottledPress(tapNextBtn, THROTTLE_MS);
  return (
    <View style={[styles.bar, { backgroundColor: bgColor }, style]}>
      <Button submits label="下一步" disabled={!enable} busy={busy} onPress={onPress} style={styles.pill} />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { height: 72, paddingTop: space.md, paddingHorizontal: 14 },
  pill: { height: 48 },
});
