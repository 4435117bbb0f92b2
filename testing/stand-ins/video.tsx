import { useState } from 'react';
import { View, type ViewProps } from 'react-native';
import { testSpy } from './state';

/** Every video is 75 seconds long. */
export const createVideoPlayer = testSpy((_address?: string) => ({
  play() {},
  pause() {},
  release() {},
  addListener(_event: 'sourceLoad', listener: (source: { duration: number }) => void) {
    queueMicrotask(() => listener({ duration: 75 }));
    return { remove() {} };
  },
}));

export const useVideoPlayer = () => useState(() => createVideoPlayer())[0];

export const VideoView = (props: ViewProps) => <View testID="video" {...props} />;
