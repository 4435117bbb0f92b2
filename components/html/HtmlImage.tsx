import { useState } from 'react';
import { PixelRatio, Platform, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { Picture } from '#/components/picture/Picture';
import { space } from '#/core/constants/theme';
import type { ImageBlock } from './model';

/** The height of the box until the picture's size is known. */
const UNKNOWN_HEIGHT = 160;
/** 96 MB when drawn. Android closes an app that draws a picture of 100 MB, and users can send one of any height. */
const MOST_PIXELS = 24_000_000;

interface Size {
  width: number;
  height: number;
}

/** The greatest height that Android can draw. Elsewhere there is no limit, as it would make long notices narrow. */
const mostHeight = ({ width, scale }: { width: number; scale: number }) =>
  Platform.OS === 'android' ? MOST_PIXELS / (width * scale ** 2) : undefined;

/**
 * Whether this is the picture's own size. Android may report a size shrunk to the box, with only the proportions right.
 */
const isOwnSize = ({ height }: Size) =>
  Platform.OS !== 'android' || height < Math.floor(UNKNOWN_HEIGHT * PixelRatio.get());

interface HtmlImageProps extends ImageBlock {
  maxImageWidth?: number;
  onTapLink?: (address: string) => void;
  onTapAnchor?: (address: string, anchorClass: string | undefined) => void;
}

/**
 * A picture on a line of its own. It has the width that the HTML sets, or else its own, but is never wider than the
 * text.
 */
export function HtmlImage({
  src,
  alt,
  width,
  href,
  anchorClass,
  maxImageWidth,
  onTapLink,
  onTapAnchor,
}: HtmlImageProps) {
  const window = useWindowDimensions();
  const [size, setSize] = useState<Size>();
  // Keep only the first size, as the picture loads again whenever its box changes.
  const keepFirstSize = (loaded: Size) => {
    if (loaded.width > 0 && loaded.height > 0) setSize((known) => known ?? loaded);
  };

  const ownWidth = size && isOwnSize(size) ? size.width : '100%';
  const box = [styles.box, { width: width ?? ownWidth, maxWidth: maxImageWidth ?? '100%' } as const];
  const shape = size
    ? { aspectRatio: size.width / size.height, maxHeight: mostHeight(window) }
    : // A small icon must not leave a large gap in the text until it has loaded, or forever if it fails.
      { height: typeof width === 'number' ? Math.min(width, UNKNOWN_HEIGHT) : UNKNOWN_HEIGHT };
  const picture = (
    <Picture
      uri={src}
      label={alt}
      fit="contain"
      position="left"
      onLoad={keepFirstSize}
      style={[styles.picture, shape]}
    />
  );

  const follow = onTapAnchor ?? (onTapLink && ((address: string) => onTapLink(address)));
  if (!href || !follow) return <View style={box}>{picture}</View>;
  return (
    <Touchable label={alt || '查看图片'} onPress={() => follow(href, anchorClass)} style={box}>
      {picture}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  box: { marginVertical: space.xs },
  picture: { width: '100%' },
});
