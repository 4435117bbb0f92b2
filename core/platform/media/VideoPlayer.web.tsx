import { createElement } from 'react';

const FILL = { width: '100%', height: '100%', objectFit: 'contain' } as const;

/** `autoPlay` rather than `play()`, whose promise rejects when the user leaves before the first frame. */
export const VideoPlayer = ({ address }: { address: string }) =>
  createElement('video', { src: address, controls: true, autoPlay: true, playsInline: true, style: FILL });
