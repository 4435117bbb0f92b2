/*
 * Links two scroll views through one marked index: a tap on a type scrolls the sections, and
 * scrolling the sections moves the mark and the type list. Both directions rely on the body
 * heights reported by the layout.
 */
import { useRef, useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollView } from 'react-native';
import { TYPE_ROW_HEIGHT } from './AttributeTypeItem';
import { sectionInView, sectionTop } from './sheetRules';

/** Keeps the type list on the left and the sections on the right in step. */
export function useSectionScroll() {
  const typeList = useRef<ScrollView>(null);
  const sections = useRef<ScrollView>(null);
  // A ref, as a new height needs no render: it is read at the next tap or scroll.
  const bodyHeights = useRef<number[]>([]);
  const [viewport, setViewport] = useState(0);
  const [selectPos, setSelectPos] = useState(0);

  // Heights may arrive in any order and leave holes, which `reduce` skips together with their
  // header's height. `Array.from` visits the holes, so [hole, 900] becomes [0, 900].
  const measured = () => Array.from(bodyHeights.current, (height) => height ?? 0);

  function onBodyHeight(index: number, height: number) {
    bodyHeights.current[index] = height;
  }

  function onClickLeftItem(index: number) {
    setSelectPos(index);
    sections.current?.scrollTo({ y: sectionTop(measured(), index) });
  }

  function updateSelectPos({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    // With nothing visible enough the index is -1 and the old mark stays.
    const index = sectionInView(measured(), nativeEvent.contentOffset.y, viewport);
    if (index < 0 || index === selectPos) return;
    setSelectPos(index);
    // Centres the marked row. With a viewport of 400, row 10 gives 525 - 200 = 325, while row 2
    // gives -75, raised to 0.
    typeList.current?.scrollTo({ y: Math.max((index + 0.5) * TYPE_ROW_HEIGHT - viewport / 2, 0) });
  }

  return {
    typeList,
    sections,
    viewport,
    setViewport,
    selectPos,
    setSelectPos,
    onBodyHeight,
    onClickLeftItem,
    updateSelectPos,
  };
}
