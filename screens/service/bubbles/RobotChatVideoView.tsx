/*
 * Shows a video message as a dark square with its poster and a play button; a press opens the
 * video in the full viewer. The content is completed to a URL once, and both the poster's address
 * and the viewer's item come from it.
 */
import Play from 'lucide-react-native/icons/play';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { posterOf } from '#/components/picture/address';
import { Picture } from '#/components/picture/Picture';
import { Common333333, CommonWhite } from '#/core/constants/colors';
import { radius } from '#/core/constants/theme';
import { ImageBrowserTool } from '#/core/media/ImageBrowserTool';
import { handleImageUrl } from '#/core/text/addresses';
import { BubbleFrame, type BubbleProps } from './BubbleFrame';

export function RobotChatVideoView({ message, isSender }: BubbleProps) {
  const url = handleImageUrl(message.Content) ?? '';
  // Becomes true once the poster has loaded or failed. The play sign is grey until then and white
  // afterwards, so a video without a usable poster doesn't look as if it were loading for ever.
  const [isSettled, setSettled] = useState(false);
  const settle = () => setSettled(true);
  const color = isSettled ? CommonWhite : '#666';

  return (
    <BubbleFrame message={message} isSender={isSender}>
      <Touchable
        label="播放视频"
        onPress={() => ImageBrowserTool.showVideo([{ type: 'video', url }], 0)}
        style={styles.box}
      >
        <Picture
          uri={posterOf(url)}
          fallback={null}
          onLoad={settle}
          onError={settle}
          style={StyleSheet.absoluteFill}
        />
        <View style={styles.play}>
          <Play size={24} color={color} fill={color} />
        </View>
      </Touchable>
    </BubbleFrame>
  );
}

/**
 * The poster fills the box absolutely, so the box needs its fixed size, and the hidden overflow
 * cuts the poster to the rounded corners.
 */
const styles = StyleSheet.create({
  box: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 180,
    height: 180,
    marginTop: 1,
    borderRadius: radius.lg,
    backgroundColor: Common333333,
    overflow: 'hidden',
  },
  play: { padding: 14, borderRadius: radius.pill, backgroundColor: 'rgba(0,0,0,0.4)' },
});
