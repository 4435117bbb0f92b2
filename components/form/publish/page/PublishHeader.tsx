import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { HeaderBackButton } from '#/components/header/HeaderBackButton';
import { FocusAwareStatusBar } from '#/components/layout/FocusAwareStatusBar';
import { CommonTitleGrayColor } from '#/core/constants/colors';
import { topBarHeight } from '#/core/constants/metrics';
import { goBack } from '#/core/navigation/navigate';

/** How far the header reaches into the page that it lies over. */
export const useHeaderHeight = () => useSafeAreaInsets().top + topBarHeight;

/** Lies over the top of the form, and is clear until the form has been scrolled. */
export function PublishHeader({ isOpaque }: { isOpaque: boolean }) {
  const height = useHeaderHeight();
  const backgroundColor = isOpaque ? 'rgba(255,255,255,1)' : 'rgba(255,255,255,0)';
  return (
    <View style={[styles.header, { height, backgroundColor }]}>
      <FocusAwareStatusBar barStyle="dark-content" backgroundColor={backgroundColor} />
      <View style={styles.bar}>
        <HeaderBackButton onPress={goBack} />
        <Text role="heading" style={styles.title}>
          我要卖
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { position: 'absolute', zIndex: 1, top: 0, left: 0, right: 0, justifyContent: 'flex-end' },
  bar: { height: topBarHeight, flexDirection: 'row', alignItems: 'center' },
  title: {
    flex: 1,
    // As wide as the button on the other side.
    marginRight: 48,
    fontSize: 17,
    fontWeight: 'bold',
    color: CommonTitleGrayColor,
    textAlign: 'center',
  },
});
