import type { FormValue } from '#/core/api/form/generalForm';
import { type FormLayout, type FormRecord, toFormValues } from '#/core/forms/records';
import type { FieldCheckResult } from '#/core/forms/values';

export interface FormState {
  /** The records as they arrived. */
  fields: readonly FormRecord[];
  records: readonly FormRecord[];
  findings: readonly FieldCheckResult[];
}

/**
 * What has been entered into one form. It lives outside React, so that a keystroke reaches the row
 * that listens to that record and leaves the screen alone.
 */
export function createFormStore(layout: FormLayout) {
  let state: FormState = { fields: [], records: [], findings: [] };
  const listeners = new Set<() => void>();

  function publish(next: FormState) {
    state = next;
    for (const listener of listeners) listener();
  }

  return {
    state: () => state,
    subscribe(listener: () => void) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    replace: (fields: readonly FormRecord[]) => publish({ fields, records: fields, findings: [] }),

    /** For handlers. While drawing, read through `useFormState`. */
    records: () => state.records,
    /** The pairs to submit. */
    values: (): FormValue[] => toFormValues(state.records, layout),

    /** Enters a value, and takes the row's finding away. */
    setValue(row: number, Value: string, SelectIndex?: number) {
      publish({
        ...state,
        records: state.records.map((each, index) => (index === row ? { ...each, Value, SelectIndex } : each)),
        findings: state.findings.filter((finding) => finding.row !== row),
      });
    },
    /** Replaces the findings beside the labels; an empty list clears them. */
    showFindings: (findings: readonly FieldCheckResult[]) => publish({ ...state, findings }),
  };
}

export type FormStore = ReturnType<typeof createFormStore>;
