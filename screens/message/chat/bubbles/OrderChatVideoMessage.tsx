import Play from 'lucide-react-native/icons/play';
import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { ChatPicture } from '#/components/chat/ChatPicture';
import { Touchable } from '#/components/controls/Touchable';
import { posterOf } from '#/components/picture/address';
import { CommonTransparentBlack_40, CommonWhite } from '#/core/constants/colors';
import { fontSize, radius, space } from '#/core/constants/theme';
import { ImageBrowserTool } from '#/core/media/ImageBrowserTool';
import { reachable } from '#/core/platform/hosts';
import { readVideoDuration } from '#/core/platform/media/videoDuration';
import { handleImageUrl } from '#/core/text/addresses';
import { BubbleFrame, type BubbleProps } from './BubbleFrame';

const durationText = (seconds: number) =>
  [seconds / 60, seconds % 60].map((part) => String(Math.floor(part)).padStart(2, '0')).join(':');

/**
 * Durations by the video's URL, since reading one loads a whole player. Rows lose their state when they scroll out of
 * view.
 */
const durations = new Map<string, number>();

function useDuration(url: string) {
  const [seconds, setSeconds] = useState(() => durations.get(url));

  useEffect(() => {
    if (durations.has(url)) return;
    return readVideoDuration(reachable(url), (read) => {
      durations.set(url, read);
      setSeconds(read);
    });
  }, [url]);

  return seconds ?? 0;
}

export function OrderChatVideoMessage({ row, isSender }: BubbleProps) {
  const url = handleImageUrl(row.content.MsgContent) ?? '';
  const seconds = useDuration(url);

  return (
    <BubbleFrame row={row} isSender={isSender}>
      <Touchable
        label="播放视频"
        onPress={() => ImageBrowserTool.showVideo([{ type: 'video', url }], 0)}
        style={styles.poster}
      >
        <ChatPicture address={posterOf(url)} />
        <View style={styles.play}>
          <Play size={20} color={CommonWhite} fill={CommonWhite} />
        </View>
        {seconds > 0 && Number.isFinite(seconds) && (
          <Text style={styles.duration}>{durationText(seconds)}</Text>
        )}
      </Touchable>
    </BubbleFrame>
  );
}

const styles = StyleSheet.create({
  poster: { alignItems: 'center', justifyContent: 'center' },
  play: {
    position: 'absolute',
    padding: space.md,
    borderRadius: radius.pill,
    backgroundColor: CommonTransparentBlack_40,
  },
  duration: {
    position: 'absolute',
    right: 6,
    bottom: 6,
    paddingHorizontal: space.xs,
    borderRadius: radius.xs,
    fontSize: fontSize.tiny,
    color: CommonWhite,
    backgroundColor: CommonTransparentBlack_40,
  },
});
