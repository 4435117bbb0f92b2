import { StyleSheet, Text } from 'react-native';
import { RuleLink } from '#/components/agreements/RuleLink';
import { CommonAlert } from '#/components/dialogs/CommonAlert';
import { goToRuleDetail, RulePage } from '#/core/agreements/goToRuleDetail';
import { CommonSubTitleGrayColor } from '#/core/constants/colors';
import { fontSize, space } from '#/core/constants/theme';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { exitApp } from '#/core/platform/exitApp';

const BEFORE_LINKS =
  '亲爱的用户，Velmora非常重视用户的隐私和个人信息保护， 在您正常使用Velmora产品服务时，您必要的个人信息需依法收集和使用。 请在使用前务必仔细阅读并充分了解';
const AFTER_LINKS =
  '（ 点击阅读详细内容）中的相关条款。 点击同意即表示您已阅读、充分了解并同意全部条款内容。 Velmora将严格按照上述条款保护您的合法权益并为您提供更优质的产品和服务。';

/** It steps aside only while a document's page covers Home, so the app is never usable without consent. */
export function ConsentDialog({ visible, onAgree }: { visible: boolean; onAgree(): void }) {
  const read = useSubmitLock((page: RulePage) => goToRuleDetail(page));

  return (
    <CommonAlert
      visible={visible}
      title="用户协议和隐私政策"
      cancel="不同意"
      sure="同意"
      cancelClick={exitApp}
      sureClick={onAgree}
      custom={
        <Text style={styles.body}>
          {BEFORE_LINKS}
          <RuleLink page={RulePage.UserAgreement} onOpen={read} />和
          <RuleLink page={RulePage.PrivacyPolicy} onOpen={read} />
          {AFTER_LINKS}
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
