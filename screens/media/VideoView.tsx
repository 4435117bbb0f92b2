import ChevronLeft from 'lucide-react-native/icons/chevron-left';
import { useLayoutEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { IconButton } from '#/components/controls/IconButton';
import { CommonBlack, CommonTransparentBlack_40, CommonWhite } from '#/core/constants/colors';
import { closeScreen } from '#/core/navigation/navigate';
import type { ScreenProps } from '#/core/navigation/routes';
import { reachable } from '#/core/platform/hosts';
import { VideoPlayer } from '#/core/platform/media/VideoPlayer';
import { handleImageUrlNew } from '#/core/text/addresses';

export function VideoView({ navigation, route }: ScreenProps<'VideoView'>) {
  const { imageDatas = [], index = 0 } = route.params ?? {};
  // Keeps the player's controls, which are at its bottom, above the system's bar.
  const paddingBottom = useSafeAreaInsets().bottom;
  const address = handleImageUrlNew(imageDatas[index]?.url);

  useLayoutEffect(() => {
    navigation.setOptions({
      headerLeft: () => (
        <IconButton
          label="返回"
          icon={ChevronLeft}
          box={32}
          color={CommonWhite}
          onPress={() => closeScreen(route.key)}
          style={styles.back}
        />
      ),
    });
  }, [navigation, route.key]);

  return (
    <View style={[styles.screen, { paddingBottom }]}>
      {address ? <VideoPlayer address={reachable(address)} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'center', backgroundColor: CommonBlack },
  back: { marginLeft: 10, borderRadius: 4, backgroundColor: CommonTransparentBlack_40 },
});
