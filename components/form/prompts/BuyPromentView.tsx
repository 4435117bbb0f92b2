import Volume2 from 'lucide-react-native/icons/volume-2';
import { useState } from 'react';
import { ScrollView, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { Arrow } from '#/components/form/rows/rowParts';
import { FormSheet, SheetHeader } from '#/components/form/sheets/FormSheet';
import { HtmlView } from '#/components/html/HtmlView';
import { ThemeColor } from '#/core/constants/colors';
import { fontSize, radius, space, themeTint } from '#/core/constants/theme';
import { getHtmlData } from '#/core/text/html';
import { isFilled } from '#/core/validation/emptiness';
import { promptLineHeight, stripHtmlOf } from './promptHtml';

interface BuyPromentViewProps {
  /** HTML. */
  prompt: string | null | undefined;
  /** Called when a link in the sheet is tapped, after the sheet has closed. */
  onTapLink?: (url: string) => void;
  style?: StyleProp<ViewStyle>;
}

/** The first line of a trade prompt, and the sheet that holds all of it. */
export function BuyPromentView({ prompt, onTapLink, style }: BuyPromentViewProps) {
  const [isOpen, setOpen] = useState(false);
  if (!isFilled(prompt)) return null;
  const lineHeight = promptLineHeight();

  return (
    <View style={[styles.strip, style]}>
      <Volume2 size={16} color={ThemeColor} />
      <View style={[styles.firstLine, { height: lineHeight }]}>
        <HtmlView html={stripHtmlOf(prompt)} textStyle={[styles.stripText, { lineHeight }]} />
      </View>
      <Touchable label="查看重要提醒" hitSlop={10} onPress={() => setOpen(true)} style={styles.more}>
        <Text style={styles.stripText}>...</Text>
        <Arrow to="down" size={14} color={ThemeColor} />
      </Touchable>

      <FormSheet visible={isOpen} label="重要提醒">
        <SheetHeader title="重要提醒" onClose={() => setOpen(false)} />
        <ScrollView contentContainerStyle={styles.whole}>
          <HtmlView
            html={getHtmlData(prompt)}
            textStyle={{ lineHeight }}
            onTapLink={(url) => {
              setOpen(false);
              onTapLink?.(url);
            }}
          />
        </ScrollView>
      </FormSheet>
    </View>
  );
}

const styles = StyleSheet.create({
  strip: {
    height: 36,
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: space.md,
    borderRadius: radius.md,
    backgroundColor: themeTint,
  },
  firstLine: { flex: 1, marginLeft: 6, overflow: 'hidden', pointerEvents: 'none' },
  stripText: { fontSize: fontSize.caption, color: ThemeColor },
  more: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    paddingRight: space.md,
  },
  whole: { paddingHorizontal: 20, paddingBottom: space.lg },
});
