/** Browsers stop a fraction short of the end. */
const END_SLACK = 4;

export interface ScrollPosition {
  offset: number;
  visibleHeight: number;
  contentHeight: number;
}

/**
 * Whether the tabs show, and which section the user is reading. `tops` are the sections' top edges on the screen.
 * `line` is the tab bar's lower edge.
 */
export function judgeDistance(tops: number[], line: number, position: ScrollPosition) {
  const distances = tops.map((top) => Math.abs(top - line));
  const isAtEnd =
    Math.trunc(position.offset + position.visibleHeight + END_SLACK) > Math.trunc(position.contentHeight);

  return {
    showsTabs: Math.round(tops[0] ?? Number.POSITIVE_INFINITY) <= line,
    // The last section may be too short ever to reach the line.
    index: isAtEnd ? tops.length - 1 : distances.indexOf(Math.min(...distances)),
  };
}
