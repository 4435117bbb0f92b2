import { type StyleProp, StyleSheet, Text, type TextStyle } from 'react-native';
import { InlinePicture } from '#/components/html/InlinePicture';
import { emojiAddress, type Token, tokenize } from '#/core/chat/tokenize';
import { SERVICE_MENTION } from '#/screens/message/chat/content';
import { handleMessageContentType } from '#/screens/message/chat/preview';

interface MessagePreviewProps {
  /** The `Content` of the last message. */
  content: string | null | undefined;
  style?: StyleProp<TextStyle>;
}

/** A conversation's last message, on one line. */
export function MessagePreview({ content, style }: MessagePreviewProps) {
  const tokens = tokenize(handleMessageContentType(content), ['emoji', 'mention']);
  return (
    <Text numberOfLines={1} style={style}>
      {tokens.map((token, index) => (
        <Piece key={index} {...token} />
      ))}
      {/* A space: Android cuts off a picture at the line's end, and an empty preview must keep its height. */}{' '}
    </Text>
  );
}

function Piece({ kind, text }: Token) {
  if (text === SERVICE_MENTION.placeholder) return <Text style={styles.mention}>{SERVICE_MENTION.text}</Text>;
  if (kind !== 'emoji') return text;
  const address = emojiAddress(text);
  return address ? <InlinePicture uri={address} label={text} size={14} /> : null;
}

const styles = StyleSheet.create({
  mention: { color: SERVICE_MENTION.color },
});
