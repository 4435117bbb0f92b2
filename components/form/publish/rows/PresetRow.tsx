import { useRef } from 'react';
import type { PublishForm } from '#/components/form/publish/usePublishForm';
import { FormInput } from '#/components/form/rows/FormInput';
import { rowStyles } from '#/components/form/rows/rowStyles';
import { CommonSelectModal, type CommonSelectModalHandle } from '#/components/form/sheets/CommonSelectModal';
import { dismissKeyboard } from '#/core/platform/keyboard';

const TITLE = '已存账号信息';

/** Fills the account in from one that the seller has saved. */
export function PresetRow({ presets }: Pick<PublishForm, 'presets'>) {
  const list = useRef<CommonSelectModalHandle>(null);
  const close = () => list.current?.hideModal();
  // The presets in the open list. The tapped index refers to these, even if `presets` has changed since.
  const listed = useRef(presets);

  function open() {
    dismissKeyboard();
    listed.current = presets;
    const { entries, chosenIndex } = presets;
    list.current?.showModal({ title: TITLE, options: entries, selected: chosenIndex, marksPresets: true });
  }

  return (
    <>
      <FormInput
        title={TITLE}
        selectorStyle
        showArrow
        content={presets.chosenText}
        placeholder=""
        textInputSelect={open}
        extraStyle={rowStyles.rounded}
      />
      <CommonSelectModal
        ref={list}
        selectComplete={(index) => {
          void listed.current.choose(index);
          close();
        }}
        selectCancel={close}
      />
    </>
  );
}
