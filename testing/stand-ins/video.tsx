import { useState } from 'react';
import { View, type ViewProps } from 'react-native';

const createPlayer = () => ({ play() {}, pause() {}, addListener: () => ({ remove() {} }) });

export const useVideoPlayer = () => useState(createPlayer)[0];

export const VideoView = (props: ViewProps) => <View testID="video" {...props} />;
