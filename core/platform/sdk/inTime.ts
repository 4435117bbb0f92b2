/** A vendor's module may never answer. Gives `otherwise` when it has not within the limit. */
export function inTime<Answer>(answer: Promise<Answer>, limitMs: number, otherwise: Answer) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const tooLate = new Promise<Answer>((resolve) => {
    timer = setTimeout(resolve, limitMs, otherwise);
  });
  return Promise.race([answer, tooLate]).finally(() => clearTimeout(timer));
}
