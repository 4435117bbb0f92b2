import { StyleSheet, Text } from 'react-native';
import { RULE_PAGES, type RulePage } from '#/core/agreements/goToRuleDetail';
import { ThemeColor } from '#/core/constants/colors';

/** A document's title as a link inside a text. */
export function RuleLink({ page, onOpen }: { page: RulePage; onOpen: (page: RulePage) => void }) {
  return (
    <Text role="link" onPress={() => onOpen(page)} style={styles.link}>
      《{RULE_PAGES[page].title}》
    </Text>
  );
}

const styles = StyleSheet.create({
  link: { color: ThemeColor },
});
