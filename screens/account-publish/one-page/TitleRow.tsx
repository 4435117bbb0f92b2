import { useState } from 'react';
import { usePublishDraft } from '#/components/form/publish/draftStore';
import { FoundRow } from '#/components/form/publish/rows/FoundRow';
import type { PublishEntry } from '#/components/form/publish/usePublishEntry';
import { FormInput } from '#/components/form/rows/FormInput';
import { rowStyles } from '#/components/form/rows/rowStyles';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { ROW_OF } from '#/core/publish/rows';
import { useWordCheck } from '#/core/publish/useWordCheck';
import { FormTitleInputModal } from './FormTitleInputModal';

/** The goods' title, which is written in a sheet that stays until its words have been checked. */
export function TitleRow({ form }: { form: PublishEntry }) {
  const title = usePublishDraft(form, ({ draft }) => draft.goodsTitle);
  const [isOpen, setOpen] = useState(false);
  const passesWords = useWordCheck();

  const finish = useSubmitLock(async (_, goodsTitle: string) => {
    form.draft.enter({ goodsTitle });
    await passesWords('商品标题', goodsTitle);
    setOpen(false);
  });

  return (
    <>
      <FoundRow form={form} at={ROW_OF.goodsTitle}>
        {(checkResult) => (
          <FormInput
            title="商品标题"
            isRequired
            selectorStyle
            content={title}
            placeholder="请输入商品标题，限制300个字"
            checkResult={checkResult}
            textInputSelect={() => form.openAfterKeyboard(() => setOpen(true))}
            extraStyle={rowStyles.rounded}
          />
        )}
      </FoundRow>
      <FormTitleInputModal visible={isOpen} title={title} editable={!finish.busy} onEndEditing={finish} />
    </>
  );
}
