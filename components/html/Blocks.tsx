import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, type TextStyle, View } from 'react-native';
import { InlineLink } from '#/components/controls/InlineLink';
import { Common333333, CommonBlueColor, CommonPlateGrayColor } from '#/core/constants/colors';
import { fontSize, space } from '#/core/constants/theme';
import { HtmlImage } from './HtmlImage';
import { InlinePicture } from './InlinePicture';
import type { Block, Content, ImageBlock } from './model';

const INDENT = 20;
const LEADING = 1.55;
const EMOJI_SIZE = 20;

interface Look {
  /** The text's style where the HTML sets none. */
  textStyle?: StyleProp<TextStyle>;
  /**
   * Limits each paragraph to this many lines, and removes the gaps between paragraphs. So a box cuts off only whole
   * lines.
   */
  numberOfLines?: number;
  linkStyle?: StyleProp<TextStyle>;
  selectable?: boolean;
  maxImageWidth?: number;
  onTapLink?: (address: string) => void;
  /** Called for links in place of `onTapLink`, with the anchor's class as well. */
  onTapAnchor?: (address: string, anchorClass: string | undefined) => void;
  /** Draws the pictures that stand on a line of their own, in place of `HtmlImage`. */
  renderImage?: (image: ImageBlock) => ReactNode;
}

export interface BlocksProps extends Look {
  blocks: Block[];
}

export function Blocks({ blocks, ...look }: BlocksProps) {
  return blocks.map((block, index) => (
    <View key={index} style={{ marginTop: look.numberOfLines ? 0 : block.gap }}>
      {block.kind === 'text' && <Paragraph {...block} {...look} />}
      {block.kind === 'image' &&
        (look.renderImage?.(block) ?? <HtmlImage key={block.src} {...block} {...look} />)}
      {block.kind === 'table' && <Table rows={block.rows} {...look} />}
      {block.kind === 'rule' && <View style={styles.rule} />}
    </View>
  ));
}

function Paragraph({
  runs,
  align,
  indent,
  marker,
  textStyle,
  numberOfLines,
  linkStyle,
  selectable,
  onTapLink,
  onTapAnchor,
}: Extract<Content, { kind: 'text' }> & Look) {
  const base = StyleSheet.flatten([styles.text, textStyle]);
  const largest = Math.max(...runs.map(({ style }) => style.fontSize ?? base.fontSize ?? 0));
  const line = [{ lineHeight: Math.round(largest * LEADING) }, base];
  const follow = onTapAnchor ?? ((address: string) => onTapLink?.(address));

  return (
    <View style={{ paddingLeft: indent * INDENT }}>
      {marker && <Text style={[line, styles.marker, { left: (indent - 1) * INDENT }]}>{marker}</Text>}
      <Text
        numberOfLines={numberOfLines}
        selectable={selectable}
        style={[line, align && { textAlign: align }]}
      >
        {runs.map(({ text, style, href, anchorClass, picture }, index) => {
          if (picture) return <InlinePicture key={index} uri={picture} label={text} size={EMOJI_SIZE} />;
          if (!href) {
            return (
              <Text key={index} style={style}>
                {text}
              </Text>
            );
          }
          return (
            <InlineLink
              key={index}
              onPress={() => follow(href, anchorClass)}
              style={[styles.link, linkStyle, style]}
            >
              {text}
            </InlineLink>
          );
        })}
      </Text>
    </View>
  );
}

function Table({ rows, ...look }: { rows: Block[][][] } & Look) {
  return (
    <View style={styles.table}>
      {rows.map((cells, row) => (
        <View key={row} style={styles.row}>
          {cells.map((blocks, column) => (
            <View key={column} style={styles.cell}>
              <Blocks blocks={blocks} {...look} />
            </View>
          ))}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  text: { fontSize: fontSize.body, color: Common333333 },
  link: { color: CommonBlueColor },
  marker: { position: 'absolute' },
  rule: { height: StyleSheet.hairlineWidth, backgroundColor: CommonPlateGrayColor },
  table: { borderTopWidth: 1, borderLeftWidth: 1, borderColor: CommonPlateGrayColor },
  row: { flexDirection: 'row' },
  cell: {
    flex: 1,
    padding: space.sm,
    borderRightWidth: 1,
    borderBottomWidth: 1,
    borderColor: CommonPlateGrayColor,
  },
});
