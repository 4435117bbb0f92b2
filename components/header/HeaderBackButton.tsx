import ChevronLeft from 'lucide-react-native/icons/chevron-left';
import { StyleSheet } from 'react-native';
import { CommonTitleGrayColor } from '#/core/constants/colors';
import { HeaderButton } from './HeaderButton';

interface HeaderBackButtonProps {
  color?: string;
  onPress: () => void;
}

export function HeaderBackButton({ color = CommonTitleGrayColor, onPress }: HeaderBackButtonProps) {
  return (
    <HeaderButton label="返回" onPress={onPress}>
      <ChevronLeft size={28} color={color} style={styles.chevron} />
    </HeaderButton>
  );
}

const styles = StyleSheet.create({
  // The glyph has blank space of its own on the left.
  chevron: { marginLeft: -8 },
});
