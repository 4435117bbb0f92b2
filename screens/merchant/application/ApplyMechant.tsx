import { StyleSheet } from 'react-native';
import { AskServiceLine } from '#/components/dialogs/AskServiceLine';
import { LabelValueRow } from '#/components/layout/LabelValueRow';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { MerchantCertStatus as Status } from '#/core/api/merchant/certificate';
import { space } from '#/core/constants/theme';
import type { ScreenProps } from '#/core/navigation/routes';
import { usePictureUploads } from '#/core/uploads/usePictureUploads';
import { ApplyFailedView } from '#/screens/merchant/parts/ApplyFailedView';
import { ApplyWaitView } from '#/screens/merchant/parts/ApplyWaitView';
import { AuditView } from '#/screens/merchant/parts/AuditView';
import { BannerLoadPage, BannerPage } from '#/screens/merchant/parts/BannerPage';
import { CategoryChooser } from '#/screens/merchant/parts/CategoryChooser';
import { InputView } from './InputView';
import { type Application, useApplication } from './useApplication';
import { hasCentre, mayApply } from './useApplicationState';

const FIRST_STEP = '第一步，填写资料';

/** The application for one kind of merchant: its form or, once sent, its state. */
export function ApplyMechant(screen: ScreenProps<'ApplyMechant'>) {
  const logo = usePictureUploads({ max: 1 });
  const application = useApplication(screen, logo);
  const { data } = application.state;
  if (!data) return <BannerLoadPage {...application.state} />;
  if (mayApply(data)) {
    return (
      <BannerPage step={FIRST_STEP}>
        {application.choosesCategories ? (
          <CategoryChooser
            title="添加经营类目"
            openedGames={application.openedGames}
            onSubmit={application.apply}
          />
        ) : (
          <InputView application={application} name={screen.route.params.name} logo={logo} />
        )}
      </BannerPage>
    );
  }
  // The page stays empty, since the merchant centre has opened on top of it.
  if (hasCentre(data)) return <BannerPage step={FIRST_STEP} />;
  return (
    <BannerPage step="第三步，资格审核">
      <ReviewView application={application} />
    </BannerPage>
  );
}

function ReviewView({ application }: { application: Application }) {
  const { state, isEndingAudit, cancelApply, applyFailKnow, applyAgain } = application;
  switch (state.data?.Status) {
    case Status.Waiting:
      return (
        <ApplyWaitView question="您确定要撤销申请商家吗？" busy={isEndingAudit} onWithdraw={cancelApply} />
      );
    case Status.Refused:
      return (
        <ApplyFailedView
          title="很抱歉，您的商家申请审核失败！"
          reason={state.data.StatusRemark}
          busy={isEndingAudit}
          onKnown={applyFailKnow}
          onApplyAgain={applyAgain}
        />
      );
    default:
      return <ApplySuccessView />;
  }
}

/** Shows a link to customer service instead of a pay button, since the service has no endpoint for this payment. */
function ApplySuccessView() {
  return (
    <AuditView result="passed" title="恭喜您，您已通过商家审核！" text="为保证商家服务质量，您需要支付">
      <LabelValueRow label="诚信保证金" value="100.00元" />
      <LabelValueRow label="技术服务费" value="100.00元" />
      <AskServiceLine style={[CommonStyle.text14LightStyle, styles.question]} />
    </AuditView>
  );
}

const styles = StyleSheet.create({
  question: { marginTop: space.sm, textAlign: 'center' },
});
