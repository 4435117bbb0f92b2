import dayjs from 'dayjs';
import { useEffect, useRef, useState } from 'react';
import { ChatContentType, type ChatMessage, ChatMessageType } from '#/core/api/imservice/chatMessage';
import type { BusinessNotice, ClosedChat, ReadReceipt } from '#/core/api/imservice/hub';
import { useIsMounted } from '#/core/hooks/useIsMounted';
import { useLatest } from '#/core/hooks/useLatest';
import type { LoadStatus } from '#/core/hooks/useLoad';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { OrderChatManager } from '#/core/hubs/OrderChatManager';
import type { PickedMedia } from '#/core/media/pickedMedia';
import { useOnFront } from '#/core/navigation/useOnFront';
import { NO_NETWORK, toastSoon } from '#/core/request/failures';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { readContent } from './content';
import { sendMedia } from './sendMedia';
import type { ChatSetup } from './setup';
import type { ChatRow } from './transcript';
import { unreadCount } from './unreadCount';
import { useTranscript } from './useTranscript';

/** A text goes back into its field, but these are gone. */
const UNSENT: Partial<Record<ChatContentType, string>> = {
  [ChatContentType.Image]: '图片发送失败，请检查网络后重试',
  [ChatContentType.Video]: '视频发送失败，请检查网络后重试',
};

/** On opening, a notice as young as this may have followed what the screen had loaded before it was connected. */
const FRESH_SECONDS = 60;

const isFresh = ({ CreateDate }: ChatMessage) => dayjs().diff(CreateDate, 'second') < FRESH_SECONDS;

interface Seat {
  ownMark: string;
  partnerMark: string;
  closed: boolean;
  userMarks: readonly string[];
}

/** The marks are empty until the group has been read. */
const UNSEATED: Seat = { ownMark: '', partnerMark: '', closed: false, userMarks: [] };

/**
 * The engine of every IM chat; `ChatPage` draws what it returns. Whenever its hub client has connected it reads
 * the group, acknowledges what is unread, joins and loads the newest page. From then on it lives on hub events:
 * even the viewer's own messages show only when the hub echoes them.
 */
export function useChat(setup: ChatSetup) {
  const { groupId, businessId, session = 0 } = setup;
  const client = useRef<OrderChatManager>(undefined);
  const [status, setStatus] = useState<LoadStatus>('loading');
  const [attempt, setAttempt] = useState(0);
  const [otherUnread, setOtherUnread] = useState(0);
  const latestUnread = useLatest();
  const isMounted = useIsMounted();

  // Hub events can follow an answer before the next render, so the seat is also kept where they can see it.
  const seat = useRef(UNSEATED);
  const [shownSeat, setShownSeat] = useState(UNSEATED);
  const changeSeat = useStableCallback((change: Partial<Seat>) => {
    const { ownMark, partnerMark, closed, userMarks } = seat.current;
    seat.current = {
      ownMark: change.ownMark ?? ownMark,
      partnerMark: change.partnerMark ?? partnerMark,
      closed: change.closed ?? closed,
      userMarks: change.userMarks ?? userMarks,
    };
    setShownSeat(seat.current);
  });
  const transcript = useTranscript(setup, {
    ownMark: () => seat.current.ownMark,
    isOtherUsers({ SenderMark = '' }) {
      const { ownMark, userMarks } = seat.current;
      // Until the group has been read nobody can be told from the service, so nobody passes for it.
      return userMarks.length === 0 || (SenderMark !== ownMark && userMarks.includes(SenderMark));
    },
  });

  const getMsgUnread = useStableCallback(async () => {
    const other = setup.otherGroup;
    if (!client.current || !other?.id) return;
    const isCurrent = latestUnread.begin();
    const count = await unreadCount(client.current, other.id, other.businessId);
    if (isCurrent() && count !== undefined) setOtherUnread(count);
  });

  /** Tells whether the group was read. */
  const getChatGroupInfos = useStableCallback(async () => {
    const hub = client.current;
    const reading = hub && (await setup.loadGroup());
    if (!reading || hub !== client.current) return false;
    changeSeat(reading);
    const { ownMark, closed } = seat.current;
    if (reading.mayJoin && !closed)
      hub[setup.joinMethod ?? 'joinDialogGroupByBusinessId'](ownMark, groupId, businessId);
    void getMsgUnread();
    return true;
  });

  function acknowledge(addressee: string | undefined) {
    const { ownMark } = seat.current;
    if (ownMark && addressee !== undefined)
      client.current?.chatMsgReadBusiness(groupId, ownMark, addressee, businessId);
  }

  async function sendReadMessage(hub: OrderChatManager) {
    if (await unreadCount(hub, groupId, businessId)) acknowledge(seat.current.partnerMark);
  }

  const fail = useStableCallback((hub: OrderChatManager) => {
    if (hub === client.current) setStatus((now) => (now === 'ready' ? now : 'failed'));
  });

  function hearMissed(missed: ChatRow[], isReturn = true) {
    const isNews = ({ content, message }: ChatRow) =>
      content.Type === ChatMessageType.Notice && (isReturn || isFresh(message));
    if (missed.some(isNews)) setup.onAnnouncement?.();
  }

  const enter = useStableCallback(async (hub: OrderChatManager, isReturn: boolean) => {
    if (!(await getChatGroupInfos())) return fail(hub);
    void sendReadMessage(hub);
    const history = await transcript.loadNewest((missed) => hearMissed(missed, isReturn));
    if (history === 'loaded') setStatus('ready');
    if (history === 'failed') fail(hub);
  });

  const catchUp = useStableCallback((hub: OrderChatManager) => {
    void sendReadMessage(hub);
    void getMsgUnread();
    void transcript.loadNewest(hearMissed);
  });

  function retry() {
    setStatus('loading');
    setAttempt((count) => count + 1);
  }

  /** A line that has dropped stays down, and what is said meanwhile would be missing from a chat that goes on without it. */
  const bringBack = useStableCallback(() => {
    if (client.current?.isCutOff) retry();
  });
  useOnFront(bringBack);

  const onMessage = useStableCallback((message: ChatMessage) => {
    const content = readContent(message.Content);
    if (message.IsRepetitionSend || (message.Content && !content)) return;
    const isInOther = message.GroupId === setup.otherGroup?.id;
    if (isInOther) void getMsgUnread();
    const isNotice =
      content?.Type === ChatMessageType.Notice && !seat.current.userMarks.includes(message.SenderMark ?? '');
    if (isNotice && (isInOther || message.GroupId === groupId)) setup.onAnnouncement?.();
    if (setup.heedsGroupEvents && content?.Type === ChatMessageType.GroupEvent)
      return void getChatGroupInfos();
    if (message.GroupId !== groupId) return;

    const { ownMark, partnerMark } = seat.current;
    const hasText = Boolean(content && message.CreateDate);
    if (hasText) transcript.append(message);
    // It would stand there alone, in place of the offer to load the chat again.
    if (hasText && status === 'failed') retry();
    if (ownMark && message.SenderMark === ownMark) return;
    if (hasText)
      acknowledge(setup.receiptAddressee ? setup.receiptAddressee(message, partnerMark) : partnerMark);
    else transcript.updateMsgRead(setup.readByReceiver?.onEmptyMessage ? message.SenderMark : undefined);
  });

  const onReceipt = useStableCallback(({ GroupId, SenderMark }: ReadReceipt) => {
    if ((GroupId && GroupId !== groupId) || SenderMark === seat.current.ownMark) return;
    transcript.updateMsgRead(setup.readByReceiver?.onReceipt ? SenderMark : undefined);
  });

  const setClosed = useStableCallback((closed: boolean) => changeSeat({ closed }));

  /** Closes the chat and its connection, until the next `session`. */
  const end = useStableCallback(() => {
    setClosed(true);
    if (client.current?.isConnected) client.current.stop();
  });

  const onStopped = useStableCallback(() => {
    end();
    setup.onStopped?.();
  });
  const onBusinessNotice = useStableCallback((notice: BusinessNotice) => setup.onBusinessNotice?.(notice));
  const onBusinessClosed = useStableCallback(({ BusinessId, GroupId }: ClosedChat) => {
    if (setup.closesWithBusiness && BusinessId === businessId && GroupId === groupId) setClosed(true);
  });

  const messageMangagerHandler = useStableCallback(() => {
    const hub = new OrderChatManager();
    hub.isPreSale = setup.isPreSale ?? false;
    hub[setup.slot ?? 'receiveMessage'] = onMessage;
    hub.receiveMsgRead = onReceipt;
    hub.freeMsgBusiness = onBusinessNotice;
    hub.closeChatBusiness = onBusinessClosed;
    hub.closeChat = () => setClosed(true);
    hub.stopClient = onStopped;
    hub.resumed = () => catchUp(hub);
    return hub;
  });

  const sessionKey = session === null ? null : `${session} ${attempt} ${groupId}`;
  useEffect(() => {
    if (sessionKey === null) return;
    const hub = messageMangagerHandler();
    client.current = hub;
    let isReturn = false;
    function onConnected() {
      void enter(hub, isReturn);
      isReturn = true;
    }
    void hub.start(onConnected).then((isUp) => isUp || fail(hub));
    return () => {
      client.current = undefined;
      hub.stop();
    };
  }, [sessionKey, messageMangagerHandler, enter, fail]);

  useEffect(() => ToastUtil.hideAllTips, []);

  /**
   * Tells, in time, whether the message went out, and the user if it did not. False when it cannot even be
   * addressed, or has no client to take it.
   */
  const send = useStableCallback((kind: ChatContentType, body: string, receiverMark?: string) => {
    const hub = client.current;
    const { ownMark, partnerMark } = seat.current;
    const unsent = UNSENT[kind] ?? NO_NETWORK;
    if (!hub || !ownMark) {
      ToastUtil.showText(isMounted() ? unsent : '已离开会话，消息未发送');
      return false;
    }
    const business = setup.omitsBusinessId ? undefined : businessId;
    const message = hub.generateMessage(kind, body, groupId, ownMark, receiverMark || partnerMark, business);
    return hub.sendMsg(message).then(({ isSent, refusal }) => {
      if (!isSent) toastSoon(refusal || unsent);
      // The chat may have been closed elsewhere.
      if (refusal !== undefined) void getChatGroupInfos();
      return isSent;
    });
  });

  return {
    ...shownSeat,
    list: transcript.list,
    status,
    otherUnread,
    getMsgUnread,
    getChatGroupInfos,
    setClosed,
    end,
    bringBack,
    /** To the partner, unless a receiver is named. */
    sendText: (text: string, receiverMark?: string) => send(ChatContentType.Text, text, receiverMark),
    selectMedia: (items: PickedMedia[]) => sendMedia(items, send),
    retry,
  };
}

export type Chat = ReturnType<typeof useChat>;
