import dayjs from 'dayjs';
import { useState } from 'react';
import { useChatText } from '#/components/chat/useChatText';
import { ChatContentType } from '#/core/api/imservice/chatMessage';
import { DATE_TIME } from '#/core/dates/format';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import type { PickedMedia } from '#/core/media/pickedMedia';
import { device } from '#/core/platform/device';
import { handleImageUrl } from '#/core/text/addresses';
import { clearBr } from '#/core/text/html';
import { trim } from '#/core/text/plain';
import { uploadPicked } from '#/core/uploads/picked';
import type { Say } from '#/screens/service/client/RobotChatHelper';
import type { RobotChatEngine } from './useRobotChat';

/** Adds the scheme to a URL, but only on Android. */
const completed = (address: string) => (device.os === 'android' ? (handleImageUrl(address) ?? '') : address);

/**
 * Uploads the picked media, and returns how to send it. After a failed upload, tells the user and returns `undefined`.
 */
async function upload(items: PickedMedia[]): Promise<Say | undefined> {
  const uploaded = await uploadPicked(items);
  const addressesOf = (kind: ChatContentType) =>
    uploaded.filter(({ Type }) => Type === kind).map(({ Url }) => completed(Url));
  const [video] = addressesOf(ChatContentType.Video);
  if (video) return (hub, toRobot) => hub.sendVideoMessage(video, toRobot);
  const pictures = addressesOf(ChatContentType.Image);
  const [first, second] = pictures;
  // The pictures belong together, so none is sent if one failed to upload.
  if (!first || !pictures.every(Boolean)) return undefined;
  return (hub, toRobot) =>
    second
      ? hub.sendNormalWithImageMessage(pictures.join(','), '', toRobot)
      : hub.sendImageMessage(first, toRobot);
}

/** What the user says: typed, picked, or chosen from what the robot offers. */
export function useWriting(goodsNum: string, { chat, change, append, tell, deliver }: RobotChatEngine) {
  const { text: written, write, handOver } = useChatText(`service ${goodsNum}`);
  /** The box contains a question for the robot. Tips that arrive after it was sent or deleted are hidden. */
  const [isAsking, setAsking] = useState(false);
  /** Questions that are being sent to the robot. Until they arrive nothing shows, so users tend to press again. */
  const [asked] = useState(() => new Set<string>());

  function clearTips() {
    setAsking(false);
    change((state) => ({ ...state, smartTips: [] }));
  }

  const askRobot = useStableCallback(async (text: string) => {
    if (asked.has(text)) return;
    asked.add(text);
    await deliver((hub) => hub.sendNormalMessage(text, '', true)).finally(() => asked.delete(text));
  });

  /** `pid` comes from the robot's answer. */
  const judgeAnswer = useStableCallback((isResolved: boolean, pid: string) => {
    void deliver((hub) => hub.questionMarkAsResolved(isResolved, pid));
    if (!isResolved) append({ type: 'TurnArtifical', CreateTime: dayjs().format(DATE_TIME), Content: '' });
  });

  return {
    written,
    smartTips: isAsking && !chat.isWithAgent ? chat.smartTips : [],
    askRobot,
    judgeAnswer,
    chooseTip(tip: string) {
      clearTips();
      write('');
      void askRobot(clearBr(tip));
    },
    typeOn(text: string) {
      write(text);
      if (chat.isWithAgent) return;
      setAsking(text !== '');
      tell((hub) => hub.sendSmartTipMessage(text));
    },
    send(typed: string) {
      clearTips();
      const text = clearBr(trim(typed));
      const isSent = text === '' || deliver((hub, toRobot) => hub.sendNormalMessage(text, '', toRobot));
      void handOver(typed, isSent);
    },
    selectMedia: (picking: Promise<PickedMedia[]>) => void deliver(picking.then(upload)),
  };
}
