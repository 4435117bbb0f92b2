import { ScrollView, StyleSheet } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { HtmlView } from '#/components/html/HtmlView';
import { CommonPlateGrayColor, CommonTitleGrayColor, CommonWhite } from '#/core/constants/colors';
import { fontSize, space } from '#/core/constants/theme';
import { stripHtml } from '#/core/text/html';

interface SmartTipsProps {
  /** HTML snippets. */
  tips: readonly string[];
  choose: (tip: string) => void;
}

/** Questions that the robot could answer, offered while the user types one. */
export function SmartTips({ tips, choose }: SmartTipsProps) {
  if (tips.length === 0) return null;
  return (
    <ScrollView keyboardShouldPersistTaps="handled" style={styles.list}>
      {tips.map((tip, index) => (
        <Touchable
          key={index}
          label={stripHtml(tip)}
          feedback="highlight"
          onPress={() => choose(tip)}
          style={styles.row}
        >
          <HtmlView html={tip} numberOfLines={1} textStyle={styles.text} />
        </Touchable>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  list: {
    flexGrow: 0,
    maxHeight: 144,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: CommonPlateGrayColor,
    backgroundColor: CommonWhite,
  },
  row: { justifyContent: 'center', height: 36, paddingHorizontal: space.lg, overflow: 'hidden' },
  text: { fontSize: fontSize.body, lineHeight: 20, color: CommonTitleGrayColor },
});
