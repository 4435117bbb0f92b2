import { FormUploadImgs } from '#/components/form/publish/inputs/FormUploadImgs';
import { useShowTip } from '#/components/form/publish/page/TipAlert';
import { FoundRow } from '#/components/form/publish/rows/FoundRow';
import { PriceRow } from '#/components/form/publish/rows/PriceRow';
import type { PublishEntry } from '#/components/form/publish/usePublishEntry';
import { lowestPriceText } from '#/core/publish/amounts';
import { ROW_OF } from '#/core/publish/rows';
import { ScreenshotCheckRow } from '#/screens/account-publish/parts/ScreenshotCheckRow';
import { ACCOUNT_TIPS } from '#/screens/account-publish/parts/tips';
import { TitleRow } from './TitleRow';

interface AccountAmountsProps {
  form: PublishEntry;
  /** Whether customer service can check the account by taking screenshots. */
  hasScreenshotCheck: boolean;
}

/** What the account is called, costs and looks like. */
export function AccountAmounts({ form, hasScreenshotCheck }: AccountAmountsProps) {
  const { draft, shop } = form;
  const showTip = useShowTip();
  return (
    <>
      <TitleRow form={form} />
      <PriceRow form={form} placeholder={lowestPriceText(shop) || '请输入'} />
      <FoundRow form={form} at={ROW_OF.uploadedImgs}>
        {(checkResult) => (
          <FormUploadImgs
            title={hasScreenshotCheck ? '自行截图' : '商品图片'}
            isRequired
            uploadedImgs={draft.get().uploadedImgs}
            checkResult={checkResult}
            uploadSuccess={(uploadedImgs) => draft.enter({ uploadedImgs })}
            tapDefaultTips={() => showTip(ACCOUNT_TIPS.pictures)}
          />
        )}
      </FoundRow>
      {hasScreenshotCheck && <ScreenshotCheckRow shop={shop} />}
    </>
  );
}
