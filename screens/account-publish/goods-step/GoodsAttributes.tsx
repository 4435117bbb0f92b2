/*
 * Draws one row for each attribute that the shop lists for the goods and writes the seller's
 * answers into the draft. Typed attributes go to the shared `TypedAttribute`, the others to a grid
 * with a sheet that offers all options. Grid and sheet read the same draft entry and write through
 * the same `choose`. An attribute is known by its position in `GoodsAttributesList`, and a chosen
 * option by its index.
 */
import { useState } from 'react';
import { usePublishDraft } from '#/components/form/publish/draftStore';
import { TypedAttribute } from '#/components/form/publish/rows/AttributeRow';
import { FormGridSelector } from '#/components/form/rows/FormGridSelector';
import { FormGridSelector2 } from '#/components/form/rows/FormGridSelector2';
import { FormModalGridSelector } from '#/components/form/sheets/FormModalGridSelector';
import type { AttrFormField } from '#/core/api/goods/publishing';
import { AttributeKind } from '#/core/api/goods/shopAttributes';
import { dismissKeyboard } from '#/core/platform/keyboard';
import { isTypedAttribute } from '#/core/publish/attributes';
import { StepCard } from '#/screens/account-publish/wizard/StepCard';
import type { GoodsStep } from './useGoodsStep';

/** What buyers can filter the goods by. */
export function GoodsAttributes({ form }: { form: GoodsStep }) {
  const fields = form.shop.GoodsAttributesList ?? [];
  if (fields.length === 0) return null;
  return (
    <StepCard>
      {fields.map((field, row) => {
        // `row` is the key to `attrValues` in the draft, so the list must not be filtered or
        // sorted before this point, or answers would land on other attributes.
        const Row = isTypedAttribute(field) ? TypedAttribute : ChosenAttribute;
        return <Row key={field.TypeId} form={form} field={field} row={row} />;
      })}
    </StepCard>
  );
}

interface ChosenAttributeProps {
  form: GoodsStep;
  field: AttrFormField;
  /** Its position among the goods' attributes. */
  row: number;
}

/**
 * `includes` compares strictly, so a `FormType` that arrives as a string must become a number
 * first. A kind other than these two lets the seller pick several options.
 */
const isSingleChoice = ({ FormType }: AttrFormField) =>
  [AttributeKind.Single, AttributeKind.Select].includes(Number(FormType));

function ChosenAttribute({ form, field, row }: ChosenAttributeProps) {
  const [showsAll, setShowsAll] = useState(false);
  const chosen = usePublishDraft(form, ({ draft }) => draft.attrValues[row]?.OptionValue);
  const options = (field.AttributeValueList ?? []).map(({ ValueName }) => ValueName);
  // The draft keeps a list even for a single choice: picking index 2 stores `[2]`, which the grid
  // reads back as `chosen?.[0]`.
  const choose = (OptionValue: number[]) => form.draft.enterAttribute(row, { OptionValue });

  const selector = {
    title: field.TypeName ?? '',
    isRequired: true,
    dataSource: options,
    defaultTips: field.MDescribeInfo,
    moreBtnTitle: '选择其他>',
    onPressMore() {
      dismissKeyboard();
      setShowsAll(true);
    },
  };

  return (
    <>
      {isSingleChoice(field) ? (
        <FormGridSelector
          {...selector}
          defaultIndex={chosen?.[0]}
          onCompleteSelect={(_section, _row, index) => choose([index])}
        />
      ) : (
        <FormGridSelector2
          {...selector}
          defaultIndexes={chosen}
          onCompleteMultiSelect={(_section, _row, indexes) => choose(indexes)}
        />
      )}
      <FormModalGridSelector
        visible={showsAll}
        data={options}
        title={field.TypeName}
        defaultIndexes={chosen}
        defaultTips={field.MDescribeInfo}
        isMultiSelect={!isSingleChoice(field)}
        onCompletion={(_section, _row, indexes) => {
          // Only a completed selection reaches the draft. Hiding the sheet in another way just
          // closes it.
          choose(indexes);
          setShowsAll(false);
        }}
        onHiddeModal={() => setShowsAll(false)}
      />
    </>
  );
}
