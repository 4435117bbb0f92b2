import { useState } from 'react';
import { CommonAlert } from '#/components/dialogs/CommonAlert';
import { companiesApi, QQ_COMPANY } from '#/core/api/game/companies';
import { type BindingRecord, BindingWay, bindingsApi } from '#/core/api/thirdbind/bindings';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { useTimeout } from '#/core/hooks/useTimeout';
import { useOptionalLoads } from '#/core/navigation/useOptionalLoads';
import { call } from '#/core/request/call';
import { dataOrNull } from '#/core/request/outcome';
import { ToastUtil } from '#/core/toast/ToastUtil';

const QQ_WAYS = [BindingWay.QQ, BindingWay.QQLogin];
const TOAST_DELAY_MS = 800;

/**
 * Warns a seller who also logs in to this app with a QQ account: the buyer of that account could log in, too. `check`
 * does not wait until the seller has answered the alert.
 */
export function useQQLoginCheck(gameId: string) {
  const [binding, setBinding] = useState<BindingRecord>();
  const toast = useTimeout();
  const add = useOptionalLoads();
  const close = () => setBinding(undefined);

  const check = useStableCallback(() =>
    add(async (options) => {
      const company = await call(companiesApi.model, { gameId }, { ...options, quiet: true });
      if (dataOrNull(company)?.Name !== QQ_COMPANY) return company;
      const Ways = JSON.stringify(QQ_WAYS);
      const bindings = await call(bindingsApi.list, { Ways }, { ...options, quiet: true });
      const isBound = ({ Way, BindingId }: BindingRecord) =>
        QQ_WAYS.includes(Number(Way)) && BindingId !== null;
      if (bindings.ok) setBinding(bindings.data?.findLast(isBound));
      return bindings;
    }, 'binding'),
  );

  const unbind = useSubmitLock(async () => {
    if (!binding) return;
    if (!(await call(bindingsApi.unbind, { Id: binding.Id })).ok) return check();
    close();
    toast.start(() => ToastUtil.showText('解绑成功'), TOAST_DELAY_MS);
  });

  return {
    check,
    alert: (
      <CommonAlert
        visible={binding !== undefined}
        title="您的账户已绑定QQ登录"
        message="请确认您要出售的QQ号码与Velmora账户绑定的QQ号码是否一致，如果一致请务必点击“解绑QQ”后再出售，否则成交后买家可能通过QQ登录您的Velmora账户。"
        cancel="取消"
        sure="解绑QQ"
        cancelClick={close}
        sureClick={unbind}
        onBack={close}
      />
    ),
  };
}
