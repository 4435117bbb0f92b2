/*
 * Looks up a page's title in `RULE_PAGES`, shows it between 《》 in the theme colour, and hands the
 * same page key back through `onOpen`, so the parent decides how the document opens.
 */
import { StyleSheet } from 'react-native';
import { InlineLink } from '#/components/controls/InlineLink';
import { RULE_PAGES, type RulePage } from '#/core/agreements/goToRuleDetail';
import { ThemeColor } from '#/core/constants/colors';

/** A document's title as a link inside a text. */
export function RuleLink({ page, onOpen }: { page: RulePage; onOpen: (page: RulePage) => void }) {
  return (
    <InlineLink onPress={() => onOpen(page)} style={styles.link}>
      《{RULE_PAGES[page].title}》
    </InlineLink>
  );
}

const styles = StyleSheet.create({
  link: { color: ThemeColor },
});
