import ImageIcon from 'lucide-react-native/icons/image';
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CommonCCCCCC, CommonLineColor } from '#/core/constants/colors';
import { useDelayedEffect } from '#/core/hooks/useDelayedEffect';
import { useOnFront } from '#/core/navigation/useOnFront';
import { usePictureSource } from '#/core/platform/pictureSource';
import { pictureAddress } from './address';
import { ImageView, type ImageViewProps } from './ImageView';

export interface PictureProps extends Omit<ImageViewProps, 'source'> {
  /** The URL as the service sent it. "http:" and "//" URLs are loaded over https. */
  uri: string | null | undefined;
  /** The whole `Authorization` value that a guarded picture is fetched with. */
  token?: string | null;
  /** Drawn in the picture's box when there is no URL or the picture cannot be loaded. */
  fallback?: ReactNode;
}

/** Draws a picture from a URL. Use it for all such pictures. */
export function Picture({
  uri,
  label,
  fit = 'cover',
  token,
  fallback,
  onError,
  style,
  ...view
}: PictureProps) {
  // Remember a failure by its source, because a recycled row hands the same view another picture.
  const attempt = `${uri} ${token}`;
  const [failedAttempt, setFailedAttempt] = useState<string>();
  const fail = () => {
    setFailedAttempt(attempt);
    onError?.();
  };
  const address = uri?.trim() ? pictureAddress(uri) : '';
  const hasFailed = failedAttempt === attempt;
  // A failed picture gets no token. So when the token is passed again, a guarded picture loads anew.
  const source = usePictureSource(address, address && !hasFailed ? token : undefined, fail);

  if (!address || hasFailed) {
    return (
      <View
        role={label ? 'img' : undefined}
        accessible={Boolean(label)}
        aria-label={label}
        style={[styles.box, fallback === undefined && styles.blank, style]}
      >
        {fallback === undefined ? <ImageIcon size={20} color={CommonCCCCCC} strokeWidth={1.5} /> : fallback}
        {hasFailed && (
          <Retry
            key={attempt}
            source={token ? null : { uri: address }}
            onReady={() => setFailedAttempt(undefined)}
          />
        )}
      </View>
    );
  }

  return <ImageView {...view} source={source} label={label} fit={fit} onError={fail} style={style} />;
}

/**
 * Loads a failed picture again, since only the network may have been missing. Tries on each return to the screen, and
 * ever more rarely by itself, since the picture may not exist. The fallback stays until then. Only failed pictures draw
 * this component, so no other picture listens for a return.
 */
function Retry({ source, onReady }: Pick<ImageViewProps, 'source'> & { onReady(): void }) {
  const [tries, setTries] = useState(0);
  useOnFront(onReady);
  useDelayedEffect(() => setTries(tries + 1), FIRST_PAUSE_MS * 2 ** tries, source !== null);
  return tries > 0 && <ImageView key={tries} source={source} onLoad={onReady} style={styles.unseen} />;
}

const FIRST_PAUSE_MS = 10_000;

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  // Hidden, since a browser marks a picture that it cannot load.
  unseen: { position: 'absolute', inset: 0, opacity: 0 },
  blank: { backgroundColor: CommonLineColor },
});
