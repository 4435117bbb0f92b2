import { useRef } from 'react';
import { FormObjectType } from '#/core/api/form/codes';
import { type FormValue, generalFormApi } from '#/core/api/form/generalForm';
import { userContactApi } from '#/core/api/newuser/userContact';
import { ContactFormId } from '#/core/constants/settings';
import { useLoad } from '#/core/hooks/useLoad';
import { call } from '#/core/request/call';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { isTelNumber } from '#/core/validation/contact';

export const WRONG_PHONE = '您的联系电话有误';

interface ContactOptions {
  enabled?: boolean;
  goodsLastId?: string;
  /** The number saved with goods that are being edited. It takes the place of the user's stored one. */
  goodsPhone?: string;
  /** Shows no message if the form is refused, so that only `status` tells. */
  quiet?: boolean;
}

/**
 * The number at which the user can be reached about a trade: the stored one, unless the user types another.
 *
 *     {contact.row && <FormPhoneNum {...contact.row} />}
 */
export function useContactPhone(options: ContactOptions = {}) {
  const { enabled = true, goodsLastId = '', goodsPhone, quiet } = options;
  const query = {
    ObjectId: ContactFormId,
    ObjectType: FormObjectType.Contact,
    ...(goodsLastId ? { goodsLastId } : { TypeId: '' }),
  };
  const form = useLoad((options) => call(generalFormApi.get, query, { ...options, quiet }), { enabled });
  const hasOwnPhone = goodsPhone !== undefined;
  const contact = useLoad((options) => call(userContactApi.get, undefined, options), {
    enabled: enabled && !hasOwnPhone,
  });
  const typed = useRef<string>(undefined);

  const fields = form.data ?? [];
  const storedPhone = goodsPhone ?? contact.data?.PhoneNum ?? '';
  const phone = () => typed.current || storedPhone;
  // A user without a stored number may leave the row empty, but only once the app knows that there is none.
  const isAcceptable = (text: string) =>
    ((hasOwnPhone || contact.status === 'ready') && text === storedPhone) || isTelNumber(text);

  const row = {
    title: '您的联系电话',
    placeholder: storedPhone,
    phoneNum: goodsPhone,
    onSaveText(text: string) {
      typed.current = text;
    },
    onEndEditing(text: string) {
      if (text !== '' && !isAcceptable(text)) ToastUtil.showText(WRONG_PHONE);
    },
  };

  return {
    /** The props of `FormPhoneNum`; missing while the contact form has no fields. */
    row: fields.length > 0 ? row : undefined,
    status: form.status,
    isPhoneLoading: !hasOwnPhone && contact.status === 'loading',
    storedPhone,
    phone,
    /** Call before sending: returns the text to toast if the number is not acceptable. */
    complaint() {
      if (isAcceptable(phone())) return undefined;
      // Load the stored number for the next press, as it may be all that is missing.
      if (contact.status === 'failed') void contact.reload();
      return WRONG_PHONE;
    },
    /** The contact form's values, as requests send them. The first one is the number. */
    values: (): FormValue[] =>
      fields.map(({ FldGuid }, index) => ({ FldId: FldGuid, FldValue: index === 0 ? phone() : '' })),
    /** Like `values`, with the type of each field. */
    typedValues: () =>
      fields.map(({ FldGuid, FldType }, index) => ({
        FldType,
        FldId: FldGuid,
        FldValue: index === 0 ? phone() : '',
      })),
    /** Loads again whatever has failed. */
    retry() {
      for (const load of [form, contact]) if (load.status === 'failed') load.reload();
    },
  };
}
