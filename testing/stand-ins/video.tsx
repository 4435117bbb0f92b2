import { useState } from 'react';
import { View, type ViewProps } from 'react-native';

export const createVideoPlayer = () => ({
  play() {},
  pause() {},
  release() {},
  addListener: () => ({ remove() {} }),
});

export const useVideoPlayer = () => useState(createVideoPlayer)[0];

export const VideoView = (props: ViewProps) => <View testID="video" {...props} />;
