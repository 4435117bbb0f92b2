import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CommonNavigationHeader } from '#/components/header/CommonNavigationHeader';
import { FocusAwareStatusBar } from '#/components/layout/FocusAwareStatusBar';
import { CommonTitleGrayColor } from '#/core/constants/colors';
import { topBarHeight } from '#/core/constants/metrics';
import { goBack } from '#/core/navigation/navigate';

/** The height of the header, which lies over the page. */
export const useHeaderHeight = () => useSafeAreaInsets().top + topBarHeight;

/** Lies over the top of the form, and is transparent until the form has been scrolled. */
export function PublishHeader({ isOpaque }: { isOpaque: boolean }) {
  const backgroundColor = isOpaque ? 'rgba(255,255,255,1)' : 'rgba(255,255,255,0)';
  return (
    <View style={styles.header}>
      <FocusAwareStatusBar barStyle="dark-content" backgroundColor={backgroundColor} />
      <CommonNavigationHeader
        title="我要卖"
        titleColor={CommonTitleGrayColor}
        titleFontWeight="bold"
        backgroundColor={backgroundColor}
        onGoBack={goBack}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  header: { position: 'absolute', zIndex: 1, top: 0, left: 0, right: 0 },
});
