import Share from 'lucide-react-native/icons/square-arrow-out-up-right';
import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { IconButton } from '#/components/controls/IconButton';
import { HeaderBackButton } from '#/components/header/HeaderBackButton';
import { CommonTitleGrayColor } from '#/core/constants/colors';

const HEADER_HEIGHT = 50;
/** As wide as the back button, which keeps the title centred. */
const BUTTON = 48;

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
      <HeaderBackButton color={color} onPress={onBack} />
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
  header: { flexDirection: 'row', alignItems: 'center' },
  title: { flex: 1, fontSize: 17, fontWeight: '600', textAlign: 'center' },
  corner: { width: BUTTON },
});
