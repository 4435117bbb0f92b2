import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { NullData } from '#/components/art/NullData';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { space } from '#/core/constants/theme';

const USUAL_ART = <NullData />;

interface EmptyStateProps {
  title?: string;
  art?: ReactNode;
  style?: StyleProp<ViewStyle>;
  /** Shown under the text, such as a retry button. */
  children?: ReactNode;
}

/** A picture and a line of text where content would be. */
export function EmptyState({ title, art = USUAL_ART, style, children }: EmptyStateProps) {
  return (
    <View style={[styles.state, style]}>
      {art}
      <Text style={[CommonStyle.text14LightStyle, styles.title]}>{title || '什么都没找到呢～'}</Text>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  state: { alignItems: 'center', justifyContent: 'center', gap: space.md, paddingHorizontal: space.xxl },
  title: { lineHeight: 20, textAlign: 'center' },
});
