import { Platform, StyleSheet, Text } from 'react-native';
import { fontSize, radius } from '#/core/constants/theme';
import { TITLE_TAGS, type TitleTagKey } from './titleTags';

/** One text and no picture: a long list draws thousands of these. */
export function TitleTag({ name }: { name: TitleTagKey }) {
  const { text, width, color, fill } = TITLE_TAGS[name];
  return (
    <Text numberOfLines={1} style={[styles.tag, { width, color, backgroundColor: fill }]}>
      {text}
    </Text>
  );
}

const styles = StyleSheet.create({
  tag: {
    flexShrink: 0,
    height: 14,
    borderRadius: radius.xs,
    // iOS needs the clipping for the round corners. In a browser the text fits, and each clipped view slows down
    // scrolling.
    overflow: Platform.OS === 'web' ? 'visible' : 'hidden',
    fontSize: fontSize.tiny,
    lineHeight: 14,
    fontWeight: '600',
    textAlign: 'center',
    includeFontPadding: false,
  },
});
