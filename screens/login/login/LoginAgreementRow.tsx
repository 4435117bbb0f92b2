/*
 * Shows the agreement checkbox with links to the two rule pages. It keeps no state: ticks and
 * opened pages go to the agreement object that the caller also hands to the dialog, so the two
 * agree.
 */
import { StyleSheet, Text, View } from 'react-native';
import { RuleLink } from '#/components/agreements/RuleLink';
import { Checkbox } from '#/components/controls/Checkbox';
import { RulePage } from '#/core/agreements/goToRuleDetail';
import { CommonLightGrayColor } from '#/core/constants/colors';
import { fontSize, space } from '#/core/constants/theme';
import type { Agreement } from './useAgreement';

export function LoginAgreementRow({ agreement }: { agreement: Agreement }) {
  const { isTicked, tick, openRule } = agreement;

  // The links are siblings of the checkbox, not children, so pressing one opens its page without
  // going through the checkbox's onChange.
  return (
    <View style={styles.row}>
      <Checkbox label="我已阅读并同意" size={16} checked={isTicked} onChange={tick}>
        <Text style={styles.text}>我已阅读并同意</Text>
      </Checkbox>
      <Text style={styles.text}>
        <RuleLink page={RulePage.UserAgreement} onOpen={openRule} />、
        <RuleLink page={RulePage.PrivacyPolicy} onOpen={openRule} />
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  // Wraps on a narrow phone.
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', marginTop: space.lg },
  text: { fontSize: fontSize.caption, lineHeight: 18, color: CommonLightGrayColor },
});
