import type { FlashListRef } from '@shopify/flash-list';
import { type ComponentProps, useEffect, useRef, useState } from 'react';
import { FloatButtonView } from '#/components/lists/FloatButtonView';
import { PagedList } from '#/components/lists/PagedList';

/** The back-to-top button shows beyond this offset. */
const TOP_ZONE = 10;

interface GoodsScrollerProps<Row> extends ComponentProps<typeof PagedList<Row>> {
  /** Each increase scrolls the list to its top. */
  rewinds: number;
}

/** The paged list of a game's goods, with its back-to-top button. */
export function GoodsScroller<Row>({ rewinds, ...list }: GoodsScrollerProps<Row>) {
  const rows = useRef<FlashListRef<Row>>(null);
  const [isScrolled, setScrolled] = useState(false);

  useEffect(() => {
    if (rewinds > 0) rows.current?.scrollToOffset({ offset: 0, animated: false });
  }, [rewinds]);

  return (
    <>
      <PagedList
        {...list}
        ref={rows}
        testID="goods-list"
        endTip="已经到底了呢"
        onEndReachedThreshold={0.5}
        keyboardDismissMode="on-drag"
        onScroll={({ nativeEvent }) => setScrolled(nativeEvent.contentOffset.y > TOP_ZONE)}
      />
      <FloatButtonView
        show={isScrolled}
        onClickTopBack={() => rows.current?.scrollToOffset({ offset: 0, animated: false })}
      />
    </>
  );
}
