import ChevronLeft from 'lucide-react-native/icons/chevron-left';
import Search from 'lucide-react-native/icons/search';
import { Platform, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button } from '#/components/controls/Button';
import { IconButton } from '#/components/controls/IconButton';
import { ClearableField } from '#/components/inputs/ClearableField';
import { FocusAwareStatusBar } from '#/components/layout/FocusAwareStatusBar';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { CommonLightGrayColor, CommonWhite } from '#/core/constants/colors';
import { radius, space } from '#/core/constants/theme';
import { useDraft } from '#/core/hooks/useDraft';
import { useThrottledPress } from '#/core/hooks/useThrottledPress';
import { dismissKeyboard } from '#/core/platform/keyboard';

const THROTTLE_MS = 1500;

/** A goods number has 22 characters, and a pasted one can include blanks. */
const MAX_LENGTH = 22 + 8;

interface CommonNavigationSearchProps {
  /** The initial text. A change replaces what was typed. */
  content?: string;
  placeholder?: string;
  showSearchBtn?: boolean;
  /** The space above the bar; the top safe area when missing. */
  topMargin?: number;
  bgColor?: string;
  searchBarBgColor?: string;
  searchBarBorderColor?: string;
  /** Applied last to the field's box. */
  childStyles?: StyleProp<ViewStyle>;
  autoFocus?: boolean;
  /** If false, only the button searches. */
  searchesOnReturn?: boolean;
  backClick: () => void;
  /** Gets the text without the blanks around it. */
  searchClick?: (text: string) => unknown;
  onChangeSearchText?: (text: string) => void;
  onClearSearchText?: () => void;
}

/** The bar that takes the header's place on a search screen. */
export function CommonNavigationSearch({
  content = '',
  placeholder = '请输入商品编号或商品关键字',
  showSearchBtn = true,
  topMargin,
  bgColor = CommonWhite,
  searchBarBgColor = CommonWhite,
  searchBarBorderColor = CommonWhite,
  childStyles,
  autoFocus,
  searchesOnReturn = true,
  backClick,
  searchClick,
  onChangeSearchText,
  onClearSearchText,
}: CommonNavigationSearchProps) {
  const insets = useSafeAreaInsets();
  const [text, setText] = useDraft(content);

  const change = (next: string) => {
    setText(next);
    onChangeSearchText?.(next);
  };
  const clear = () => {
    change('');
    onClearSearchText?.();
  };
  const search = useThrottledPress(() => {
    dismissKeyboard();
    return searchClick?.(text.trim());
  }, THROTTLE_MS);

  const paddingTop = Platform.OS === 'web' ? 0 : (topMargin ?? insets.top);
  const fieldColors = { backgroundColor: searchBarBgColor, borderColor: searchBarBorderColor };

  return (
    <View accessibilityRole="search" style={{ paddingTop, backgroundColor: bgColor }}>
      {Platform.OS === 'android' && (
        <FocusAwareStatusBar backgroundColor="transparent" barStyle="dark-content" />
      )}
      <View style={[CommonStyle.viewRow, styles.bar]}>
        <IconButton label="返回" icon={ChevronLeft} size={26} onPress={backClick} />
        <View style={[CommonStyle.viewRowflex, styles.field, fieldColors, childStyles]}>
          <Search size={15} color={CommonLightGrayColor} />
          <ClearableField
            clears="always"
            clearSize={18}
            label="搜索内容"
            value={text}
            placeholder={placeholder}
            maxLength={MAX_LENGTH}
            autoFocus={autoFocus}
            returnKeyType={searchesOnReturn ? 'search' : 'done'}
            onChangeText={change}
            onClear={clear}
            onSubmitEditing={() => searchesOnReturn && search()}
            style={styles.input}
          />
        </View>
        {showSearchBtn && <Button label="搜索" size="medium" onPress={search} style={styles.button} />}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { height: Platform.select({ ios: 44, android: 54, default: 64 }), paddingRight: space.md },
  field: {
    height: 32,
    paddingLeft: space.md,
    paddingRight: space.xxs,
    borderWidth: StyleSheet.hairlineWidth,
    borderRadius: radius.pill,
  },
  input: { marginLeft: 6 },
  button: { width: 60, height: 32, marginLeft: space.sm, paddingHorizontal: 0 },
});
