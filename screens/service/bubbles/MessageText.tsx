/*
 * Turns a message's raw content into pieces and draws each by its kind, nested in one text element
 * so that words, emoji and links flow together. The sender's side decides the colours of words and
 * links.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { InlinePicture } from '#/components/html/InlinePicture';
import { CommonTitleGrayColor, CommonWhite } from '#/core/constants/colors';
import { fontSize, radius } from '#/core/constants/theme';
import { Link } from './Link';
import { type Piece, piecesOf } from './pieces';
import { Thumbnail } from './Thumbnail';

/** The words, emoji, links and pictures of a plain message. */
export function MessageText({ content, isSender }: { content: string; isSender: boolean }) {
  // On Android, text in a list becomes selectable only if that is switched on after its layout.
  const [isSelectable, setSelectable] = useState(false);
  // Runs once after the first render, which is therefore not selectable; the state change then
  // renders the text again as selectable.
  useEffect(() => setSelectable(true), []);

  return (
    <Text selectable={isSelectable} style={[styles.text, isSender && styles.ownText]}>
      {piecesOf(content).map((piece, index) => (
        <PieceView key={index} piece={piece} isSender={isSender} />
      ))}{' '}
    </Text>
  );
}

function PieceView({ piece, isSender }: { piece: Piece; isSender: boolean }) {
  switch (piece.kind) {
    case 'text':
      return piece.text;
    case 'emoji':
      return <InlinePicture uri={piece.address} label={piece.text} size={piece.size} />;
    case 'link':
      return <Link address={piece.text} isOnOrange={isSender} />;
    // Each thumbnail gets the whole list and its own index, so the viewer opens at the pressed
    // picture with its neighbours at hand.
    case 'pictures':
      return (
        <View style={styles.pictures}>
          {piece.addresses.map((_address, index) => (
            <Thumbnail key={index} addresses={piece.addresses} index={index} radius={radius.md} />
          ))}
        </View>
      );
  }
}

const styles = StyleSheet.create({
  text: { fontSize: fontSize.caption, color: CommonTitleGrayColor },
  ownText: { color: CommonWhite },
  pictures: { gap: 6 },
});
