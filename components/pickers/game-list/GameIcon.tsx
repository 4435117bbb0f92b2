/*
 * Shows a game's picture as a rounded square, 48 wide unless a size is given, and loads a small
 * rendition of the image.
 */
import { StyleSheet } from 'react-native';
import { smallRendition } from '#/components/picture/address';
import { Picture } from '#/components/picture/Picture';
import { getImageUrl } from '#/core/text/addresses';

export function GameIcon({ icon, size = 48 }: { icon?: string; size?: number }) {
  return (
    <Picture uri={smallRendition(getImageUrl(icon))} style={[styles.icon, { width: size, height: size }]} />
  );
}

const styles = StyleSheet.create({
  icon: { borderRadius: 12 },
});
