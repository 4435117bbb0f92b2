import { useEffect, useState } from 'react';
import { useLatest } from '#/core/hooks/useLatest';
import { storage } from '#/core/platform/storage';
import { isRecord } from '#/core/text/json';

const KEY = 'ImageShowStatus';

async function readByGame() {
  const stored = await storage.getJson(KEY);
  return isRecord(stored) ? stored : {};
}

/** Whether account cards show large pictures. Each game remembers its own choice. */
export function useBigPictures(gameId: string, isAccountList: boolean) {
  const [isLarge, setLarge] = useState(false);
  const reading = useLatest();

  useEffect(() => {
    if (!isAccountList) return;
    const isCurrent = reading.begin();
    readByGame().then((byGame) => isCurrent() && setLarge(byGame[gameId] === true));
  }, [gameId, isAccountList, reading]);

  async function switchIconFlag() {
    reading.cancel();
    setLarge(!isLarge);
    await storage.setJson(KEY, { ...(await readByGame()), [gameId]: !isLarge });
  }

  return { isLarge, switchIconFlag };
}
