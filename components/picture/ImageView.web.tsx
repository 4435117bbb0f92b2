import type { CSSProperties } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ImageViewProps } from './ImageView';

/** A plain `img`. The library's web view renders three times for each picture, which a fast scroll cannot afford. */
export function ImageView({ source, label, fit, position, eager, onLoad, onError, style }: ImageViewProps) {
  return (
    <View style={[styles.frame, style]}>
      {source && (
        <img
          // A recycled row must not show its last picture while the next one loads.
          key={source.uri}
          loading={eager ? 'eager' : 'lazy'}
          src={source.uri}
          alt={label ?? ''}
          draggable={false}
          onLoad={({ currentTarget: { naturalWidth, naturalHeight } }) =>
            onLoad?.({ width: naturalWidth, height: naturalHeight })
          }
          onError={() => onError?.()}
          style={{ ...FILLING, objectFit: fit, objectPosition: position }}
        />
      )}
    </View>
  );
}

const FILLING: CSSProperties = { position: 'absolute', top: 0, left: 0, width: '100%', height: '100%' };

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
});
