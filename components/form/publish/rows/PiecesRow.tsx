/*
 * Shows a stepper for the number of pieces, limited by the shop's maximum, and stores each change
 * in the draft along with showing any finding on the count. For stored goods marked IsAutoSend it
 * draws nothing and leaves the count in the draft alone.
 */
import { usePublishDraft } from '#/components/form/publish/draftStore';
import { FormStepper } from '#/components/form/publish/inputs/FormStepper';
import type { PublishEntry } from '#/components/form/publish/usePublishEntry';
import { ROW_OF } from '#/core/publish/rows';
import { FoundRow } from './FoundRow';

/** How many pieces are for sale. Goods that are delivered automatically keep the number that they have. */
export function PiecesRow({ form }: { form: Pick<PublishEntry, 'stored' | 'shop' | 'draft'> }) {
  const count = usePublishDraft(form, ({ draft }) => draft.count);
  if (form.stored?.IsAutoSend) return null;
  return (
    <FoundRow form={form} at={ROW_OF.count}>
      {(checkResult) => (
        <FormStepper
          title="件数"
          isRequired
          content={count}
          max={form.shop.MaxPublishCount}
          checkResult={checkResult}
          onSaveText={(pieces) => form.draft.enter({ count: pieces })}
        />
      )}
    </FoundRow>
  );
}
