/*
 * Draws a link row with a themed icon before the title and a thin line below, and hands a press to
 * `onPress`.
 */
import type { LucideIcon } from 'lucide-react-native';
import { StyleSheet } from 'react-native';
import { LinkRow } from '#/components/layout/LinkRow';
import { CommonEEEEEE, ThemeColor } from '#/core/constants/colors';

interface Props {
  /**
   * The component, not an element, because the row sets its size and colour.
   */
  icon: LucideIcon;
  title: string;
  onPress: () => void;
}

/** A row for one way to prove who the user is. */
export function WayRow({ icon: Icon, title, onPress }: Props) {
  return (
    <LinkRow
      title={title}
      leading={<Icon size={20} color={ThemeColor} strokeWidth={1.7} />}
      onPress={onPress}
      style={styles.row}
    />
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 51, paddingHorizontal: 0, borderBottomWidth: 1, borderBottomColor: CommonEEEEEE },
});
