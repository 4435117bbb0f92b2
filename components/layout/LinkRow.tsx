import ChevronRight from 'lucide-react-native/icons/chevron-right';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, type TextStyle, type ViewStyle } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { CommonCCCCCC, CommonWhite } from '#/core/constants/colors';
import { space } from '#/core/constants/theme';

interface LinkRowProps {
  /** A text, which wraps. */
  title: ReactNode;
  /** The grey text before the arrow. */
  value?: string;
  leading?: ReactNode;
  onPress: () => void;
  titleStyle?: StyleProp<TextStyle>;
  valueStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
}

/** A row that leads somewhere: to a screen, or to a sheet that changes its value. */
export function LinkRow({ title, value, leading, onPress, titleStyle, valueStyle, style }: LinkRowProps) {
  return (
    <Touchable
      labelledByContent
      feedback="highlight"
      onPress={onPress}
      style={[CommonStyle.viewRow, styles.row, style]}
    >
      {leading}
      <Text style={[CommonStyle.text14DefaultStyle, value ? styles.title : styles.loneTitle, titleStyle]}>
        {title}
      </Text>
      {value ? (
        <Text numberOfLines={1} style={[CommonStyle.text14LightStyle, styles.value, valueStyle]}>
          {value}
        </Text>
      ) : null}
      <ChevronRight size={16} color={CommonCCCCCC} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 50, gap: space.sm, paddingHorizontal: space.md, backgroundColor: CommonWhite },
  title: { flexShrink: 1 },
  loneTitle: { flex: 1 },
  value: { flex: 1, minWidth: '35%', marginRight: -space.xs, textAlign: 'right' },
});
