import ImageIcon from 'lucide-react-native/icons/image';
import Smile from 'lucide-react-native/icons/smile';
import Star from 'lucide-react-native/icons/star';
import VideoIcon from 'lucide-react-native/icons/video';
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { MediaSheet, type MediaSource, PHOTO, VIDEO } from '#/components/chat/MediaSheet';
import { IconButton } from '#/components/controls/IconButton';
import { Touchable } from '#/components/controls/Touchable';
import { CommonSubTitleGrayColor, CommonTitleGrayColor } from '#/core/constants/colors';
import { fontSize, space } from '#/core/constants/theme';
import { useThrottledPress } from '#/core/hooks/useThrottledPress';
import { MediaPicker } from '#/core/media/MediaPicker';
import type { PickedMedia } from '#/core/media/pickedMedia';
import { dismissKeyboard } from '#/core/platform/keyboard';
import { SESSION_PRESS_GAP_MS } from './sessionPressGap';

const PICTURES: MediaSource[] = [
  { text: '相册', pick: () => MediaPicker.openImageLibrary({ maxCount: 9, mediaType: 'image' }) },
  PHOTO,
];
const VIDEOS: MediaSource[] = [
  { text: '相册', pick: () => MediaPicker.openImageLibrary({ maxCount: 1, mediaType: 'video' }) },
  VIDEO,
];

export interface ToolRowProps {
  /** A human agent answers. The user can then rate the service, and end the dialog. */
  isService: boolean;
  selectMedia: (picking: Promise<PickedMedia[]>) => void;
  evaluation: () => void;
  endSessionByUser: () => void;
  toggleEmoji: () => void;
}

export function ToolRow({ isService, selectMedia, evaluation, endSessionByUser, toggleEmoji }: ToolRowProps) {
  const [isSheetOpen, setSheetOpen] = useState(false);
  // Kept after closing, since the sheet still shows them while it slides out.
  const [sources, setSources] = useState(PICTURES);
  const end = useThrottledPress(endSessionByUser, SESSION_PRESS_GAP_MS);

  function offer(chosen: MediaSource[]) {
    dismissKeyboard();
    setSources(chosen);
    setSheetOpen(true);
  }

  const tools = [
    { label: '表情', icon: Smile, onPress: toggleEmoji },
    { label: '发送图片', icon: ImageIcon, onPress: () => offer(PICTURES) },
    { label: '发送视频', icon: VideoIcon, onPress: () => offer(VIDEOS) },
    ...(isService ? [{ label: '评价', icon: Star, onPress: evaluation }] : []),
  ];

  return (
    <View style={styles.row}>
      {tools.map((tool) => (
        <IconButton key={tool.label} {...tool} size={24} box={40} color={CommonSubTitleGrayColor} />
      ))}
      {isService && (
        <Touchable label="结束会话" onPress={end} style={styles.end}>
          <Text style={styles.endText}>结束会话</Text>
        </Touchable>
      )}
      <MediaSheet
        visible={isSheetOpen}
        label={sources === PICTURES ? '发送图片' : '发送视频'}
        sources={sources}
        noCameraMessage="您的设备没有相机应用，请使用相册选择"
        onClose={() => setSheetOpen(false)}
        selectMedia={selectMedia}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  // Each icon's box adds 8 on either side.
  row: { flexDirection: 'row', alignItems: 'center', height: 44, paddingHorizontal: space.sm },
  end: { justifyContent: 'center', height: '100%', marginLeft: 'auto', paddingHorizontal: 2 },
  endText: { fontSize: fontSize.caption, color: CommonTitleGrayColor },
});
