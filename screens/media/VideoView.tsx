import { VideoView as Player, useVideoPlayer } from 'expo-video';
import ChevronLeft from 'lucide-react-native/icons/chevron-left';
import { useEffect, useLayoutEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { IconButton } from '#/components/controls/IconButton';
import { CommonBlack, CommonTransparentBlack_40, CommonWhite } from '#/core/constants/colors';
import { closeScreen } from '#/core/navigation/navigate';
import type { ScreenProps } from '#/core/navigation/routes';
import { reachable } from '#/core/platform/hosts';
import { handleImageUrlNew } from '#/core/text/addresses';

export function VideoView({ navigation, route }: ScreenProps<'VideoView'>) {
  const { imageDatas = [], index = 0 } = route.params ?? {};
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

  return <View style={styles.screen}>{address ? <Video address={reachable(address)} /> : null}</View>;
}

function Video({ address }: { address: string }) {
  const player = useVideoPlayer(address);
  // Not in the player's set-up: in a browser there is no video element to start until it has mounted.
  useEffect(() => player.play(), [player]);
  return <Player player={player} nativeControls contentFit="contain" style={styles.player} />;
}

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'center', backgroundColor: CommonBlack },
  player: { width: '100%', height: '100%' },
  back: { marginLeft: 10, borderRadius: 4, backgroundColor: CommonTransparentBlack_40 },
});
