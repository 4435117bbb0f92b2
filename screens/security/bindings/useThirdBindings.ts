import { useState } from 'react';
import { bindAuthorizationApi } from '#/core/api/thirdbind/authorize';
import { type BindingRecord, BindingWay, bindingsApi } from '#/core/api/thirdbind/bindings';
import { useLoad } from '#/core/hooks/useLoad';
import { type IsStillThere, useSubmitLock } from '#/core/hooks/useSubmitLock';
import { useThrottledPress } from '#/core/hooks/useThrottledPress';
import { device } from '#/core/platform/device';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import type { Outcome } from '#/core/request/outcome';
import { loadAccount } from '#/core/session/loadAccount';
import { forCurrentUser } from '#/core/session/owner';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { listBindings } from './listBindings';
import { PLATFORMS, type Platform } from './platforms';

const THROTTLE_MS = 1500;

const { WeChat, QQ, DingTalk, Alipay, WeChatLogin, QQLogin } = BindingWay;
const getBindedList = (options: CallOptions) =>
  listBindings([QQ, WeChat, Alipay, DingTalk, WeChatLogin, QQLogin], options);

/** An account can have bound a platform more than once. The last row counts. */
function boundRecord(records: readonly BindingRecord[], { ways }: Platform) {
  const record = records.findLast(({ Way }) => ways.includes(Number(Way)));
  return (record?.BindingId ?? null) === null ? undefined : record;
}

export function useThirdBindings() {
  const userName = useLoad(loadAccount).data?.UserName ?? '';
  const [round, setRound] = useState(1);
  const { status, data, reload } = useLoad(getBindedList, { key: round });
  const [question, setQuestion] = useState<{ title: string; id: string }>();

  /**
   * After a success, clears the rows and loads them. A failure has probably changed nothing: the rows stay meanwhile.
   */
  const reloadAfter = ({ ok }: Outcome<unknown>) => (ok ? setRound((now) => now + 1) : reload());

  /** `undefined` unless the bindings have loaded: a platform that is bound must not be bound again. */
  const known = status === 'ready' ? (data ?? []) : undefined;

  async function recordsNow() {
    const answer = await reload();
    return answer?.ok ? (answer.data ?? []) : undefined;
  }

  async function thirdBind(authorize: NonNullable<Platform['binding']>['authorize']) {
    const grant = await forCurrentUser(authorize());
    if (!grant) return;
    const Source = device.os === 'ios' ? '10' : '11';
    reloadAfter(await call(bindAuthorizationApi.redirect, { Source, State: 'State', ...grant }));
  }

  const unbind = useSubmitLock(async (_, Id: string) => {
    const hideLoading = ToastUtil.showLoading();
    const unbound = await call(bindingsApi.unbind, { Id });
    hideLoading();
    if (unbound.ok) ToastUtil.showText('解绑成功');
    reloadAfter(unbound);
  });

  const press = useThrottledPress(
    async (index: number, isStillThere: IsStillThere) => {
      const platform = PLATFORMS[index];
      const records = known ?? (await recordsNow());
      if (!platform?.binding || !records || !isStillThere()) return;
      const record = boundRecord(records, platform);
      if (record) setQuestion({ title: platform.binding.unbindTitle, id: record.Id });
      else void thirdBind(platform.binding.authorize);
    },
    THROTTLE_MS,
    (index) => index,
  );

  return {
    /** `undefined` until the bindings are known. */
    isBound: (platform: Platform) => known && boundRecord(known, platform) !== undefined,
    press,
    question: {
      visible: question !== undefined,
      title: question?.title,
      userName,
      cancel: () => setQuestion(undefined),
      confirm() {
        setQuestion(undefined);
        if (question) void unbind(question.id);
      },
    },
  };
}
