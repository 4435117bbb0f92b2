/*
 * Draws the top bar with the search box and the buttons for going back, searching, filtering and
 * the menu. Typing changes only a local draft. The text reaches the parent when the buyer submits
 * it, presses 搜索 or clears the field, and the other buttons just pass their presses on.
 */
import ChevronLeft from 'lucide-react-native/icons/chevron-left';
import Search from 'lucide-react-native/icons/search';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button } from '#/components/controls/Button';
import { IconButton } from '#/components/controls/IconButton';
import { CommonMoreRightButton } from '#/components/header/CommonMoreRightButton';
import { ClearableField } from '#/components/inputs/ClearableField';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { CommonLightGrayColor, CommonTransparent, CommonWhite, ThemeColor } from '#/core/constants/colors';
import { topBarHeight } from '#/core/constants/metrics';
import { fontSize, goodsGradient, space } from '#/core/constants/theme';
import { useDraft } from '#/core/hooks/useDraft';
import { goBack } from '#/core/navigation/navigate';
import { dismissKeyboard } from '#/core/platform/keyboard';
import { FliterTitleItem } from './FliterTitleItem';

/**
 * Half of it, 14, is the radius of the box's left corners, which makes that end a half circle.
 */
const BOX_HEIGHT = 28;

interface GoodsListSeachProps {
  /** The initial text of the field. A change replaces what was typed. */
  userInput: string;
  /**
   * The default applies only when this is undefined, as for a screen that was opened without a
   * name.
   */
  placeholder?: string;
  filterSelect?: boolean;
  filterShow?: boolean;
  /** Called to start a search, not while typing. */
  onChangeSearchText?: (text: string) => void;
  showFilter?: () => void;
  showMenus?: () => void;
}

export function GoodsListSeach({
  userInput,
  placeholder = '请输入商品关键字',
  filterSelect = false,
  filterShow = false,
  onChangeSearchText,
  showFilter,
  showMenus,
}: GoodsListSeachProps) {
  // The screen draws behind a transparent status bar, so the row is moved down by this inset.
  const { top } = useSafeAreaInsets();
  const [text, setText] = useDraft(userInput);

  // Serves both the button and the keyboard's search key. The text goes out as typed, without
  // trimming, and an empty one asks for a list without a keyword.
  function search() {
    dismissKeyboard();
    onChangeSearchText?.(text);
  }

  // Passes the empty text itself, because `text` keeps its old value until the next render.
  // Calling `search` here would send the old keyword once more.
  function clear() {
    setText('');
    onChangeSearchText?.('');
  }

  return (
    <View style={[CommonStyle.viewRow, styles.row, { marginTop: top }]}>
      <IconButton label="返回" icon={ChevronLeft} size={26} onPress={() => goBack()} style={styles.back} />
      <View style={[CommonStyle.viewRowflex, styles.box]}>
        <Search size={14} color={CommonLightGrayColor} />
        <ClearableField
          clears="always"
          clearSize={18}
          label="商品关键字"
          value={text}
          placeholder={placeholder}
          maxLength={80}
          returnKeyType="search"
          onChangeText={setText}
          onClear={clear}
          onSubmitEditing={search}
          style={styles.input}
        />
      </View>
      <Button label="搜索" size="small" gradient={goodsGradient} onPress={search} style={styles.search} />
      <FliterTitleItem
        isSifting
        title="筛选"
        filterSelect={filterSelect}
        isShow={filterShow}
        backgroundColor={CommonTransparent}
        itemStyle={styles.filter}
        onClickFliter={showFilter}
      />
      <CommonMoreRightButton showMenus={() => showMenus?.()} />
    </View>
  );
}

/**
 * The box has no right border and the search button no left radius, so that the two join into one
 * shape.
 */
const styles = StyleSheet.create({
  row: { height: topBarHeight },
  back: { width: 38 },
  box: {
    height: BOX_HEIGHT,
    paddingLeft: 10,
    borderWidth: 1,
    borderRightWidth: 0,
    borderColor: ThemeColor,
    borderTopLeftRadius: BOX_HEIGHT / 2,
    borderBottomLeftRadius: BOX_HEIGHT / 2,
    backgroundColor: CommonWhite,
  },
  input: { marginLeft: space.xs, fontSize: fontSize.note },
  search: { width: 62, borderTopLeftRadius: 0, borderBottomLeftRadius: 0 },
  filter: { marginLeft: 6, marginRight: -space.xs },
});
