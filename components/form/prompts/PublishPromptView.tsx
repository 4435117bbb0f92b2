import { useState } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { HtmlView } from '#/components/html/HtmlView';
import { CommonSubTitleGrayColor, ThemeColor } from '#/core/constants/colors';
import { fontSize, radius, space, themeTint } from '#/core/constants/theme';
import { getHtmlData } from '#/core/text/html';
import { isFilled } from '#/core/validation/emptiness';
import { promptLineHeight } from './promptHtml';

interface PublishPromptViewProps {
  /** HTML. */
  prompt: string | null | undefined;
  foldedLines?: number;
  onTapLink?: (url: string) => void;
  style?: StyleProp<ViewStyle>;
}

/** A trade prompt folded to its first lines, which unfolds in place. */
export function PublishPromptView({ prompt, foldedLines = 3, onTapLink, style }: PublishPromptViewProps) {
  const [isFolded, setFolded] = useState(true);
  if (!isFilled(prompt)) return null;
  const lineHeight = promptLineHeight();
  const toggle = isFolded ? '展开' : '收起';

  return (
    <View style={[styles.block, style]}>
      <View style={[styles.prompt, isFolded && { maxHeight: foldedLines * lineHeight }]}>
        <HtmlView
          html={getHtmlData(prompt)}
          numberOfLines={isFolded ? foldedLines : undefined}
          textStyle={[styles.text, { lineHeight }]}
          onTapLink={onTapLink}
        />
      </View>
      <Touchable label={toggle} aria-expanded={!isFolded} hitSlop={12} onPress={() => setFolded(!isFolded)}>
        <Text style={[styles.toggle, { lineHeight }]}>{toggle}</Text>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  block: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    gap: space.sm,
    padding: space.md,
    borderRadius: radius.lg,
    backgroundColor: themeTint,
  },
  prompt: { flex: 1, overflow: 'hidden' },
  text: { fontSize: fontSize.note, color: CommonSubTitleGrayColor },
  toggle: { fontSize: fontSize.caption, fontWeight: 'bold', color: ThemeColor },
});
