import { Image, type ImageContentFit, type ImageStyle } from 'expo-image';
import { Platform, type StyleProp } from 'react-native';
import { crashReporter } from '#/core/platform/crashReporter';
import type { PictureSource } from '#/core/platform/pictureSource';

const IPHONE_MEMORY = { maxMemoryCost: 128 * 1024 ** 2 };

/**
 * Limits the memory for pictures. An iPhone decodes each picture at full size, 48 MB for a photo of 12 megapixels, and
 * would keep them all. Decoding to the view's size (`enforceEarlyResizing`) is no solution: it blurs pictures that fill
 * their box, and loads a picture again for each size.
 */
function limitMemory() {
  try {
    Image.configureCache(IPHONE_MEMORY);
  } catch (error) {
    // Every screen needs this module, and a limit that cannot be set must not keep the app from starting.
    crashReporter.captureException(error);
  }
}

if (Platform.OS === 'ios') limitMemory();

export interface ImageViewProps {
  source: PictureSource | null;
  /** What the picture shows. Leave it out when the text beside it says so already. */
  label?: string;
  fit?: ImageContentFit;
  /** Where a picture that does not fill its box stands. */
  position?: 'center' | 'left';
  /** Makes a browser load it before it is scrolled into view. */
  eager?: boolean;
  /** For a picture that the user can enlarge. An iPhone then keeps it at full size, although the box is smaller. */
  isWhole?: boolean;
  onLoad?: (size: { width: number; height: number }) => void;
  onError?: () => void;
  style?: StyleProp<ImageStyle>;
}

/** The platform's picture view, which `Picture` uses. */
export function ImageView({ source, label, fit, position, isWhole, onLoad, onError, style }: ImageViewProps) {
  return (
    <Image
      source={source}
      // Guarded pictures show account details, which must not stay on the disk.
      cachePolicy={source?.headers ? 'memory' : 'memory-disk'}
      recyclingKey={source?.uri}
      // Without this, Android crashes the app if a picture is too large to be drawn.
      allowDownscaling={Platform.OS !== 'ios' || !isWhole}
      contentFit={fit}
      contentPosition={position}
      accessible={Boolean(label)}
      accessibilityLabel={label ?? ''}
      onLoad={onLoad && (({ source: { width, height } }) => onLoad({ width, height }))}
      onError={onError}
      style={style}
    />
  );
}
