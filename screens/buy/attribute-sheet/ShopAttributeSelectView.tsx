/*
 * Lets the user filter by attribute, with a type list on the left, the sections on the right and a
 * search laid over both. All edits pass through `edit` into one list in state, from which the
 * columns, the counts and the search results are drawn. `useSectionScroll` holds the scroll refs
 * and the marked position, and needs the body heights and the viewport reported from the layout
 * here. Closing the sheet discards the list; confirming passes it to the opener.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { AboveKeyboard } from '#/components/layout/AboveKeyboard';
import { CommonSeparator } from '#/components/layout/CommonSeparator';
import { CommonLineColor, CommonMaskColor, CommonWhite } from '#/core/constants/colors';
import { radius } from '#/core/constants/theme';
import type { AttributeOption, ShopAttributeFilter } from '#/core/goods/attributeFilter';
import { closeScreen } from '#/core/navigation/navigate';
import type { ScreenProps } from '#/core/navigation/routes';
import { useBottomInset } from '#/core/platform/bottomInset';
import { FocusScope } from '#/core/platform/focus/FocusScope';
import { dismissKeyboard } from '#/core/platform/keyboard';
import { Helper } from '#/core/validation/emptiness';
import { PanelButtons } from '#/screens/buy/panels/PanelButtons';
import { cleared, getSelectedCount, selectAttribute } from '#/screens/buy/query/attributes';
import { AttributeSectionBody, AttributeSectionHeader } from './AttributeSection';
import { AttributeTypeItem } from './AttributeTypeItem';
import { SearchResults } from './SearchResults';
import { SearchBox, ShopAttriHeadTitleView } from './SheetHead';
import { filteredProList, HEADER_HEIGHT } from './sheetRules';
import { useSectionScroll } from './useSectionScroll';

type Entry = ShopAttributeFilter;

/**
 * Compared by identifier, since each edit makes new objects and a search result may be a shortened
 * copy. Comparing references would miss both.
 */
const isSame = (one: Entry, other: Entry) => one.AttributeTypeIdentify === other.AttributeTypeIdentify;

/** The filter sheet of account goods. It edits a copy, which only "确定" hands back. */
export function ShopAttributeSelectView({ route }: ScreenProps<'ShopAttributeSelectView'>) {
  const bottom = useBottomInset();
  // The param is only the starting value: later changes to it do not reach a sheet that is already
  // open.
  const [proList, setProList] = useState(route.params.proList);
  const [searchText, setSearchText] = useState('');
  const {
    typeList,
    sections,
    viewport,
    setViewport,
    selectPos,
    setSelectPos,
    onBodyHeight,
    onClickLeftItem,
    updateSelectPos,
  } = useSectionScroll();
  // While true, the columns are hidden from focus and from screen readers but stay mounted, so
  // their refs, scroll places and measured heights are ready when the search ends.
  const isSearching = !Helper.isEmpty(searchText);

  // `change` receives the entry now in the list, not the one passed in. If a search for "vip"
  // shortens 特权 to Vip坐骑, choosing that option still edits the full entry, and 称号 is not lost. The
  // updater form lets several edits in a row build on each other.
  const edit = (entry: Entry, change: (entry: Entry) => Entry) =>
    setProList((list) => list.map((each) => (isSame(each, entry) ? change(each) : each)));

  // Serves both the sections and the search results, and leaves the search text alone, so several
  // results can be chosen in turn.
  function choose(entry: Entry, option: AttributeOption) {
    dismissKeyboard();
    edit(entry, (now) => selectAttribute(now, option));
  }

  // The position is looked up in the full list, as results are numbered differently. With VIP等级,
  // 特权 and 性别, a search for 男 shows 性别 first, yet its section is at index 2. Clearing the text
  // removes the overlay from the section scrolled to.
  function jumpTo(result: Entry) {
    dismissKeyboard();
    setSearchText('');
    onClickLeftItem(proList.findIndex((entry) => isSame(entry, result)));
  }

  // Clears the sheet's own list only. The opener learns of it when the user confirms, and closing
  // instead leaves the former filter in force.
  function resetData() {
    setSearchText('');
    setSelectPos(0);
    setProList((list) => list.map(cleared));
  }

  // The screen is asked to close before the callback runs, so whatever the callback does follows
  // the closing. The whole list is passed, including attributes with nothing chosen, and without a
  // callback the sheet just closes.
  function confirm() {
    closeScreen(route.key);
    route.params.filterConfirm?.(proList);
  }

  // Headers and bodies alternate as direct children of the right-hand scroll view, so headers have
  // the even indexes: three sections pin 0, 2 and 4. A wrapper around each pair would break this.
  // The last body is at least the viewport less its header, so 400 gives 364; before the first
  // layout the viewport is 0 and `Math.max` keeps the result from being -36.
  return (
    <AboveKeyboard style={styles.mask}>
      <View style={styles.sheet}>
        <ShopAttriHeadTitleView title="筛选" onClose={() => closeScreen(route.key)} />
        <SearchBox text={searchText} onChange={setSearchText} />
        <View style={styles.fill}>
          <FocusScope active={!isSearching}>
            <View aria-hidden={isSearching} style={[styles.fill, { paddingBottom: bottom }]}>
              <View
                onLayout={({ nativeEvent }) => setViewport(nativeEvent.layout.height)}
                style={styles.columns}
              >
                <View style={styles.types}>
                  <ScrollView ref={typeList} role="tablist" showsVerticalScrollIndicator={false}>
                    {proList.map((entry, index) => (
                      <AttributeTypeItem
                        key={entry.AttributeTypeIdentify}
                        title={entry.AttributeTypeName}
                        isMarked={index === selectPos}
                        isShow={getSelectedCount(entry) > 0}
                        onPress={() => onClickLeftItem(index)}
                      />
                    ))}
                  </ScrollView>
                </View>
                <ScrollView
                  ref={sections}
                  stickyHeaderIndices={proList.map((_, index) => index * 2)}
                  keyboardShouldPersistTaps="handled"
                  scrollEventThrottle={16}
                  onScroll={updateSelectPos}
                  style={styles.fill}
                >
                  {proList.flatMap((entry, index) => [
                    <AttributeSectionHeader key={`${entry.AttributeTypeIdentify} header`} section={entry} />,
                    <AttributeSectionBody
                      key={entry.AttributeTypeIdentify}
                      section={entry}
                      // Room for the last section to reach the top like the others.
                      minHeight={
                        index === proList.length - 1 ? Math.max(viewport - HEADER_HEIGHT, 0) : undefined
                      }
                      onHeight={(height) => onBodyHeight(index, height)}
                      selectAttribute={(option) => choose(entry, option)}
                      updateInputText={(bound, text) => edit(entry, (now) => ({ ...now, [bound]: text }))}
                    />,
                  ])}
                </ScrollView>
              </View>
              <CommonSeparator leftMargin={0} />
              <PanelButtons onReset={resetData} onConfirm={confirm} />
            </View>
          </FocusScope>
          {isSearching && (
            <SearchResults
              text={searchText}
              results={filteredProList(proList, searchText)}
              onPressEntry={jumpTo}
              onPressOption={choose}
              onDismiss={() => setSearchText('')}
            />
          )}
        </View>
      </View>
    </AboveKeyboard>
  );
}

const styles = StyleSheet.create({
  mask: { flex: 1, backgroundColor: CommonMaskColor },
  sheet: {
    flex: 1,
    marginTop: 90,
    borderTopLeftRadius: radius.xl,
    borderTopRightRadius: radius.xl,
    backgroundColor: CommonWhite,
  },
  fill: { flex: 1 },
  columns: { flex: 1, flexDirection: 'row' },
  types: { width: '27%', maxWidth: 110, backgroundColor: CommonLineColor },
});
