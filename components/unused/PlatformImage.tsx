import { Image as CachedImage, type ImageContentFit } from 'expo-image';
import { Image, type ImageProps, type ImageURISource, Platform } from 'react-native';

const FITS = { cover: 'cover', contain: 'contain', stretch: 'fill', center: 'scale-down' } satisfies Record<
  string,
  ImageContentFit
>;

interface PlatformImageProps extends Pick<ImageProps, 'style' | 'accessibilityLabel' | 'testID'> {
  source: number | Pick<ImageURISource, 'uri' | 'headers'>;
  resizeMode?: keyof typeof FITS;
}

/** Draws a source exactly as given, cached on Android. For URLs from a service, use `Picture`. */
export function PlatformImage({
  source,
  resizeMode = 'cover',
  style,
  accessibilityLabel,
  testID,
}: PlatformImageProps) {
  // Named one by one, so that the compiler redraws the image only when one of them changes.
  const image = { source, style, accessibilityLabel, testID };
  return Platform.OS === 'android' ? (
    <CachedImage {...image} contentFit={FITS[resizeMode]} cachePolicy="memory-disk" />
  ) : (
    <Image {...image} resizeMode={resizeMode} />
  );
}
