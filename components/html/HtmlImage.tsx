import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { Picture } from '#/components/picture/Picture';
import { space } from '#/core/constants/theme';
import type { ImageBlock } from './model';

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
  const [natural, setNatural] = useState<{ width: number; height: number }>();
  const aspectRatio = natural?.height ? natural.width / natural.height : 2;
  const box = [
    styles.box,
    { width: width ?? natural?.width ?? '100%', maxWidth: maxImageWidth ?? '100%' } as const,
  ];
  const picture = (
    <Picture
      uri={src}
      label={alt}
      fit="contain"
      onLoad={setNatural}
      style={[styles.picture, { aspectRatio }]}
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
