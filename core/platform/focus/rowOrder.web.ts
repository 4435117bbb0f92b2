const byIndex = (a: HTMLElement, b: HTMLElement) => Number(a.dataset.cell) - Number(b.dataset.cell);

/**
 * Puts the cells of a list in the order of their rows. A list draws its next row in any cell that has scrolled away,
 * wherever that cell is in the document.
 */
function sortCells(list: Element) {
  const cells = [...list.querySelectorAll<HTMLElement>(':scope > [data-cell]')];
  const sorted = cells.toSorted(byIndex);
  if (sorted.every((cell, index) => cell === cells[index])) return;
  // Moving the cell that has the focus would take it away.
  const fixed = Math.max(
    sorted.findIndex((cell) => cell.contains(document.activeElement)),
    0,
  );
  sorted[fixed]?.before(...sorted.slice(0, fixed));
  sorted[fixed]?.after(...sorted.slice(fixed + 1));
}

export function keepRowsInOrder() {
  const sortLists = ({ key }: KeyboardEvent) => {
    if (key !== 'Tab') return;
    const cells = document.querySelectorAll('[data-cell]:not([inert] *)');
    for (const list of new Set([...cells].map((cell) => cell.parentElement))) if (list) sortCells(list);
  };
  // Fields stop their key events from bubbling.
  document.addEventListener('keydown', sortLists, { capture: true });
}
