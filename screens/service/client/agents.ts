import { RobotChatInfoKey } from '#/core/constants/storageKeys';
import { createQueue } from '#/core/hooks/createQueue';
import { storage } from '#/core/platform/storage';
import { readAgent } from './items';

/** The agent or robot that last answered in a chat. `value` is the hub's own text. */
interface Entry {
  key: string;
  value: string;
}

const inTurn = createQueue();

async function entries() {
  const stored = await storage.getJson<Entry[]>(RobotChatInfoKey);
  return Array.isArray(stored) ? stored : [];
}

/** The general chat has its own key; a chat about goods goes by their number. */
export const chatKeyOf = (goodsNum: string) => goodsNum || RobotChatInfoKey;

export const recallAgent = (chatKey: string) =>
  inTurn(async () => readAgent((await entries()).findLast(({ key }) => key === chatKey)?.value));

export const rememberAgent = (chatKey: string, value: string) =>
  inTurn(async () => {
    const others = (await entries()).filter(({ key }) => key !== chatKey);
    await storage.setJson(RobotChatInfoKey, [...others, { key: chatKey, value }]);
  });

export const forgetAgent = (chatKey: string) =>
  inTurn(async () => {
    const stored = await entries();
    const others = stored.filter(({ key }) => key !== chatKey);
    if (others.length > 0) await storage.setJson(RobotChatInfoKey, others);
    else if (stored.length > 0) await storage.remove(RobotChatInfoKey);
  });
