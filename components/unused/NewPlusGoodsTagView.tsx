/*
 * Draws a goods title that starts to the right of its tags and continues below them, in at most
 * two lines. The tags lie absolutely over the first line, which is indented by their width. Once
 * the container's layout has given the full width, `SplitTitle` has one `Probe` report where the
 * title breaks in the narrower first line, then another where the remainder breaks at full width.
 * The second pass needs the result of the first, so their order is fixed.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { titleStyle } from '#/components/goods/card/titleStyle';
import { TitleTag } from '#/components/goods/TitleTag';
import { TITLE_TAGS, type TitleTagKey, titleTagsOf } from '#/components/goods/titleTags';
import type { ListedGoods } from '#/core/goods/interworking';

/**
 * Used both for the row's `gap` and in `widthOf`, so that the computed indent matches the drawn
 * tags.
 */
const TAG_GAP = 2;
const TITLE_GAP = 4;

interface NewPlusGoodsTagViewProps {
  item: ListedGoods;
  showTitle?: boolean;
  childItem?: ReactNode;
}

/**
 * Counts a gap before each tag but the first: widths of 20 and 30 give 20 + (30 + 2) = 52, and no
 * tags give 0.
 */
const widthOf = (tags: TitleTagKey[]) =>
  tags.reduce((sum, name, index) => sum + TITLE_TAGS[name].width + (index > 0 ? TAG_GAP : 0), 0);

/** Like `NewGoodsTagView`, but it measures the title, so the first line starts exactly after the tags. */
export function NewPlusGoodsTagView({ item, showTitle = true, childItem }: NewPlusGoodsTagViewProps) {
  // Stays 0 until the first layout. `firstWidth` is then 0 too, so nothing is measured against a
  // wrong width.
  const [width, setWidth] = useState(0);
  const tags = titleTagsOf(item);
  const taken = widthOf(tags) + TITLE_GAP;
  const indent = tags.length > 0 ? taken : 0;

  return (
    <View
      testID="measured-title"
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      style={styles.view}
    >
      <View style={styles.tags}>
        {tags.map((name) => (
          <TitleTag key={name} name={name} />
        ))}
      </View>
      {!showTitle && <View style={[styles.row, { marginLeft: indent }]}>{childItem}</View>}
      {showTitle && item.Title ? (
        <SplitTitle
          key={`${width} ${indent} ${item.Title}`}
          title={item.Title}
          indent={indent}
          width={width}
          firstWidth={Math.max(width - taken, 0)}
        />
      ) : null}
    </View>
  );
}

interface SplitTitleProps {
  title: string;
  indent: number;
  width: number;
  /**
   * At 0, before the layout or when the tags leave no space, no probe is drawn.
   */
  firstWidth: number;
}

/** Until its lines are reported, which a browser never does, the whole title is indented. */
function SplitTitle({ title, indent, width, firstWidth }: SplitTitleProps) {
  // Belongs to one title at one width. The parent's `key` contains both, so a change remounts this
  // component and measuring starts again.
  const [firstLine, setFirstLine] = useState<string>();
  const [restLines, setRestLines] = useState<string[]>([]);

  if (firstLine === undefined) {
    return (
      <>
        {firstWidth > 0 && (
          <Probe text={title} width={firstWidth} onLines={([line]) => setFirstLine(line || title)} />
        )}
        <Text numberOfLines={2} style={[styles.title, { marginLeft: indent }]}>
          {title}
        </Text>
      </>
    );
  }

  // Cutting by length works because the reported line is the beginning of the title. An empty
  // report is replaced by the whole title, which leaves no rest.
  const rest = title.slice(firstLine.length);
  return (
    <>
      <Text numberOfLines={1} style={[styles.title, { marginLeft: indent }]}>
        {firstLine}
      </Text>
      {rest ? (
        <>
          <Probe text={rest} width={width} onLines={setRestLines} />
          <Text numberOfLines={1} style={styles.title}>
            {restLines.length > 1 ? `${restLines[0]?.trimEnd()}...` : rest}
          </Text>
        </>
      ) : null}
    </>
  );
}

/** Lays a text out unseen and reports its lines. */
function Probe({
  text,
  width,
  onLines,
}: {
  text: string;
  width: number;
  onLines: (lines: string[]) => void;
}) {
  // Shares `styles.title` with the visible text, since another font or size would break the lines
  // elsewhere. Being absolute, it takes no space in the layout.
  return (
    <Text
      aria-hidden
      testID="title-probe"
      onTextLayout={({ nativeEvent }) => onLines(nativeEvent.lines.map((line) => line.text))}
      style={[styles.title, styles.probe, { width }]}
    >
      {text}
    </Text>
  );
}

const styles = StyleSheet.create({
  view: { alignSelf: 'stretch' },
  tags: {
    position: 'absolute',
    top: 2,
    left: 0,
    zIndex: 1,
    flexDirection: 'row',
    gap: TAG_GAP,
    pointerEvents: 'none',
  },
  row: { flexDirection: 'row', alignItems: 'center' },
  title: { ...titleStyle, includeFontPadding: false, textAlignVertical: 'top' },
  probe: { position: 'absolute', opacity: 0, pointerEvents: 'none' },
});
