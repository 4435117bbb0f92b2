import ChevronRight from 'lucide-react-native/icons/chevron-right';
import type { ReactNode } from 'react';
import { StyleSheet, Text } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { CommonCCCCCC, CommonWhite } from '#/core/constants/colors';
import { space } from '#/core/constants/theme';
import { useThrottledPress } from '#/core/hooks/useThrottledPress';

const THROTTLE_MS = 1000;

interface BankRowProps {
  icon?: ReactNode;
  title: string;
  /** Grey, after the title. */
  hint?: string;
  onPress(): void;
}

/** A bank, a card or an agreement to pick from a list. */
export function BankRow({ icon, title, hint = '', onPress }: BankRowProps) {
  const press = useThrottledPress(onPress, THROTTLE_MS);
  return (
    <Touchable
      label={title + hint}
      feedback="highlight"
      onPress={press}
      style={[CommonStyle.viewRow, styles.row]}
    >
      {icon}
      <Text style={[CommonStyle.text15DefaultStyle, styles.title]}>
        {title}
        {hint !== '' && <Text style={CommonStyle.text12LightStyle}>{hint}</Text>}
      </Text>
      <ChevronRight size={16} color={CommonCCCCCC} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 54, gap: space.md, paddingHorizontal: space.md, backgroundColor: CommonWhite },
  title: { flex: 1 },
});
