import type { SectionListScrollParams } from 'react-native';

interface SectionedList {
  scrollToLocation(params: SectionListScrollParams): void;
}

/** Brings a row, usually the first faulty one, to the top of a sectioned list. */
export function scrollToLocation(
  list: SectionedList | null | undefined,
  sectionIndex: number,
  itemIndex: number,
  viewOffset = 0,
) {
  list?.scrollToLocation({ animated: true, sectionIndex, itemIndex, viewOffset, viewPosition: 0 });
}
