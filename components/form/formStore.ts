import type { FormValue } from '#/core/api/form/generalForm';
import { type FormLayout, type FormRecord, toFormValues } from '#/core/forms/records';
import type { FieldCheckResult } from '#/core/forms/values';
import { createStore } from '#/core/hooks/createStore';

export interface FormState {
  /** The records as they arrived. */
  fields: readonly FormRecord[];
  records: readonly FormRecord[];
  findings: readonly FieldCheckResult[];
  /** Whether anything has been entered that was not sent. */
  isEntered: boolean;
}

/**
 * What has been entered into one form. It lives outside React, so that a keystroke reaches the row
 * that listens to that record and leaves the screen alone.
 */
export function createFormStore(layout: FormLayout) {
  // The form itself goes with its user. Until then nothing else may hold on to what was entered.
  const { get, set, subscribe } = createStore<FormState>(
    { fields: [], records: [], findings: [], isEntered: false },
    { outlivesUser: true },
  );

  return {
    state: get,
    subscribe,
    replace: (fields: readonly FormRecord[]) =>
      set({ fields, records: fields, findings: [], isEntered: false }),
    /** What has been entered stays, for another time. */
    noteSent: () => set({ ...get(), isEntered: false }),

    /** For handlers. While drawing, read through `useFormState`. */
    records: () => get().records,
    /** The pairs to submit. */
    values: (): FormValue[] => toFormValues(get().records, layout),

    /** Enters a value, and takes the row's finding away. */
    setValue(row: number, Value: string, SelectIndex?: number) {
      const state = get();
      set({
        ...state,
        isEntered: true,
        records: state.records.map((each, index) => (index === row ? { ...each, Value, SelectIndex } : each)),
        findings: state.findings.filter((finding) => finding.row !== row),
      });
    },
    /** Replaces the findings beside the labels; an empty list clears them. */
    showFindings: (findings: readonly FieldCheckResult[]) => set({ ...get(), findings }),
  };
}

export type FormStore = ReturnType<typeof createFormStore>;
