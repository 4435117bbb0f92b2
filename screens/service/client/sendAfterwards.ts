import { clientOnLine, RobotChatHelper } from './RobotChatHelper';

/**
 * Sends for a chat that the user has left: over a line of its own, or over that of its dialog, if they have come back to
 * it. Another dialog keeps the line.
 */
export async function sendAfterwards(goodsNum: string, say: (hub: RobotChatHelper) => Promise<boolean>) {
  const own = clientOnLine() ? undefined : new RobotChatHelper();
  if (own) own.goodsNum = goodsNum;
  await own?.start();
  await clientOnLine()?.started;
  const hub = clientOnLine();
  const isSent = hub?.goodsNum === goodsNum && (await hub.hearOf(say(hub)));
  own?.stop();
  return isSent;
}
