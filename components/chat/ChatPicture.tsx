import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Picture } from '#/components/picture/Picture';
import { CommonPlateGrayColor } from '#/core/constants/colors';
import { radius } from '#/core/constants/theme';
import { handleImageSize } from '#/core/media/handleImageSize';

type Size = { width: number; height: number };

const UNKNOWN_SIZE = { width: 200, height: 200 };

/** Remembered by address, so that a row which scrolls back into sight does not change its height again. */
const boxes = new Map<string, Size>();

/** A picture or a poster, in a box of its own shape. */
export function ChatPicture({ address }: { address: string }) {
  const [box, setBox] = useState(() => boxes.get(address) ?? UNKNOWN_SIZE);

  function measure({ width, height }: Size) {
    if (!(width > 0 && height > 0)) return;
    const measured = handleImageSize(width, height);
    boxes.set(address, measured);
    setBox(measured);
  }

  return <Picture uri={address} fit="contain" onLoad={measure} style={[styles.picture, box]} />;
}

const styles = StyleSheet.create({
  picture: { borderRadius: radius.lg, backgroundColor: CommonPlateGrayColor },
});
