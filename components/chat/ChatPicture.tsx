import { useState } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { Picture } from '#/components/picture/Picture';
import { CommonPlateGrayColor } from '#/core/constants/colors';
import { radius } from '#/core/constants/theme';
import { handleImageSize } from '#/core/media/handleImageSize';

type Size = { width: number; height: number };

const UNKNOWN_SIZE = { width: 200, height: 200 };

/** The sizes of loaded pictures, by URL. With them, a row that scrolls back into sight keeps its height. */
const sizes = new Map<string, Size>();

/** A picture or a video's poster, in its own proportions. */
export function ChatPicture({ address }: { address: string }) {
  const window = useWindowDimensions();
  const [size, setSize] = useState(() => sizes.get(address));
  const box = size ? handleImageSize(size.width, size.height, window.width) : UNKNOWN_SIZE;

  function measure({ width, height }: Size) {
    if (!(width > 0 && height > 0)) return;
    sizes.set(address, { width, height });
    setSize({ width, height });
  }

  return <Picture uri={address} fit="contain" onLoad={measure} style={[styles.picture, box]} />;
}

const styles = StyleSheet.create({
  picture: { borderRadius: radius.lg, backgroundColor: CommonPlateGrayColor },
});
