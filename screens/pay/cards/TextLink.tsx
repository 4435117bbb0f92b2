import type { LucideIcon } from 'lucide-react-native';
import { type StyleProp, StyleSheet, Text, type TextStyle, type ViewStyle } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { CommonLightGrayColor } from '#/core/constants/colors';
import { fontSize, space } from '#/core/constants/theme';
import { useThrottledPress } from '#/core/hooks/useThrottledPress';

const THROTTLE_MS = 1000;

interface TextLinkProps {
  text: string;
  icon: LucideIcon;
  onPress(): void;
  color?: string;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/** A small text with an icon after it, which opens or unfolds something. */
export function TextLink({
  text,
  icon: Icon,
  onPress,
  color = CommonLightGrayColor,
  style,
  textStyle,
}: TextLinkProps) {
  const press = useThrottledPress(onPress, THROTTLE_MS);
  return (
    <Touchable label={text} hitSlop={6} onPress={press} style={[CommonStyle.viewRow, styles.link, style]}>
      <Text style={[styles.text, { color }, textStyle]}>{text}</Text>
      <Icon size={14} color={color} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  link: { maxWidth: '100%', justifyContent: 'center', gap: space.xs },
  text: { flexShrink: 1, fontSize: fontSize.caption },
});
