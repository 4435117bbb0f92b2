import ChevronLeft from 'lucide-react-native/icons/chevron-left';
import Share from 'lucide-react-native/icons/square-arrow-out-up-right';
import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { IconButton } from '#/components/controls/IconButton';
import { CommonTitleGrayColor } from '#/core/constants/colors';
import { space } from '#/core/constants/theme';

const HEADER_HEIGHT = 50;
const BUTTON = 44;

interface ShareHeaderProps {
  title: string;
  onBack: () => void;
  /** Without it there is no share button. */
  onShare?: () => void;
  color?: string;
  backgroundColor?: string;
}

/** The header of a page that draws its own background: back, a title and share. */
export function ShareHeader({
  title,
  onBack,
  onShare,
  color = CommonTitleGrayColor,
  backgroundColor,
}: ShareHeaderProps) {
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.header, { height: top + HEADER_HEIGHT, paddingTop: top, backgroundColor }]}>
      <IconButton label="返回" icon={ChevronLeft} size={26} box={BUTTON} color={color} onPress={onBack} />
      <Text role="heading" style={[styles.title, { color }]}>
        {title}
      </Text>
      <View style={styles.corner}>
        {onShare && (
          <IconButton label="分享" icon={Share} size={20} box={BUTTON} color={color} onPress={onShare} />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: space.xs },
  title: { flex: 1, fontSize: 17, fontWeight: '600', textAlign: 'center' },
  corner: { width: BUTTON },
});
