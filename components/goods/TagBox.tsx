/*
 * Draws one tag in one of two sizes, either as the `LabelBP` art or as a bordered box whose text
 * and colours come from the tag.
 */
import { StyleSheet, Text, View } from 'react-native';
import { LabelBP } from '#/components/art/LabelBP';
import type { Tag } from './goodsTags';

const SIZES = {
  /** Within a title's line. */
  title: { radius: 3, lineHeight: 14, label: { width: 60, height: 14 } },
  row: { radius: 5, lineHeight: 16, label: { width: 72, height: 16 } },
};

export function TagBox({ tag, size }: { tag: Tag; size: keyof typeof SIZES }) {
  const { radius, lineHeight, label } = SIZES[size];
  // This tag is a plain string and must leave here, since the next step takes fields off an
  // object.
  if (tag === 'compensation') return <LabelBP {...label} />;

  // Without its own colour the border takes the fill's, so it keeps its width but doesn't show.
  const { text, lead, fontSize, color, bold, fill, border = fill } = tag;
  const type = { fontSize, lineHeight, color };
  return (
    <View style={[styles.box, { borderRadius: radius, borderColor: border, backgroundColor: fill }]}>
      {lead && <Text style={[type, styles.lead]}>{lead}</Text>}
      <Text style={[type, { fontWeight: bold ? 'bold' : 'normal' }]}>{text}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { flexDirection: 'row', alignItems: 'center', gap: 2, paddingHorizontal: 3, borderWidth: 1 },
  lead: { fontWeight: '800' },
});
