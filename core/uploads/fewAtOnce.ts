/** While a phone sends a picture, it holds several copies. Some fifty pictures at once would close the app. */
const MOST = 3;

/**
 * Works through the items, `most` at a time, and returns the results in the items' order. Each upload's time limit
 * begins with its own request, so the last of many uploads has as long as the first.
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
