import { usePublishDraft } from '#/components/form/publish/draftStore';
import { FormUploadImgs } from '#/components/form/publish/FormUploadImgs';
import { useShowTip } from '#/components/form/publish/page/TipAlert';
import { FoundRow } from '#/components/form/publish/rows/FoundRow';
import { PriceRow } from '#/components/form/publish/rows/PriceRow';
import type { PublishEntry } from '#/components/form/publish/usePublishEntry';
import { FormInput } from '#/components/form/rows/FormInput';
import { rowStyles } from '#/components/form/rows/rowStyles';
import { lowestPriceText } from '#/core/publish/amounts';
import { ROW_OF } from '#/core/publish/rows';

const PICTURE_TIP = [
  '1.最多可上传100张您认为有亮点的图片，与认证截图同时显示。',
  '2.上传商品截图能够有效增加商品关注度，获得“有图”标识，大幅提升订单成交率，强烈建议上传商品截图。',
  '3.单张图片需小于20M，不能带人物角色名，支持jpg，gif，bmp，png格式。不能带有QQ号、联系方式、广告等违规信息。',
].join('\n');

/** What the account is called, costs and looks like. */
export function AccountAmounts({ form }: { form: PublishEntry }) {
  const { draft, shop } = form;
  const title = usePublishDraft(form, (state) => state.draft.goodsTitle);
  const showTip = useShowTip();
  return (
    <>
      <FoundRow form={form} at={ROW_OF.goodsTitle}>
        {(checkResult) => (
          <FormInput
            title="商品标题"
            isRequired
            content={title}
            placeholder="请输入商品标题，限制300个字"
            checkResult={checkResult}
            onSaveText={(goodsTitle) => draft.enter({ goodsTitle })}
            extraStyle={rowStyles.rounded}
          />
        )}
      </FoundRow>
      <PriceRow form={form} placeholder={lowestPriceText(shop) || '请输入'} />
      <FoundRow form={form} at={ROW_OF.uploadedImgs}>
        {(checkResult) => (
          <FormUploadImgs
            isRequired
            uploadedImgs={draft.get().uploadedImgs}
            checkResult={checkResult}
            uploadSuccess={(uploadedImgs) => draft.enter({ uploadedImgs })}
            tapDefaultTips={() => showTip({ message: PICTURE_TIP })}
          />
        )}
      </FoundRow>
    </>
  );
}
