import { useRef } from 'react';
import { usePublishDraft } from '#/components/form/publish/draftStore';
import { useShowTip } from '#/components/form/publish/page/TipAlert';
import type { PublishEntry } from '#/components/form/publish/usePublishEntry';
import { FormInput } from '#/components/form/rows/FormInput';
import { FormSelector } from '#/components/form/rows/FormSelector';
import { rowStyles } from '#/components/form/rows/rowStyles';
import {
  FormGridSelectModal,
  type FormGridSelectModalHandle,
} from '#/components/form/sheets/FormGridSelectModal';
import type { AttrFormField } from '#/core/api/goods/publishing';
import { AttrType } from '#/core/forms/fieldTypes';
import type { FieldCheckResult } from '#/core/forms/values';
import { dismissKeyboard } from '#/core/platform/keyboard';
import { isTypedAttribute } from '#/core/publish/attributes';
import { Section } from '#/core/publish/rows';
import { isFilled } from '#/core/validation/emptiness';
import { FoundRow } from './FoundRow';

interface AttributeRowProps {
  form: Pick<PublishEntry, 'draft'>;
  field: AttrFormField;
  /** Its position among the goods' attributes. */
  row: number;
  /** A tap outside the sheet of options clears the choice. */
  leavingClears?: boolean;
}

interface EntryProps extends AttributeRowProps {
  checkResult?: FieldCheckResult;
}

const NO_LIMIT = 9_999_999;

/** An attribute of the goods, which the seller types or chooses. */
export function AttributeRow(props: AttributeRowProps) {
  const Entry = isTypedAttribute(props.field) ? TypedAttribute : ChosenAttribute;
  return (
    <FoundRow form={props.form} at={{ section: Section.Goods, row: props.row }}>
      {(checkResult) => <Entry {...props} checkResult={checkResult} />}
    </FoundRow>
  );
}

export function TypedAttribute({ form, field, row, checkResult }: EntryProps) {
  const { TypeName = '', FormType, Unit, MDescribeInfo } = field;
  const text = usePublishDraft(form, ({ draft }) => draft.attrValues[row]?.InputValue);
  const showTip = useShowTip();
  const isNumber = Number(FormType) === AttrType.Number;
  return (
    <FormInput
      title={TypeName}
      isRequired
      content={text}
      placeholder={`请输入${TypeName}`}
      keyboardType={isNumber ? 'number-pad' : 'default'}
      unit={isNumber ? Unit : undefined}
      maxLength={isNumber ? NO_LIMIT : Number.parseInt(Unit ?? '', 10) || undefined}
      checkResult={checkResult}
      showTipsIcon={isFilled(MDescribeInfo)}
      tapDefaultTips={() => showTip({ message: MDescribeInfo ?? '' })}
      onSaveText={(InputValue) => form.draft.enterAttribute(row, { InputValue })}
      extraStyle={rowStyles.rounded}
    />
  );
}

function ChosenAttribute({ form, field, row, leavingClears, checkResult }: EntryProps) {
  const { TypeName = '', FormType, MDescribeInfo, AttributeValueList } = field;
  const chosen = usePublishDraft(form, ({ draft }) => draft.attrValues[row]?.OptionValue);
  const grid = useRef<FormGridSelectModalHandle>(null);
  const options = (AttributeValueList ?? []).map(({ ValueName }) => ValueName);
  const isMultiple = Number(FormType) === AttrType.MultipleChoice;

  function choose(OptionValue: number[]) {
    dismissKeyboard();
    form.draft.enterAttribute(row, { OptionValue });
    grid.current?.hideModal();
  }

  function openGrid() {
    dismissKeyboard();
    grid.current?.showModal({ title: TypeName, options, selected: chosen ?? [], multiple: isMultiple });
  }

  return (
    <>
      <FormSelector
        title={TypeName}
        isRequired
        multiSelect={isMultiple}
        dataSource={options}
        defaultIndexes={chosen}
        defaultTips={MDescribeInfo}
        checkResult={checkResult}
        onCompleteSelect={(_section, _row, indexes) => choose(indexes)}
        onPressMore={openGrid}
      />
      <FormGridSelectModal
        ref={grid}
        onCompletion={(_section, _row, indexes) => choose(indexes)}
        onClose={(_section, _row, indexes) => {
          // Ticks that were not confirmed are dropped. But if all ticks were removed, the choice is cleared.
          if (chosen?.length && (leavingClears || indexes.length === 0)) choose([]);
          else grid.current?.hideModal();
        }}
      />
    </>
  );
}
