import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { TitleTag } from '#/components/goods/TitleTag';
import { blanksUnder, insertZwspBetweenLetters, titleTagsOf } from '#/components/goods/titleTags';
import type { ListedGoods } from '#/core/goods/interworking';
import { titleStyle } from './titleStyle';

interface NewGoodsTagViewProps {
  item: ListedGoods;
  showTitle?: boolean;
  /** Shown after the tags if there is no title. */
  childItem?: ReactNode;
  /** By default, all available width. */
  width?: number;
  containerStyle?: StyleProp<ViewStyle>;
}

/** A title after its tags. The tags lie over blanks at the title's start, so that nothing must be measured. */
export function NewGoodsTagView({
  item,
  showTitle = true,
  childItem,
  width,
  containerStyle,
}: NewGoodsTagViewProps) {
  const tags = titleTagsOf(item);
  const room = <Text style={styles.room}>{blanksUnder(tags)}</Text>;

  return (
    <View style={[styles.view, { width }, containerStyle]}>
      <View style={styles.tags}>
        {tags.map((name, place) => (
          <TitleTag key={place} name={name} />
        ))}
      </View>
      {showTitle ? (
        <Text numberOfLines={2} style={styles.title}>
          {room}
          {insertZwspBetweenLetters(item.Title)}
        </Text>
      ) : (
        <View style={styles.untitled}>
          <Text style={titleStyle}>{room}</Text>
          {childItem}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  view: { flexDirection: 'row', alignItems: 'flex-start', alignSelf: 'stretch' },
  // On a narrow screen, a tag that does not fit wraps out of sight. Otherwise it would be cut in half.
  tags: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: 22,
    paddingTop: 4,
    flexDirection: 'row',
    flexWrap: 'wrap',
    columnGap: 5,
    rowGap: 8,
    overflow: 'hidden',
  },
  // A blank is narrow in Chinese system fonts; without this the tags would touch the title.
  room: { letterSpacing: 0.4 },
  title: { ...titleStyle, flex: 1 },
  untitled: { flex: 1, flexDirection: 'row', alignItems: 'center', height: 22 },
});
