import type { FormValue } from '#/core/api/form/generalForm';
import { type FormLayout, type FormRecord, toFormValues } from '#/core/forms/records';
import type { FieldCheckResult } from '#/core/forms/values';
import { createStore } from '#/core/hooks/createStore';

export interface FormState {
  /** The records as they were loaded. */
  fields: readonly FormRecord[];
  records: readonly FormRecord[];
  findings: readonly FieldCheckResult[];
  /** Whether anything has been entered that was not sent. */
  isEntered: boolean;
}

/**
 * What the user has entered into one form that a service defines. It lives outside React, so that a keystroke redraws
 * only that field's row, not the screen.
 */
export function createFormStore(layout: FormLayout) {
  // No reset is needed when another user logs in, since that closes the form. With a reset, the values of a closed form
  // would stay in memory until then.
  const { get, set, subscribe } = createStore<FormState>(
    { fields: [], records: [], findings: [], isEntered: false },
    { outlivesUser: true },
  );

  return {
    state: get,
    subscribe,
    replace: (fields: readonly FormRecord[]) =>
      set({ fields, records: fields, findings: [], isEntered: false }),
    /** Call once the form has been sent. What has been entered stays, so that it can be sent again. */
    recordSent: () => set({ ...get(), isEntered: false }),

    /** For event handlers. While rendering, read through `useFormState`. */
    records: () => get().records,
    /** The entered values, as requests send them. */
    values: (): FormValue[] => toFormValues(get().records, layout),

    /** Enters a value, and clears a check's finding in that row. */
    setValue(row: number, Value: string, SelectIndex?: number) {
      const state = get();
      set({
        ...state,
        isEntered: true,
        records: state.records.map((each, index) => (index === row ? { ...each, Value, SelectIndex } : each)),
        findings: state.findings.filter((finding) => finding.row !== row),
      });
    },
    /** Replaces the check's findings, which show beside the labels. An empty list clears them. */
    showFindings: (findings: readonly FieldCheckResult[]) => set({ ...get(), findings }),
  };
}

export type FormStore = ReturnType<typeof createFormStore>;
