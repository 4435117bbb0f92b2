/*
 * Lays out the account fields under a title that can carry a switch for saving and a toggle for
 * optional rows. Presets, when the form has them, add a row that fills the fields in. The fields
 * come from the account form, while the wish to save lives in the publish draft. The whole section
 * disappears when it would have nothing to ask.
 */
import { useRef } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Switch } from '#/components/controls/Switch';
import { FormRows } from '#/components/form/FormRows';
import { usePublishDraft } from '#/components/form/publish/draftStore';
import { PresetRow } from '#/components/form/publish/rows/PresetRow';
import type { PublishEntry } from '#/components/form/publish/usePublishEntry';
import type { PublishForm } from '#/components/form/publish/usePublishForm';
import { rowStyles } from '#/components/form/rows/rowStyles';
import { useReveal } from '#/components/layout/RevealScroll';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { CommonPlateGrayColor } from '#/core/constants/colors';
import { answersItself } from '#/core/forms/records';
import { OptionalRowsToggle, useOptionalRows } from './optionalRows';
import { SectionTitle } from './SectionTitle';

interface AccountSectionProps {
  form: Pick<PublishEntry, 'account' | 'params' | 'draft'>;
  /** For a form that can fill the account in from a preset, and save it as one. */
  presets?: PublishForm['presets'];
  /**
   * Handed on to FormRows unchanged.
   */
  leavingClears?: boolean;
}

/** The game account that holds the goods. The service defines its fields. */
export function AccountSection({ form, presets, leavingClears }: AccountSectionProps) {
  const { account, params } = form;
  // Editing existing goods offers no saving, though the presets can still be used to fill the
  // account in.
  const canSave = presets !== undefined && !params.isEdit;
  const hasPresets = presets !== undefined && presets.entries.length > 0;
  const { hides, toggle } = useOptionalRows(account);
  // Marks the stack of rows as the target to scroll to. The view is kept from being collapsed, so
  // that there is a native view behind the ref.
  const rows = useRef<View>(null);
  const reveal = useReveal();
  // An account without fields also counts as answering itself, since every() is true for an empty
  // list. One saved preset is enough to keep the section.
  if (!hasPresets && account.fields.every((field) => answersItself(field, account.layout))) return null;

  return (
    <>
      <SectionTitle title="账号信息">
        {canSave && <SaveSwitch form={form} />}
        {canSave && toggle && <View style={styles.rule} />}
        {toggle && (
          <OptionalRowsToggle
            isUnfolded={toggle.isUnfolded}
            onPress={() => {
              // Scrolls only when the rows are about to unfold, so it must check the state before
              // onPress flips it. Outside a scroll area that can reveal, this does nothing.
              if (!toggle.isUnfolded) reveal?.(rows.current);
              toggle.onPress();
            }}
          />
        )}
      </SectionTitle>
      <View ref={rows} collapsable={false} style={rowStyles.stack}>
        {hasPresets && <PresetRow presets={presets} />}
        <FormRows
          form={account}
          hides={hides}
          leavingClears={leavingClears}
          extraStyle={rowStyles.rounded}
          style={rowStyles.stack}
        />
      </View>
    </>
  );
}

/** Whether the account is saved as a preset. */
function SaveSwitch({ form }: Pick<AccountSectionProps, 'form'>) {
  const isSave = usePublishDraft(form, ({ draft }) => draft.isSave);
  const label = '保存账号信息';
  return (
    <>
      <Text style={CommonStyle.text12LightStyle}>{label}</Text>
      <Switch
        label={label}
        size="small"
        value={isSave}
        onValueChange={(on) => form.draft.enter({ isSave: on })}
      />
    </>
  );
}

const styles = StyleSheet.create({
  rule: { width: 1, height: 12, backgroundColor: CommonPlateGrayColor },
});
