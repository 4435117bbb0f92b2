import { Image, type ImageContentFit, type ImageStyle } from 'expo-image';
import { Platform, type StyleProp } from 'react-native';
import { crashReporter } from '#/core/platform/crashReporter';
import type { PictureSource } from '#/core/platform/pictureSource';

const IPHONE_MEMORY = { maxMemoryCost: 128 * 1024 ** 2 };

/**
 * An iPhone decodes each picture whole, 48 MB for a photo of 12 megapixels, and would keep all of them. Decoding to the
 * view's size (`enforceEarlyResizing`) blurs what fills its box, and fetches a picture anew for each size.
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
  /** Has a browser load it while it is still out of sight. */
  eager?: boolean;
  /** Has an iPhone keep the pixels for which the box has no room, since the picture is enlarged. */
  isWhole?: boolean;
  onLoad?: (size: { width: number; height: number }) => void;
  onError?: () => void;
  style?: StyleProp<ImageStyle>;
}

/** The view under `Picture`. */
export function ImageView({ source, label, fit, position, isWhole, onLoad, onError, style }: ImageViewProps) {
  return (
    <Image
      source={source}
      // Guarded pictures show account details, which must not stay on the disk.
      cachePolicy={source?.headers ? 'memory' : 'memory-disk'}
      recyclingKey={source?.uri}
      // Without it Android closes the app over a picture that is too large to be drawn.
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
