/*
 * Turns the goods' fields into tags through `tagsOf` and sets them in a wrapping row, each in a
 * `TagBox` of the row size.
 */
import { StyleSheet, View } from 'react-native';
import { type GoodsTagInputs, tagsOf } from './goodsTags';
import { TagBox } from './TagBox';

/** The tags of a goods item without its title. */
export function GoodsTag(goods: GoodsTagInputs) {
  return (
    <View style={styles.row}>
      {tagsOf(goods).map((tag, index) => (
        <View key={index} style={styles.tag}>
          <TagBox tag={tag} size="row" />
        </View>
      ))}
    </View>
  );
}

/**
 * The margin precedes each tag, so every line starts 5 points in.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', rowGap: 4 },
  tag: { marginLeft: 5 },
});
