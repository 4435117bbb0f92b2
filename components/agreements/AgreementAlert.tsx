import { StyleSheet, Text } from 'react-native';
import { CommonAlert } from '#/components/dialogs/CommonAlert';
import { RulePage } from '#/core/agreements/goToRuleDetail';
import { CommonSubTitleGrayColor } from '#/core/constants/colors';
import { fontSize, space } from '#/core/constants/theme';
import { RuleLink } from './RuleLink';

const OPENING =
  '亲爱的用户，Velmora非常重视用户的隐私和个人信息保护， 在您正常使用Velmora产品服务时，您必要的个人信息需依法收集和使用。 请在使用前务必仔细阅读并充分了解';
const CLOSING =
  '（ 点击阅读详细内容）中的相关条款。 点击同意即表示您已阅读、充分了解并同意全部条款内容。 Velmora将严格按照上述条款保护您的合法权益并为您提供更优质的产品和服务。';

interface Props {
  visible: boolean;
  onAgree: () => void;
  onDecline: () => void;
  /** Called when a link is pressed; open the page with `goToRuleDetail`. */
  onOpenRule: (page: RulePage) => void;
  /** What the back key does. Without this, the key does nothing. */
  onBack?: () => void;
}

/** Asks for consent to the user agreement and the privacy policy: at the first start, and before a login. */
export function AgreementAlert({ visible, onAgree, onDecline, onOpenRule, onBack }: Props) {
  return (
    <CommonAlert
      visible={visible}
      title="用户协议和隐私政策"
      cancel="不同意"
      sure="同意"
      cancelClick={onDecline}
      sureClick={onAgree}
      onBack={onBack}
      custom={
        <Text style={styles.body}>
          {OPENING}
          <RuleLink page={RulePage.UserAgreement} onOpen={onOpenRule} />和
          <RuleLink page={RulePage.PrivacyPolicy} onOpen={onOpenRule} />
          {CLOSING}
        </Text>
      }
    />
  );
}

const styles = StyleSheet.create({
  body: {
    marginTop: 20,
    marginHorizontal: space.xl,
    fontSize: fontSize.caption,
    lineHeight: 20,
    color: CommonSubTitleGrayColor,
  },
});
