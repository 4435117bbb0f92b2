import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { CommonTitleGrayColor } from '#/core/constants/colors';
import { fontSize, space } from '#/core/constants/theme';

interface MessageFrameProps {
  /** The message is the viewer's own. */
  isOwn: boolean;
  name: string;
  nameColor?: string;
  time: string;
  children?: ReactNode;
}

/** A message, left or right by its sender, below the sender's name and the time. */
export function MessageFrame({
  isOwn,
  name,
  nameColor = CommonTitleGrayColor,
  time,
  children,
}: MessageFrameProps) {
  return (
    <View style={[styles.row, isOwn && styles.ownRow]}>
      <View style={[styles.head, isOwn && styles.ownHead]}>
        <Text numberOfLines={1} style={[styles.name, { color: nameColor }]}>
          {name}
        </Text>
        <Text style={styles.time}>{time}</Text>
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { alignItems: 'flex-start', gap: space.xs, paddingHorizontal: space.md, paddingBottom: 14 },
  ownRow: { alignItems: 'flex-end' },
  head: { flexDirection: 'row', alignItems: 'baseline', gap: 6, maxWidth: '100%' },
  ownHead: { flexDirection: 'row-reverse' },
  name: { flexShrink: 1, fontSize: fontSize.body },
  time: { fontSize: fontSize.caption, color: '#888' },
});
