/** Loads a video, unseen and silent, to learn its length in seconds. Returns a cancel function. */
export function readVideoDuration(address: string, onRead: (seconds: number) => void): () => void {
  const video = document.createElement('video');

  function release() {
    video.onloadedmetadata = null;
    video.removeAttribute('src');
    video.load();
  }

  video.muted = true;
  video.preload = 'metadata';
  video.onloadedmetadata = () => {
    onRead(video.duration);
    release();
  };
  video.src = address;
  return release;
}
