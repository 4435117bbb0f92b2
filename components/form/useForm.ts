import { useLayoutEffect, useState, useSyncExternalStore } from 'react';
import { FieldType } from '#/core/api/form/codes';
import { type FormQuery, type FormValue, generalFormApi } from '#/core/api/form/generalForm';
import { type FormLayout, type FormRecord, toRecords } from '#/core/forms/records';
import { type LoadStatus, useLoad } from '#/core/hooks/useLoad';
import { useHoldsDraft } from '#/core/navigation/drafts';
import { getGameInterworking } from '#/core/queries/gameInfo';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import type { Outcome } from '#/core/request/outcome';
import { useUploadWatch } from '#/core/uploads/uploadWatch';
import { createFormStore, type FormState, type FormStore } from './formStore';

const NO_FIELDS: readonly FormRecord[] = [];

/** The goods whose routes and interworking servers the pickers offer. */
export interface FormGoods {
  gameId?: string;
  lastId?: string;
  goodsTypeId?: string;
  /** The names on the goods' route. If given, a field that asks for it lets the buyer confirm this route. */
  qu?: string;
}

export interface FormOptions {
  layout: FormLayout;
  /** The form loads once this is set. Another query replaces the form and its values. */
  query: FormQuery | null | undefined | false;
  /** For a screen that uses another spelling of the path. */
  endpoint?: typeof generalFormApi.get;
  /** Shows no message if the form is refused, so that only `status` tells. */
  quiet?: boolean;
  goods?: FormGoods;
  /** The object type to ask for when the form turns out to be empty. */
  fallbackType?: FormQuery['ObjectType'];
  /** The initial values, read when the form is loaded. */
  saved?: readonly Partial<FormValue>[];
  /** Adds or reorders fields after loading. */
  prepare?: (fields: FormRecord[]) => FormRecord[];
}

async function fetchRecords(
  { layout, query, endpoint = generalFormApi.get, quiet, fallbackType, saved, prepare }: FormOptions,
  calls: CallOptions,
): Promise<Outcome<FormRecord[]>> {
  if (!query) return { ok: true, data: [] };
  const options = quiet ? { ...calls, quiet } : calls;
  let answer = await call(endpoint, query, options);
  if (answer.ok && !answer.data?.length && fallbackType !== undefined) {
    answer = await call(endpoint, { ...query, ObjectType: fallbackType }, options);
  }
  if (!answer.ok) return answer;
  const fields = Array.isArray(answer.data) ? answer.data : [];
  return { ok: true, data: toRecords(prepare ? prepare(fields) : fields, layout, saved) };
}

function useInterworkingServers(isNeeded: boolean, { lastId = '', goodsTypeId = '' }: FormGoods) {
  const { status, data, reload } = useLoad((options) => getGameInterworking(lastId, goodsTypeId, options), {
    key: [lastId, goodsTypeId],
    enabled: isNeeded && lastId !== '',
  });
  const names = (data ?? []).map(({ GameOtherName }) => (GameOtherName ?? []).join('/'));
  return { status, reload, names: status === 'ready' && names.length === 0 ? ['无互通区服'] : names };
}

interface LoadedFields {
  status: LoadStatus;
  isEnabled: boolean;
  data: readonly FormRecord[] | undefined;
  reload: () => Promise<unknown>;
}

/** Loads a form that the service defines and keeps its values. `FormRows` draws it. */
export function useForm(options: FormOptions) {
  const { layout, query, goods } = options;
  const loaded = useLoad((calls) => fetchRecords(options, calls), { key: query, enabled: Boolean(query) });
  return useFormOf(layout, loaded, goods);
}

/** Like `useForm`, for fields that a screen puts together itself. Pass the result of its `useLoad`. */
export function useFormOf(
  layout: FormLayout,
  { status, isEnabled, data, reload }: LoadedFields,
  goods: FormGoods = {},
) {
  const [store] = useState(() => createFormStore(layout));
  const fields = data ?? NO_FIELDS;
  useLayoutEffect(() => store.replace(fields), [store, fields]);
  useHoldsDraft(() => store.state().isEntered);

  const hasServerField = fields.some(({ FldType }) => FldType === FieldType.InterworkingServers);
  const servers = useInterworkingServers(hasServerField, goods);
  const { watchUpload, isUploading } = useUploadWatch();

  return {
    layout,
    goods,
    status,
    /** Whether there is a form to load. */
    isEnabled,
    /** The fields as they were loaded. `store` holds what the user has entered since. */
    fields,
    /** Loads the form again. Its answer replaces what has been entered. */
    reload,
    servers,
    store,
    watchUpload,
    /** Whether a picture is still uploading, and so is not in `store` yet. */
    isUploading,
  };
}

export type Form = ReturnType<typeof useForm>;

/** Reads one thing about a form, and redraws when it changes. `select` must not build a new object. */
export const useFormState = <Selected>(store: FormStore, select: (state: FormState) => Selected) =>
  useSyncExternalStore(store.subscribe, () => select(store.state()));
