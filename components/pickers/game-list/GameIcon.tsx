import { StyleSheet } from 'react-native';
import { smallRendition } from '#/components/picture/address';
import { Picture } from '#/components/picture/Picture';
import { getImageUrl } from '#/core/text/addresses';

export function GameIcon({ icon }: { icon?: string }) {
  return <Picture uri={smallRendition(getImageUrl(icon))} style={styles.icon} />;
}

const styles = StyleSheet.create({
  icon: { width: 48, height: 48, borderRadius: 12 },
});
