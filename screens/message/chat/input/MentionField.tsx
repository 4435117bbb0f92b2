import { Fragment, useRef } from 'react';
import { Platform, ScrollView, StyleSheet, Text, View } from 'react-native';
import { TextField, type TextFieldProps } from '#/components/inputs/TextField';
import { Common333333, CommonBackGroundColor, ThemeColor } from '#/core/constants/colors';
import { fontSize, radius, space } from '#/core/constants/theme';
import { SERVICE_MENTION } from '#/screens/message/chat/content';
import { MARKER, splitAtMentions } from './mentions';

const HEIGHT = 36;

/**
 * A one-line field that shows mentions in colour. Its own text turns transparent, and a layer on top draws the colours.
 */
export function MentionField(field: TextFieldProps) {
  const layer = useRef<ScrollView>(null);
  const pieces = splitAtMentions(field.value);
  const hasMention = pieces.length > 1;

  return (
    <View style={styles.box}>
      <TextField {...field} style={[styles.field, hasMention && styles.unseen]} />
      {hasMention && (
        <ScrollView
          ref={layer}
          aria-hidden
          horizontal
          showsHorizontalScrollIndicator={false}
          // Keeps the end in view, as the field does.
          onContentSizeChange={() => layer.current?.scrollToEnd({ animated: false })}
          style={styles.layer}
        >
          <Text style={styles.text}>
            {pieces.map((piece, index) => (
              <Fragment key={index}>{index % 2 ? <Mention name={piece} /> : piece}</Fragment>
            ))}
          </Text>
        </ScrollView>
      )}
    </View>
  );
}

/** Draws the marker unseen. Without its width, the caret would stand beside the wrong letter. */
function Mention({ name }: { name: string }) {
  return (
    <>
      <Text style={styles.mention}>@{name}</Text>
      <Text style={styles.unseen}>{MARKER}</Text>
    </>
  );
}

const styles = StyleSheet.create({
  box: {
    flex: 1,
    paddingHorizontal: space.md,
    borderRadius: radius.pill,
    backgroundColor: CommonBackGroundColor,
  },
  field: { height: HEIGHT, color: Common333333, ...Platform.select({ web: { caretColor: ThemeColor } }) },
  unseen: { color: 'transparent' },
  layer: { position: 'absolute', top: 0, left: space.md, right: space.md, pointerEvents: 'none' },
  text: { fontSize: fontSize.body, lineHeight: HEIGHT, color: Common333333 },
  mention: { color: SERVICE_MENTION.color },
});
