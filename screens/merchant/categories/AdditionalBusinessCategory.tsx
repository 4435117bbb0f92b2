import { Button } from '#/components/controls/Button';
import { useHeaderBack } from '#/components/header/useHeaderBack';
import { type MerchantRange, RangeStatus } from '#/core/api/merchant/ranges';
import type { ScreenProps } from '#/core/navigation/routes';
import { ApplyFailedView } from '#/screens/merchant/parts/ApplyFailedView';
import { ApplyWaitView } from '#/screens/merchant/parts/ApplyWaitView';
import { AuditView } from '#/screens/merchant/parts/AuditView';
import { BannerLoadPage, BannerPage } from '#/screens/merchant/parts/BannerPage';
import { CategoryChooser } from '#/screens/merchant/parts/CategoryChooser';
import { AppliedCategories } from './AppliedCategories';
import { auditStateOf } from './audit';
import { useAddition } from './useAddition';

/** A mall merchant applies for further categories, and follows the application to its end. */
export function AdditionalBusinessCategory(props: ScreenProps<'AdditionalBusinessCategory'>) {
  const addition = useAddition(props);
  useHeaderBack(addition.leave);
  const { status, data } = addition.audit;
  if (status !== 'ready') return <BannerLoadPage {...addition.audit} />;

  const ranges: readonly MerchantRange[] = data ?? [];
  switch (auditStateOf(ranges)) {
    case RangeStatus.Waiting:
      return (
        <BannerPage step="第三步，网站审核">
          <ApplyWaitView
            question="您确定要撤销追加经营类目吗？"
            busy={addition.cancelApply.busy}
            onWithdraw={addition.cancelApply}
          />
          <AppliedCategories ranges={ranges} />
        </BannerPage>
      );
    case RangeStatus.Refused:
      return (
        <BannerPage step="第三步，网站审核">
          <ApplyFailedView
            title="很抱歉，追加经营类目审核失败！"
            reason="如需帮助请联系客服"
            busy={addition.isAcknowledging}
            onKnown={addition.know}
            onApplyAgain={addition.applyAgain}
          />
          <AppliedCategories ranges={ranges} />
        </BannerPage>
      );
    case RangeStatus.Approved:
      return (
        <BannerPage step="第四步，追加成功">
          <AuditView result="passed" title="恭喜您，追加经营类目已通过审核！">
            <Button label="我知道了" busy={addition.isAcknowledging} onPress={addition.know} />
          </AuditView>
        </BannerPage>
      );
    default:
      return (
        <BannerPage step="第一步，选择经营类目">
          <CategoryChooser
            title="追加经营类目"
            openedGames={addition.openedGames}
            onSubmit={addition.addApply}
          />
        </BannerPage>
      );
  }
}
