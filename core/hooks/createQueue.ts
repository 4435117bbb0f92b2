/** Returns a function that runs operations one after another. One that fails does not hold up the next. */
export function createQueue() {
  let last: Promise<unknown> = Promise.resolve();

  return <Result>(operation: () => Promise<Result>) => {
    const result = last.then(operation);
    last = result.catch(() => undefined);
    return result;
  };
}
