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

/** What the route picker and the list of interworking servers are about. */
export interface FormGoods {
  gameId?: string;
  lastId?: string;
  goodsTypeId?: string;
  /** The goods' route as names. Giving it lets a field that asks for it confirm that route. */
  qu?: string;
}

export interface FormOptions {
  layout: FormLayout;
  /** Nothing is asked until there is one. Another query replaces the form and its values. */
  query: FormQuery | null | undefined | false;
  /** For a screen that spells the path otherwise. */
  endpoint?: typeof generalFormApi.get;
  /** Leaves it to `status` to tell of a refusal. */
  quiet?: boolean;
  goods?: FormGoods;
  /** The object type to ask for when the form turns out to be empty. */
  fallbackType?: FormQuery['ObjectType'];
  /** Values to start with, as they stand when the form is asked for. */
  saved?: readonly Partial<FormValue>[];
  /** Adds to or reorders the fields as they arrive. */
  prepare?: (fields: FormRecord[]) => FormRecord[];
}

async function fetchRecords(
  { layout, query, endpoint = generalFormApi.get, quiet, fallbackType, saved, prepare }: FormOptions,
  { isSilent }: CallOptions,
): Promise<Outcome<FormRecord[]>> {
  if (!query) return { ok: true, data: [] };
  let answer = await call(endpoint, query, { quiet, isSilent });
  if (answer.ok && !answer.data?.length && fallbackType !== undefined) {
    answer = await call(endpoint, { ...query, ObjectType: fallbackType }, { quiet, isSilent });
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

/** The same for fields that a screen puts together itself, given as the result of its `useLoad`. */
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
    /** Whether there is a form to ask for. */
    isEnabled,
    /** The rows as they arrived. What has been entered since is in `store`. */
    fields,
    /** Asks again for what has failed. An answer that comes anew replaces what has been entered. */
    reload,
    servers,
    store,
    watchUpload,
    /** Whether a picture is on its way, which `store` does not hold yet. */
    isUploading,
  };
}

export type Form = ReturnType<typeof useForm>;

/** Follows one thing about a form, such as whether it is complete. `select` must not build a new object. */
export const useFormState = <Selected>(store: FormStore, select: (state: FormState) => Selected) =>
  useSyncExternalStore(store.subscribe, () => select(store.state()));
