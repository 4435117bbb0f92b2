/*
 * Draws the card for title, price, count, description and pictures. Each text row subscribes to
 * its own part of the draft and writes typed text back with `form.draft.enter`, while the end of
 * an edit goes to the form for checks or corrections. The rules in `asked` decide whether the rows
 * for count and description appear, and a shown description also shortens the title that is
 * allowed.
 */
import { View } from 'react-native';
import { usePublishDraft } from '#/components/form/publish/draftStore';
import { useShowTip } from '#/components/form/publish/page/TipAlert';
import { FormInput } from '#/components/form/rows/FormInput';
import { FormTextView } from '#/components/form/rows/FormTextView';
import { isAccountProperty } from '#/core/api/game/goodsTypes';
import { SaleService } from '#/core/api/order/fees';
import { lowestPriceText } from '#/core/publish/amounts';
import { isDepositForced } from '#/core/publish/draft';
import { typedPieces } from '#/core/publish/pieces';
import { useSaleFee } from '#/core/publish/useSaleFee';
import { StepCard } from '#/screens/account-publish/wizard/StepCard';
import { hasCount, hasDescription } from './asked';
import { GoodsPictures } from './GoodsPictures';
import { DESCRIPTION_TIPS } from './tips';
import type { GoodsStep } from './useGoodsStep';

/**
 * Applies only where no description row is shown. With one, the title is limited to 80, a number
 * that its placeholder repeats, so change both together.
 */
const LONGEST_TITLE = 300;
const LONGEST_SHORT_TITLE = 80;
const LONGEST_DESCRIPTION = 10_000;

/** What the goods are called, cost and look like, and how many there are. */
export function GoodsBasics({ form }: { form: GoodsStep }) {
  const { info, shop } = form;
  return (
    <StepCard>
      <TitleRow form={form} />
      <PriceRow form={form} />
      {hasCount(info, shop) && <CountRow form={form} />}
      <View>
        {hasDescription(info) && <DescriptionRow form={form} />}
        <GoodsPictures form={form} />
      </View>
    </StepCard>
  );
}

/**
 * Both variants take the same `row` props, so saving and the word check don't depend on which one
 * is drawn.
 */
function TitleRow({ form }: { form: GoodsStep }) {
  const content = usePublishDraft(form, ({ draft }) => draft.goodsTitle);
  const row = {
    title: '商品标题',
    isRequired: true,
    content,
    onSaveText: (goodsTitle: string) => form.draft.enter({ goodsTitle }),
    // The result is dropped here, as the check of the words runs again when the seller goes on.
    onEndEditing: (text: string) => void form.passesWords('商品标题', text),
  };
  return hasDescription(form.info) ? (
    <FormInput {...row} placeholder="请输入商品标题，限制80个字" maxLength={LONGEST_SHORT_TITLE} />
  ) : (
    <FormTextView {...row} placeholder="请输入商品标题" maxLength={LONGEST_TITLE} showCharsCount />
  );
}

function PriceRow({ form }: { form: GoodsStep }) {
  const { info, shop } = form;
  // The row shows `price`, which follows the typing. The fee is asked for `endedPrice` instead, so
  // that typing 88 does not ask for the fee of 8 first.
  const price = usePublishDraft(form, ({ draft }) => draft.price);
  const endedPrice = usePublishDraft(form, ({ draft }) => draft.endedPrice ?? '');
  // The fee is loaded but not shown, since the row has no place for it yet.
  const deposit = isDepositForced(shop) ? [SaleService.Deposit] : [];
  // The order counts: a forced deposit follows `SafeGuard`, and so comes last in the request.
  useSaleFee(endedPrice, { ...info, addedServices: [SaleService.SafeGuard, ...deposit] });
  return (
    <FormInput
      title="商品价格"
      isRequired
      content={price}
      placeholder={lowestPriceText(shop)}
      keyboardType="decimal-pad"
      decimalPlaces={2}
      onSaveText={(text) => form.draft.enter({ price: text })}
      onEndEditing={form.endPriceEdit}
    />
  );
}

/**
 * The draft holds the count in the form that `typedPieces` gives it, not as raw text, hence the
 * conversion back for the input.
 */
function CountRow({ form }: { form: GoodsStep }) {
  const count = usePublishDraft(form, ({ draft }) => draft.count);
  // May be null or 0, and then the hint is left out. A limit of 99 gives "(限99件)".
  const { MaxPublishCount } = form.shop;
  return (
    <FormInput
      title="发布件数"
      isRequired
      content={String(count)}
      placeholder="请输入发布件数"
      keyboardType="number-pad"
      unit="件"
      decimalPlaces={0}
      secondUnit={MaxPublishCount ? `(限${MaxPublishCount}件)` : undefined}
      onSaveText={(text) => form.draft.enter({ count: typedPieces(text) })}
      onEndEditing={form.endCountEdit}
    />
  );
}

function DescriptionRow({ form }: { form: GoodsStep }) {
  const content = usePublishDraft(form, ({ draft }) => draft.description);
  const showTip = useShowTip();
  // `hasDescription` rules out the deal type `Account`, so an account gets here only under another
  // deal type. The tip therefore depends on the property of the goods.
  const isAccount = isAccountProperty(form.info.goodsTypeProperty);
  return (
    <FormTextView
      title="商品描述"
      content={content}
      placeholder="请输入商品详细描述"
      maxLength={LONGEST_DESCRIPTION}
      showTipsIcon
      tapDefaultTips={() => showTip(isAccount ? DESCRIPTION_TIPS.account : DESCRIPTION_TIPS.others)}
      onSaveText={(description) => form.draft.enter({ description })}
      onEndEditing={(text) => void form.passesWords('商品描述', text)}
    />
  );
}
