import { useState } from 'react';
import { FormObjectType } from '#/core/api/form/codes';
import { generalFormApi } from '#/core/api/form/generalForm';
import { userContactApi } from '#/core/api/newuser/userContact';
import { ContactFormId } from '#/core/constants/settings';
import { toRecords } from '#/core/forms/records';
import { useLoad } from '#/core/hooks/useLoad';
import { useHoldsDraft } from '#/core/navigation/drafts';
import { call } from '#/core/request/call';

const QUERY = { ObjectId: ContactFormId, TypeId: '', ObjectType: FormObjectType.Contact };

interface Entry {
  /** A text row reads its value only when it mounts, so a prefilled value needs a new key. Typing keeps the key. */
  key: string;
  Value: string;
}

/** The contact form. Its first two rows hold the stored phone and QQ, unless the user has typed there. */
export function useContactRows(enabled: boolean) {
  const form = useLoad((options) => call(generalFormApi.get, QUERY, options), { enabled });
  const stored = useLoad((options) => call(userContactApi.get, undefined, options), {
    enabled: form.status === 'ready',
  }).data;
  const [typed, setTyped] = useState<Record<number, Entry>>({});
  useHoldsDraft(() => Object.keys(typed).length > 0);

  const prefills = [stored?.PhoneNum, stored?.QQ];
  const rows = toRecords(form.data ?? [], 'compact').map((field, row) => {
    const prefill = prefills[row] ?? '';
    const { key, Value } = typed[row] ?? { key: `${row}-${prefill}`, Value: prefill };
    return {
      key,
      record: { ...field, Value },
      type: (text: string) => setTyped((now) => ({ ...now, [row]: { key, Value: text } })),
    };
  });

  return { status: form.status, reload: form.reload, rows };
}
