import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { CommonF7F8FC, CommonTitleGrayColor } from '#/core/constants/colors';
import { fontSize, radius, space } from '#/core/constants/theme';

interface InQuestionProps {
  title: string | undefined;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Shows which item a question is about. If the user asked from a list, nothing else shows this. */
export function InQuestion({ title, style, children }: InQuestionProps) {
  return (
    <View testID="in-question" style={[styles.box, style]}>
      <Text numberOfLines={2} style={styles.title}>
        {title}
      </Text>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    gap: space.xs,
    marginTop: space.md,
    marginHorizontal: space.xl,
    padding: space.md,
    borderRadius: radius.md,
    backgroundColor: CommonF7F8FC,
  },
  title: { fontSize: fontSize.note, lineHeight: 18, color: CommonTitleGrayColor },
});
