import { useRef, useState } from 'react';
import { Animated, type FlatList, type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native';
import { hasNativeDriver } from '#/core/constants/theme';
import type { GameRow } from './gameRows';
import { headingsOf, jumpOffset, layOut, letterAt } from './geometry';

/** Keeps the list and its letter index in step, in both directions. */
export function useLetterScroll(rows: GameRow[]) {
  const listRef = useRef<FlatList<GameRow>>(null);
  const [scrollY] = useState(() => new Animated.Value(0));
  const [blocksHeight, setBlocksHeight] = useState(0);
  const [letter, setLetter] = useState('A');

  const layouts = layOut(rows, blocksHeight);
  const headings = headingsOf(rows, layouts);
  // Until the blocks are laid out, iOS would divide by the height of a range that has none.
  const sticksAt = Math.max(blocksHeight, 1);

  function jump(to: string, offset: number | undefined) {
    setLetter(to);
    if (offset !== undefined) listRef.current?.scrollToOffset({ offset, animated: false });
  }

  return {
    listRef,
    layouts,
    letter,
    setBlocksHeight,
    jumpToLetter: (to: string) => jump(to, jumpOffset(headings, to)),
    jumpToClassRow: () => jump('A', blocksHeight),
    /** Where the class row stands: under the blocks at first, then stuck to the top. */
    classRowY: scrollY.interpolate({
      inputRange: [0, sticksAt, sticksAt + 1],
      outputRange: [sticksAt, 0, 0],
    }),
    onScroll: Animated.event([{ nativeEvent: { contentOffset: { y: scrollY } } }], {
      useNativeDriver: hasNativeDriver,
      listener: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
        setLetter(letterAt(headings, nativeEvent.contentOffset.y)),
    }),
  };
}
