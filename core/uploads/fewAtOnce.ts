/** Phones hold a picture whole while it is sent, several times over, and some fifty of them close the app. */
const MOST = 3;

/**
 * Works through the items, so many at a time, and gives the results in their order. Each upload's time limit begins with
 * its own request, so that the last of many has as long as the first.
 */
export async function fewAtOnce<Item, Result>(
  items: readonly Item[],
  work: (item: Item) => Promise<Result>,
  most = MOST,
): Promise<Result[]> {
  const results: Result[] = [];
  const waiting = items.entries();
  async function workOn() {
    for (const [place, item] of waiting) results[place] = await work(item);
  }
  await Promise.all(Array.from({ length: most }, workOn));
  return results;
}
