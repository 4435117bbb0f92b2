import { StyleSheet, View } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { Picture } from '#/components/picture/Picture';
import { ChatEmojiTables } from '#/core/chat/ChatEmojiTables';
import { CommonPlateGrayColor } from '#/core/constants/colors';

const USUAL_COLUMNS = 6;
const EMOJI = ChatEmojiTables.emojiList.flatMap((entry) => Object.entries(entry));

interface ChatEmojiPanelProps {
  showEmoji: boolean;
  /** The number of columns. */
  numberOfLine?: number;
  selectEmojiCallBack: (token: string) => void;
}

export function ChatEmojiPanel({
  showEmoji,
  numberOfLine = USUAL_COLUMNS,
  selectEmojiCallBack,
}: ChatEmojiPanelProps) {
  if (!showEmoji) return null;
  const isUsual = numberOfLine === USUAL_COLUMNS;
  // Slightly less than an equal share, or rounding would push a row's last cell into the next row.
  const cell = { width: `${99.9 / numberOfLine}%`, height: isUsual ? 48 : 40 } as const;

  return (
    <View style={[styles.grid, isUsual ? styles.usual : styles.compact]}>
      {EMOJI.map(([token, address]) => (
        <Touchable
          key={token}
          label={token}
          onPress={() => selectEmojiCallBack(token)}
          style={[styles.cell, cell]}
        >
          <Picture uri={address} style={styles.emoji} />
        </Touchable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  usual: { height: 200 },
  compact: { height: 130, marginHorizontal: 10, borderTopWidth: 0.5, borderTopColor: CommonPlateGrayColor },
  cell: { alignItems: 'center', paddingTop: 10 },
  emoji: { width: 30, height: 30 },
});
