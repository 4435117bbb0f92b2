import { useState } from 'react';
import { PixelRatio, Platform, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { Picture } from '#/components/picture/Picture';
import { space } from '#/core/constants/theme';
import type { ImageBlock } from './model';

/** Of the box that waits for the picture. */
const UNKNOWN_HEIGHT = 160;
/** 96 MB when drawn. Android closes an app that draws one of 100 MB, and anybody can send a picture of any height. */
const MOST_PIXELS = 24_000_000;

interface Size {
  width: number;
  height: number;
}

/** Undefined where pictures of any height can be drawn: long notices must stay as wide as the text there. */
const mostHeight = ({ width, scale }: { width: number; scale: number }) =>
  Platform.OS === 'android' ? MOST_PIXELS / (width * scale ** 2) : undefined;

/** Android tells the size to which it has shrunk a picture for its box, and only its shape holds then. */
const isOwnSize = ({ height }: Size) =>
  Platform.OS !== 'android' || height < Math.floor(UNKNOWN_HEIGHT * PixelRatio.get());

interface HtmlImageProps extends ImageBlock {
  maxImageWidth?: number;
  onTapLink?: (address: string) => void;
  onTapAnchor?: (address: string, anchorClass: string | undefined) => void;
}

/** At its given or its own width, never wider than the text, at the start of the line. */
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
  // The picture loads again for each new box. Only the first tells what is not yet known.
  const learn = (loaded: Size) => {
    if (loaded.width > 0 && loaded.height > 0) setSize((known) => known ?? loaded);
  };

  const ownWidth = size && isOwnSize(size) ? size.width : '100%';
  const box = [styles.box, { width: width ?? ownWidth, maxWidth: maxImageWidth ?? '100%' } as const];
  const shape = size
    ? { aspectRatio: size.width / size.height, maxHeight: mostHeight(window) }
    : // An icon in a text must not tear it apart until it has come, or for good if it never does.
      { height: typeof width === 'number' ? Math.min(width, UNKNOWN_HEIGHT) : UNKNOWN_HEIGHT };
  const picture = (
    <Picture
      uri={src}
      label={alt}
      fit="contain"
      position="left"
      onLoad={learn}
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
