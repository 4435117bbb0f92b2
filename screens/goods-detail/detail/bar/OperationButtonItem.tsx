import type { LucideIcon } from 'lucide-react-native';
import { StyleSheet, Text } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { Common333333, CommonSubTitleGrayColor, ThemeColor } from '#/core/constants/colors';
import { space } from '#/core/constants/theme';

interface OperationButtonItemProps {
  title: string;
  icon: LucideIcon;
  isActive?: boolean;
  onPress: () => void;
}

export function OperationButtonItem({
  title,
  icon: Icon,
  isActive = false,
  onPress,
}: OperationButtonItemProps) {
  return (
    <Touchable label={title} onPress={onPress} style={styles.button}>
      <Icon
        size={22}
        strokeWidth={1.6}
        color={isActive ? ThemeColor : Common333333}
        fill={isActive ? ThemeColor : 'none'}
      />
      <Text style={[styles.title, isActive && styles.active]}>{title}</Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: { width: 54, height: 48, alignItems: 'center', justifyContent: 'center', gap: space.xxs },
  title: { fontSize: 11, color: CommonSubTitleGrayColor },
  active: { color: ThemeColor },
});
