import { createVideoPlayer } from 'expo-video';

/** Loads a video, unseen and silent, to learn its length in seconds. Returns a cancel function. */
export function readVideoDuration(address: string, onRead: (seconds: number) => void): () => void {
  const player = createVideoPlayer(address);
  player.muted = true;
  let isReleased = false;

  const loaded = player.addListener('sourceLoad', ({ duration }) => {
    release();
    onRead(duration);
  });
  function release() {
    if (isReleased) return;
    isReleased = true;
    loaded.remove();
    player.release();
  }
  return release;
}
