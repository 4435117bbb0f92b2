import type { ReactNode } from 'react';
import { StyleSheet, Text } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { CommonLineColor, CommonTitleGrayColor } from '#/core/constants/colors';
import { fontSize, radius } from '#/core/constants/theme';

const CHOSEN_TEXT = '#FE7C2C';
const CHOSEN_GROUND = 'rgba(255, 236, 224, 1)';

export interface ChipLook {
  /** Also draws a border round a chosen chip. */
  outlined?: boolean;
  /** Smaller type, for a narrow column. */
  compact?: boolean;
  /** Makes it a pill of this height, with fully rounded ends. */
  pillHeight?: number;
}

interface ChipProps extends ChipLook {
  label: string;
  chosen: boolean;
  onPress: () => void;
  /** Drawn in place of the label. */
  children?: ReactNode;
}

export function Chip({ label, chosen, onPress, outlined, compact, pillHeight, children }: ChipProps) {
  return (
    <Touchable
      label={label}
      role="checkbox"
      aria-checked={chosen}
      onPress={onPress}
      style={[
        styles.chip,
        pillHeight !== undefined && { height: pillHeight, borderRadius: radius.pill },
        chosen && styles.chosen,
        chosen && outlined && styles.outlined,
      ]}
    >
      <Text numberOfLines={1} style={[styles.text, compact && styles.small, chosen && styles.chosenText]}>
        {children ?? label}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  chip: {
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.md,
    backgroundColor: CommonLineColor,
  },
  chosen: { backgroundColor: CHOSEN_GROUND },
  outlined: { borderWidth: 1, borderColor: CHOSEN_TEXT },
  text: { maxWidth: '98%', fontSize: fontSize.note, color: CommonTitleGrayColor },
  small: { fontSize: fontSize.caption },
  chosenText: { fontWeight: '500', color: CHOSEN_TEXT },
});
