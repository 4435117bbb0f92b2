import { StyleSheet } from 'react-native';
import { Picture } from '#/components/picture/Picture';
import { getImageUrl } from '#/core/text/addresses';

const SMALL_WEBP = '?x-oss-process=image/resize,w_200/format,webp';

export function GameIcon({ icon }: { icon?: string }) {
  const address = getImageUrl(icon);
  return <Picture uri={address && address + SMALL_WEBP} style={styles.icon} />;
}

const styles = StyleSheet.create({
  icon: { width: 48, height: 48, borderRadius: 12 },
});
