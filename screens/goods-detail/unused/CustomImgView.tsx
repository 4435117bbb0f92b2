import { useEffect, useState } from 'react';
import { Image, type ImageStyle, type StyleProp, useWindowDimensions } from 'react-native';
import { pictureAddress } from '#/components/picture/address';
import { PlatformImage } from '#/components/unused/PlatformImage';

interface CustomImgViewProps {
  uri: string;
  width?: number;
  height?: number;
  style?: StyleProp<ImageStyle>;
}

function sizeOf({ width, height }: CustomImgViewProps, ratio: number, windowWidth: number): ImageStyle {
  if (width) return { width, height: height || width / ratio };
  if (height) return { width: height * ratio, height };
  return { width: '100%', height: Math.floor(windowWidth / ratio) };
}

/** Computes a missing width or height from the picture's own ratio. Ignores later changes of its URL or size. */
export function CustomImgView(props: CustomImgViewProps) {
  const [first] = useState(props);
  const [ratio, setRatio] = useState<number>();
  const window = useWindowDimensions();
  const uri = first.uri && pictureAddress(first.uri);

  useEffect(() => {
    if (!uri) return;
    Image.getSize(
      uri,
      (width, height) => setRatio(height > 0 ? width / height : undefined),
      () => setRatio(undefined),
    );
  }, [uri]);

  if (!ratio) return null;
  return <PlatformImage source={{ uri }} style={[sizeOf(first, ratio, window.width), props.style]} />;
}
