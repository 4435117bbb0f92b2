import { useForm, useFormState } from '#/components/form/useForm';
import { FormObjectType } from '#/core/api/form/codes';
import { type ReceiverInfoRequest, receiverInfoApi } from '#/core/api/luckydraw/receiverInfo';
import { appEvents } from '#/core/events/appEvents';
import { accountTextComplaint, missingValueComplaint, toFormValues } from '#/core/forms/records';
import { type LoadStatus, useLoad } from '#/core/hooks/useLoad';
import { useSafeRequest } from '#/core/hooks/useSafeRequest';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { closeScreen } from '#/core/navigation/navigate';
import type { ScreenProps } from '#/core/navigation/routes';
import { call } from '#/core/request/call';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { PICTURE_PROGRESS } from '#/core/uploads/uploadWatch';
import { useContactRows } from './useContactRows';

export function useAddReceipts({ key, params: { drawId, positon } }: ScreenProps<'AddReceipts'>['route']) {
  const draw = useLoad((options) => call(receiverInfoApi.draw, { id: drawId }, options), { key: drawId });
  const hasDraw = draw.status === 'ready';
  const receiving = useForm({
    layout: 'compact',
    query: hasDraw && { ObjectId: draw.data?.FormId ?? '', TypeId: '', ObjectType: FormObjectType.Prize },
  });
  const contact = useContactRows(hasDraw);
  const contactRecords = contact.rows.map(({ record }) => record);

  const loads = [draw, receiving, contact];
  const failed = loads.filter((load) => load.status === 'failed');
  const hasArrived = loads.every((load) => load.status === 'ready');
  const pending: LoadStatus = failed.length > 0 ? 'failed' : 'loading';
  const isReceivingFilled = useFormState(receiving.store, ({ records }) => !missingValueComplaint(records));

  const give = useSafeRequest(
    (receiver: Omit<ReceiverInfoRequest, 'Id'>) => call(receiverInfoApi.add, { ...receiver, Id: drawId }),
    async () => {
      const given = await call(receiverInfoApi.given, { id: drawId }, { quiet: true });
      if (!given.ok) return given;
      return given.data?.length ? { ok: true, data: undefined } : undefined;
    },
  );

  const getReqSubmit = useSubmitLock(async () => {
    const complaint = receiving.isUploading()
      ? PICTURE_PROGRESS
      : accountTextComplaint(receiving.store.records());
    if (complaint) return ToastUtil.showText(complaint);

    const added = await give({
      Receiving: receiving.store.values(),
      Contact: toFormValues(contactRecords, 'compact'),
    });
    appEvents.emit('AddReceipts', positon);
    if (added.ok) closeScreen(key);
  });

  return {
    drawName: draw.data?.DrawName,
    receiving,
    contactRows: contact.rows,
    /** The state to show in place of rows that have not loaded. */
    pending: hasArrived ? undefined : pending,
    retry() {
      for (const load of failed) load.reload();
    },
    // The information can be given only once, so it never goes out with a form missing.
    canSubmit: hasArrived && isReceivingFilled && !missingValueComplaint(contactRecords),
    submit: getReqSubmit,
  };
}
