import { Image, type ImageContentFit, type ImageStyle } from 'expo-image';
import ImageIcon from 'lucide-react-native/icons/image';
import { type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, View } from 'react-native';
import { CommonCCCCCC, CommonLineColor } from '#/core/constants/colors';
import { usePictureSource } from '#/core/platform/pictureSource';
import { pictureAddress } from './address';

export interface PictureProps {
  /** As the service gave it: "http:" and "//" addresses are loaded over https. */
  uri: string | null | undefined;
  /** What the picture shows. Leave it out when the text beside it says so already. */
  label?: string;
  fit?: ImageContentFit;
  /** Where a picture that does not fill its box stands. */
  position?: 'center' | 'left';
  /** Has a browser load it while it is still out of sight. */
  eager?: boolean;
  /** The whole `Authorization` value that a guarded picture is fetched with. */
  token?: string | null;
  /** Drawn in the picture's box when there is no address or the picture cannot be loaded. */
  fallback?: ReactNode;
  onLoad?: (size: { width: number; height: number }) => void;
  onError?: () => void;
  style?: StyleProp<ImageStyle>;
}

/** Every picture that comes from an address. */
export function Picture({
  uri,
  label,
  fit = 'cover',
  position,
  eager,
  token,
  fallback,
  onLoad,
  onError,
  style,
}: PictureProps) {
  // Remembered by source, because a recycled row hands the same view another picture.
  const attempt = `${uri} ${token}`;
  const [failedAttempt, setFailedAttempt] = useState<string>();
  const fail = () => {
    setFailedAttempt(attempt);
    onError?.();
  };
  const address = uri?.trim() ? pictureAddress(uri) : '';
  const source = usePictureSource(address, address && token, fail);

  if (!address || failedAttempt === attempt) {
    return (
      <View
        role={label ? 'img' : undefined}
        accessible={Boolean(label)}
        aria-label={label}
        style={[styles.box, fallback === undefined && styles.blank, style]}
      >
        {fallback === undefined ? <ImageIcon size={20} color={CommonCCCCCC} strokeWidth={1.5} /> : fallback}
      </View>
    );
  }

  return (
    <Image
      source={source}
      // Guarded pictures show account details, which must not stay on the disk.
      cachePolicy={token ? 'memory' : 'memory-disk'}
      recyclingKey={uri}
      contentFit={fit}
      loading={eager ? 'eager' : undefined}
      contentPosition={position}
      accessible={Boolean(label)}
      accessibilityLabel={label ?? ''}
      draggable={false}
      onLoad={onLoad && (({ source: { width, height } }) => onLoad({ width, height }))}
      onError={fail}
      style={style}
    />
  );
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  blank: { backgroundColor: CommonLineColor },
});
