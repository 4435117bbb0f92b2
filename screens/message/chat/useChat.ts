import { useEffect, useRef, useState } from 'react';
import { ChatContentType } from '#/core/api/imservice/chatMessage';
import { useCurrentState } from '#/core/hooks/useCurrentState';
import { useIsMounted } from '#/core/hooks/useIsMounted';
import { useLatest } from '#/core/hooks/useLatest';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import type { OrderChatManager } from '#/core/hubs/OrderChatManager';
import type { PickedMedia } from '#/core/media/pickedMedia';
import { useOnFront } from '#/core/navigation/useOnFront';
import { isLoadDone, useOptionalLoads } from '#/core/navigation/useOptionalLoads';
import { useScreenFocused } from '#/core/navigation/useScreenFocused';
import { appState } from '#/core/platform/appState';
import type { CallOptions } from '#/core/request/FetchManager';
import { NO_NETWORK, toastSoon } from '#/core/request/failures';
import { markUser } from '#/core/session/owner';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { imClients } from './clients';
import { receivePage } from './history';
import { receive, receiveRead } from './receive';
import { sendMedia } from './sendMedia';
import type { ChatSetup } from './setup';
import { type Effect, initialChat, type Step, withFailure, withGap, withReading } from './state';
import { unreadCount } from './unreadCount';
import { useHistory } from './useHistory';

/** A text comes back to its field, but a picture or video is lost. */
const UNSENT: Partial<Record<ChatContentType, string>> = {
  [ChatContentType.Image]: '图片发送失败，请检查网络后重试',
  [ChatContentType.Video]: '视频发送失败，请检查网络后重试',
};

/**
 * The engine of every IM chat; `ChatPage` draws what it returns. After each connect, it reads the group, joins it and
 * loads the newest page. From then on, hub events change the chat, by the rules of `receive.ts`. Even the viewer's own
 * messages show only when the hub echoes them. Pending messages are still sent after the user has left.
 */
export function useChat(setup: ChatSetup) {
  const { groupId, businessId, session = 0 } = setup;
  const client = useRef<OrderChatManager>(undefined);
  /** The newest client, also once the user has left. */
  const sender = useRef<OrderChatManager>(undefined);
  const [isOwnerHere] = useState(() => markUser());
  const { shown, current, change } = useCurrentState(initialChat);
  const [attempt, setAttempt] = useState(0);
  const latestUnread = useLatest();
  const add = useOptionalLoads();
  const isInFront = useScreenFocused();
  const isMounted = useIsMounted();
  /** The latest setup. It may have changed by the time the hub or a service answers. */
  const newest = useStableCallback(() => setup);

  const getMsgUnread = useStableCallback(async () => {
    const other = setup.otherGroup;
    if (!client.current || !other?.id) return;
    const isCurrent = latestUnread.begin();
    const otherUnread = await unreadCount(client.current, other.id, other.businessId);
    if (isCurrent() && otherUnread !== undefined) change((state) => ({ ...state, otherUnread }));
  });

  async function readGroup(options: CallOptions) {
    const hub = client.current;
    if (!hub) return true;
    const reading = await newest().loadGroup(options);
    if (!reading.ok) return reading;
    if (hub !== client.current) return false;
    // Keep an ended chat closed: this answer may be from before its end.
    const isClosed = hub.isStopped || reading.data.closed;
    change((state) => withReading(state, { ...reading.data, closed: isClosed }));
    const { ownMark, closed } = current();
    if (reading.data.mayJoin && !closed)
      hub[setup.joinMethod ?? 'joinDialogGroupByBusinessId'](ownMark, groupId, businessId);
    void getMsgUnread();
    return true;
  }

  /**
   * Call when the group may have changed. Resolves with a boolean, so that `useOptionalLoads` also repeats a refused
   * load: until it succeeds, the user may be unable to write.
   */
  const getChatGroupInfos = () => add(async () => isLoadDone(await readGroup({ isSilent: true })), 'group');

  /** Messages count as read only while the chat is in front and none before them is missing. */
  const isRead = useStableCallback(
    () => isInFront && appState.current() === 'active' && current().missingAfter === undefined,
  );

  function acknowledge(addressee: string) {
    const { ownMark } = current();
    if (ownMark && isRead()) client.current?.chatMsgReadBusiness(groupId, ownMark, addressee, businessId);
  }

  async function sendReadMessage() {
    if (!client.current || !isRead()) return;
    const count = await unreadCount(client.current, groupId, businessId);
    if (count !== 0) acknowledge(current().partnerMark);
  }

  function retry() {
    change((state) => ({ ...state, status: 'loading' }));
    setAttempt((count) => count + 1);
  }

  function carryOut(effect: Effect) {
    if (effect.kind === 'acknowledge') acknowledge(effect.addressee);
    else if (effect.kind === 'acknowledgeAll') void sendReadMessage();
    else if (effect.kind === 'announce') newest().onAnnouncement?.();
    else if (effect.kind === 'countOtherUnread') void getMsgUnread();
    else if (effect.kind === 'readGroup') void getChatGroupInfos();
    else retry();
  }

  function take({ state, effects }: Step) {
    change(() => state);
    effects.forEach(carryOut);
  }

  const history = useHistory(setup, (MsgNum, messages) =>
    take(receivePage(current(), MsgNum, messages, newest())),
  );

  function fail(hub: OrderChatManager) {
    if (hub === client.current) change(withFailure);
  }

  /**
   * Call after each connect. Loads the group and the newest messages. Resolves with a boolean, so that
   * `useOptionalLoads` also repeats a refused load: until it succeeds, an open chat lacks messages.
   */
  async function enter(options: CallOptions = { isSilent: current().status === 'ready' }) {
    const hub = client.current;
    // If not connected, do nothing: the next connect calls `enter` anyway.
    if (!hub?.isConnected) return true;
    const group = await readGroup(options);
    const answer = isLoadDone(group) ? await history.loadNewest(options) : group;
    if (!isLoadDone(answer)) fail(hub);
    return isLoadDone(answer) || hub !== client.current;
  }

  /** Reconnects if needed, or an open chat would miss new messages. */
  function bringBack() {
    void client.current?.bringBack();
  }
  useOnFront(() => {
    bringBack();
    void sendReadMessage();
  });

  /** Call when the order or case may have changed: it decides who may write. A chat that has ended stays closed. */
  function refreshGroup() {
    bringBack();
    if (client.current?.isConnected) void getChatGroupInfos();
  }

  const setClosed = (closed: boolean) => change((state) => ({ ...state, closed }));

  /** Closes the chat and its connection, until the next `session`. */
  function end() {
    setClosed(true);
    if (client.current?.isConnected) client.current.stop();
  }

  const messageMangagerHandler = useStableCallback(() => {
    const hub = imClients.take(groupId);
    client.current = hub;
    sender.current = hub;
    hub.isPreSale = setup.isPreSale ?? false;
    hub[setup.slot ?? 'receiveMessage'] = (message) => take(receive(current(), message, newest()));
    hub.receiveMsgRead = (receipt) => change((state) => receiveRead(state, receipt, newest()));
    hub.freeMsgBusiness = (notice) => newest().onBusinessNotice?.(notice);
    hub.closeChatBusiness = ({ BusinessId, GroupId }) => {
      if (setup.closesWithBusiness && BusinessId === businessId && GroupId === groupId) setClosed(true);
    };
    hub.closeChat = () => setClosed(true);
    hub.stopClient = () => {
      end();
      newest().onStopped?.();
    };
    hub.restarting = () => change(withGap);

    const onConnected = () => void add(enter, 'newest');
    hub.resumed = onConnected;
    void hub.start(onConnected).then((isUp) => isUp || fail(hub));
    return () => {
      client.current = undefined;
      imClients.leave(groupId, hub);
    };
  });

  const sessionKey = session === null ? null : `${session} ${attempt}`;
  useEffect(
    () => (sessionKey === null ? undefined : messageMangagerHandler()),
    [sessionKey, messageMangagerHandler],
  );

  useEffect(() => ToastUtil.hideAllTips, []);

  function tellUnsent(reason: string) {
    if (isOwnerHere()) toastSoon(isMounted() ? reason : `消息未发送：${reason}`);
  }

  /**
   * Sends a message. Resolves within ten seconds, to true if the message was sent. If not, the user is told. Returns
   * false at once if there is no client or the group is not loaded.
   */
  function send(kind: ChatContentType, body: string, receiverMark?: string) {
    const hub = sender.current;
    const { ownMark, partnerMark } = current();
    const unsent = UNSENT[kind] ?? NO_NETWORK;
    if (!hub || !ownMark) {
      tellUnsent(unsent);
      return false;
    }
    const business = setup.omitsBusinessId ? undefined : businessId;
    const message = hub.generateMessage(kind, body, groupId, ownMark, receiverMark || partnerMark, business);
    return hub.sendMsg(message).then(({ isSent, refusal }) => {
      if (!isSent) tellUnsent(refusal || unsent);
      // The chat may have been closed elsewhere.
      if (refusal !== undefined) void getChatGroupInfos();
      return isSent;
    });
  }

  function selectMedia(picking: Promise<PickedMedia[]>) {
    const sending = picking.then((items) => sendMedia(items, send));
    client.current?.keepFor(sending);
  }

  const { ownMark, partnerMark, closed, status, otherUnread, rows, endRequests, cursor } = shown;
  return {
    groupId,
    ownMark,
    partnerMark,
    closed,
    status,
    otherUnread,
    list: {
      rows,
      endRequests,
      hasOlder: cursor !== undefined,
      isLoadingOlder: history.refreshData.busy,
      refreshData: () => void history.refreshData(cursor),
    },
    getMsgUnread,
    getChatGroupInfos,
    setClosed,
    end,
    refreshGroup,
    /** Sends a text to the partner, or to the given receiver. */
    sendText: (text: string, receiverMark?: string) => send(ChatContentType.Text, text, receiverMark),
    selectMedia,
    retry,
  };
}

export type Chat = ReturnType<typeof useChat>;
