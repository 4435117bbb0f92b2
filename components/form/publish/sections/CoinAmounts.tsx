/*
 * Puts the quantity, price and pieces of a coin sale in one column, all backed by the same draft.
 * The quantity is stored as typed and replaced by its settled form when editing ends. It also goes
 * to the price row, whose keypad relates the two.
 */
import { usePublishDraft } from '#/components/form/publish/draftStore';
import { FoundRow } from '#/components/form/publish/rows/FoundRow';
import { PiecesRow } from '#/components/form/publish/rows/PiecesRow';
import { PriceRow } from '#/components/form/publish/rows/PriceRow';
import type { PublishEntry } from '#/components/form/publish/usePublishEntry';
import { FormInput } from '#/components/form/rows/FormInput';
import { rowStyles } from '#/components/form/rows/rowStyles';
import { lowestPriceText, settledQuantity } from '#/core/publish/amounts';
import { isPositive } from '#/core/publish/priceRules';
import { ROW_OF } from '#/core/publish/rows';

/** How many coins a piece holds, what it costs, and how many pieces there are. */
export function CoinAmounts({ form }: { form: PublishEntry }) {
  const quantity = usePublishDraft(form, ({ draft }) => draft.quantity);
  // The price row's complaint reads the quantity from the store when it is tapped, not from this
  // render. A quantity that is not positive gives the toast 请先输入数量 and keeps the keypad shut.
  return (
    <>
      <FoundRow form={form} at={ROW_OF.quantity}>
        {(checkResult) => (
          <FormInput
            title="数量"
            isRequired
            content={quantity}
            unit={form.unitName}
            decimalPlaces={2}
            keyboardType="numeric"
            checkResult={checkResult}
            onSaveText={(text) => form.draft.enter({ quantity: text })}
            onEndEditing={(text) => form.draft.enter({ quantity: settledQuantity(text) })}
            extraStyle={rowStyles.rounded}
          />
        )}
      </FoundRow>
      <PriceRow
        form={form}
        quantity={quantity}
        placeholder={lowestPriceText(form.shop)}
        complaint={() => (isPositive(form.draft.get().quantity) ? undefined : '请先输入数量')}
      />
      <PiecesRow form={form} />
    </>
  );
}
