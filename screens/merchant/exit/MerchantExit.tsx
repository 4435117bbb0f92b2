import { Button } from '#/components/controls/Button';
import { MerchantCertStatus as Status } from '#/core/api/merchant/certificate';
import type { ScreenProps } from '#/core/navigation/routes';
import { ApplyFailedView } from '#/screens/merchant/parts/ApplyFailedView';
import { ApplyWaitView } from '#/screens/merchant/parts/ApplyWaitView';
import { AuditView } from '#/screens/merchant/parts/AuditView';
import { BannerLoadPage, BannerPage } from '#/screens/merchant/parts/BannerPage';
import { InputView } from './InputView';
import { useMerchantExit } from './useMerchantExit';

/** Ends one kind of merchant status. The deposit then goes back to the balance. */
export function MerchantExit(props: ScreenProps<'MerchantExit'>) {
  const exit = useMerchantExit(props);
  const { status, data } = exit.state;
  if (status !== 'ready') return <BannerLoadPage {...exit.state} />;

  switch (data?.Status) {
    case Status.ExitApplied:
      return (
        <BannerPage step="第二步，网站审核">
          <ApplyWaitView
            question="您确定要撤销申请退出商家吗？"
            busy={exit.isEndingAudit}
            onWithdraw={exit.getCancelApply}
          />
        </BannerPage>
      );
    case Status.ExitRefused:
      return (
        <BannerPage step="第二步，网站审核">
          <ApplyFailedView
            title="很抱歉，您的商家退出申请审核失败！"
            reason={data.StatusRemark}
            busy={exit.isEndingAudit}
            onKnown={exit.knowApply}
            onApplyAgain={exit.knowApplyAgain}
          />
        </BannerPage>
      );
    case Status.Exited:
      return (
        <BannerPage step="第三步，退出成功">
          <AuditView result="passed" title="商家退出成功！" text="诚信保证金已退还到您的平台账户余额">
            <Button label="我知道了" busy={exit.isEndingAudit} onPress={exit.knowSuccess} />
          </AuditView>
        </BannerPage>
      );
    default:
      return (
        <BannerPage step=" 第一步，填写退出申请">
          <InputView exit={exit} />
        </BannerPage>
      );
  }
}
