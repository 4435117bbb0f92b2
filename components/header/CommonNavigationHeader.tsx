import type { ReactNode } from 'react';
import { StyleSheet, Text, type TextStyle, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { topBarHeight } from '#/core/constants/metrics';
import { HeaderBackButton } from './HeaderBackButton';

interface CommonNavigationHeaderProps {
  title?: string;
  backgroundColor?: string;
  /** The back arrow's colour. */
  tintColor?: string;
  titleColor?: string;
  titleFontSize?: number;
  titleFontWeight?: TextStyle['fontWeight'];
  rightButton?: ReactNode;
  onGoBack?: () => void;
}

/** The bar of a screen that hides the navigator's own. It reaches up under the status bar. */
export function CommonNavigationHeader({
  title,
  backgroundColor,
  tintColor,
  titleColor = '#fff',
  titleFontSize = 17,
  titleFontWeight = '500',
  rightButton,
  onGoBack,
}: CommonNavigationHeaderProps) {
  const paddingTop = useSafeAreaInsets().top;
  const titleStyle = { color: titleColor, fontSize: titleFontSize, fontWeight: titleFontWeight };
  return (
    <View style={{ paddingTop, backgroundColor }}>
      <View style={styles.bar}>
        <View style={styles.side}>
          <HeaderBackButton color={tintColor} onPress={() => onGoBack?.()} />
        </View>
        <Text role="heading" numberOfLines={1} style={[styles.title, titleStyle]}>
          {title}
        </Text>
        <View style={[styles.side, styles.right]}>{rightButton}</View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { height: topBarHeight, flexDirection: 'row', alignItems: 'center' },
  side: { flex: 1, minWidth: 54, alignItems: 'flex-start' },
  right: { alignItems: 'flex-end' },
  title: { flex: 6, textAlign: 'center' },
});
