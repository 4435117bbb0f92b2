/** Browsers stop a fraction short of the end. */
const END_SLACK = 4;

export interface ScrollPosition {
  offset: number;
  visibleHeight: number;
  contentHeight: number;
}

/** Which section is being read, given the top edges of all of them on the screen and the line under the tab bar. */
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
