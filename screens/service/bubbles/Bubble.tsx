/*
 * Draws the coloured box around a message's content. A given fill makes it a plain view; without
 * one, the same shape is drawn as a gradient from left to right.
 */
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { CommonPlateGrayColor } from '#/core/constants/colors';
import { goodsGradient, radius } from '#/core/constants/theme';

interface BubbleShapeProps {
  isSender: boolean;
  /** By default, the orange of the user's own messages. */
  fill?: string;
  children: ReactNode;
}

/** A message's bubble, with a square corner on the sender's side. */
export function Bubble({ isSender, fill, children }: BubbleShapeProps) {
  // The corner style comes second so that it overrides the general radius: top right for the
  // user's own, top left for others.
  const shape = [styles.bubble, isSender ? styles.own : styles.other];
  // An empty string counts as no fill too, and gives the gradient.
  if (fill) return <View style={[shape, { backgroundColor: fill }]}>{children}</View>;
  return (
    <LinearGradient colors={goodsGradient} start={{ x: 0, y: 0.5 }} end={{ x: 1, y: 0.5 }} style={shape}>
      {children}
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  bubble: {
    maxWidth: '90%',
    marginTop: 4,
    padding: 10,
    borderRadius: radius.lg,
    boxShadow: `0 1px 0 ${CommonPlateGrayColor}`,
  },
  own: { borderTopRightRadius: 0 },
  other: { borderTopLeftRadius: 0 },
});
