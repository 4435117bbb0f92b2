/*
 * Collects the title, price, pieces and pictures of goods into the draft, with the findings of a
 * check shown at the title, price, count and pictures. For goods that are rented out, the price
 * row gets another title and a placeholder that explains the sum. Pictures are required only for
 * the Equipment property.
 */
import { usePublishDraft } from '#/components/form/publish/draftStore';
import { FormUploadImgs } from '#/components/form/publish/inputs/FormUploadImgs';
import { useShowTip } from '#/components/form/publish/page/TipAlert';
import { TIPS } from '#/components/form/publish/page/tips';
import { FoundRow } from '#/components/form/publish/rows/FoundRow';
import { PiecesRow } from '#/components/form/publish/rows/PiecesRow';
import { PriceRow } from '#/components/form/publish/rows/PriceRow';
import type { PublishEntry } from '#/components/form/publish/usePublishEntry';
import { FormInput } from '#/components/form/rows/FormInput';
import { rowStyles } from '#/components/form/rows/rowStyles';
import { GoodsTypeProperty } from '#/core/api/game/goodsTypes';
import type { PublishRouteParams } from '#/core/navigation/params/publish';
import { lowestPriceText } from '#/core/publish/amounts';
import { ROW_OF } from '#/core/publish/rows';
import { useWordCheck } from '#/core/publish/useWordCheck';

/**
 * The placeholder of the title also names this limit of 300, so the two must change together.
 */
const LONGEST_TITLE = 300;
const MOST_PICTURES = 36;

/** These coins are rented out against a deposit. Their price is the rent plus the deposit. */
const isRentedOut = ({ gameName, goodsTypeName }: PublishRouteParams) =>
  gameName === '三角洲行动' && goodsTypeName === '哈夫币回收';

/** What the goods are called, cost and look like, and how many there are. */
export function EquipmentAmounts({ form }: { form: PublishEntry }) {
  const { params, shop, draft } = form;
  const title = usePublishDraft(form, (state) => state.draft.goodsTitle);
  const showTip = useShowTip();
  // The check runs when editing of the title ends, and its result is not used here. The title has
  // already been stored by then through onSaveText, whatever the check finds.
  const passesWords = useWordCheck();

  // Neither price row gets a quantity or a complaint, unlike the one for coins, so a tap goes on
  // to the keypad without a prior condition. When the shop yields no text for a lowest price, the
  // placeholder falls back to 请输入.
  return (
    <>
      <FoundRow form={form} at={ROW_OF.goodsTitle}>
        {(checkResult) => (
          <FormInput
            title="商品标题"
            isRequired
            content={title}
            placeholder="请输入商品标题，限制300个字"
            maxLength={LONGEST_TITLE}
            checkResult={checkResult}
            onSaveText={(goodsTitle) => draft.enter({ goodsTitle })}
            onEndEditing={(text) => void passesWords('商品标题', text)}
            extraStyle={rowStyles.rounded}
          />
        )}
      </FoundRow>
      {isRentedOut(params) ? (
        <PriceRow form={form} title="商品总价格" placeholder="商品总价格=押金+租金" />
      ) : (
        <PriceRow form={form} placeholder={lowestPriceText(shop) || '请输入'} />
      )}
      <PiecesRow form={form} />
      <FoundRow form={form} at={ROW_OF.uploadedImgs}>
        {(checkResult) => (
          <FormUploadImgs
            isRequired={params.goodsTypeProperty === GoodsTypeProperty.Equipment}
            maxCount={MOST_PICTURES}
            uploadedImgs={draft.get().uploadedImgs}
            checkResult={checkResult}
            uploadSuccess={(uploadedImgs) => draft.enter({ uploadedImgs })}
            tapDefaultTips={() => showTip(TIPS.pictures)}
          />
        )}
      </FoundRow>
    </>
  );
}
