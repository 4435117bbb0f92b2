import type { ComponentProps, ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { PlatformImage } from '#/components/unused/PlatformImage';

interface PlatformBackgroundImageProps extends Omit<ComponentProps<typeof PlatformImage>, 'style'> {
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A picture behind its children, cached on Android. */
export function PlatformBackgroundImage({ style, children, ...picture }: PlatformBackgroundImageProps) {
  return (
    <View style={style}>
      <PlatformImage {...picture} style={styles.picture} />
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  picture: { position: 'absolute', top: 0, left: 0, width: '100%', height: '100%' },
});
