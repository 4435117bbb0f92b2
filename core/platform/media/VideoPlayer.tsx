import { useVideoPlayer, VideoView } from 'expo-video';
import { StyleSheet } from 'react-native';

/** Fills its parent and plays once, from the start, under the system's own controls. */
export function VideoPlayer({ address }: { address: string }) {
  const player = useVideoPlayer(address, (created) => created.play());
  return <VideoView player={player} nativeControls contentFit="contain" style={styles.player} />;
}

const styles = StyleSheet.create({
  player: { width: '100%', height: '100%' },
});
