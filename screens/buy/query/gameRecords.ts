import { storage } from '#/core/platform/storage';

/** A stored list with one record for each game. Older records hold the game's id as a number. */
export function gameRecords<Entry extends { gameId: string | number }>(key: string) {
  const isOf = (gameId: string | number) => (entry: Entry) => String(entry.gameId) === String(gameId);

  async function readAll() {
    const list = await storage.getJson<(Entry | null)[]>(key);
    return Array.isArray(list) ? list.filter((entry) => entry !== null) : [];
  }

  return {
    find: async (gameId: string) => (await readAll()).find(isOf(gameId)),

    async save(entry: Entry) {
      const list: Entry[] = await readAll();
      const position = list.findIndex(isOf(entry.gameId));
      list[position < 0 ? list.length : position] = entry;
      await storage.setJson(key, list);
    },

    async remove(gameId: string) {
      const list = await readAll();
      const others = list.filter((entry) => !isOf(gameId)(entry));
      if (others.length < list.length) await storage.setJson(key, others);
    },
  };
}
