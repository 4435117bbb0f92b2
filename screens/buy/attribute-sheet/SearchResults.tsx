/*
 * Lists what a search has found, over a mask that covers the sheet's columns and buttons. A tap on
 * an attribute's name asks the sheet to go to it, a tap on an option chooses it without ending the
 * search, and a tap on the mask dismisses the results. The matching and the choices stay with the
 * sheet, which passes in fresh `results` after each edit.
 */
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { CommonLightGrayColor, CommonMaskColor, CommonWhite } from '#/core/constants/colors';
import { radius, space } from '#/core/constants/theme';
import type { AttributeOption, ShopAttributeFilter } from '#/core/goods/attributeFilter';
import { FoldingOptions } from './FoldingOptions';
import { HighlightText } from './HighlightText';

interface SearchResultsProps {
  text: string;
  /**
   * An entry found through its options is a copy with a shortened option list. The callbacks hand
   * that copy back, so the receiver has to find the full entry by its identifier and must not
   * store the copy.
   */
  results: ShopAttributeFilter[];
  onPressEntry: (entry: ShopAttributeFilter) => void;
  onPressOption: (entry: ShopAttributeFilter, option: AttributeOption) => void;
  onDismiss: () => void;
}

/** Covers the sheet's body while something is searched for. */
export function SearchResults({ text, results, onPressEntry, onPressOption, onDismiss }: SearchResultsProps) {
  // The mask comes before the list and so lies beneath it, catching taps only where the list
  // leaves it bare. `handled` lets a chip receive the first tap while the keyboard is up;
  // otherwise that tap would only close the keyboard.
  return (
    <View style={[StyleSheet.absoluteFill, styles.overlay]}>
      <Pressable
        testID="search-mask"
        accessible={false}
        tabIndex={-1}
        onPress={onDismiss}
        style={StyleSheet.absoluteFill}
      />
      {/* Each search starts folded, and at the top. */}
      <ScrollView
        key={text}
        keyboardShouldPersistTaps="handled"
        style={styles.box}
        contentContainerStyle={styles.list}
      >
        {results.map((entry) => (
          <View key={entry.AttributeTypeIdentify}>
            <Touchable
              label={entry.AttributeTypeName}
              onPress={() => onPressEntry(entry)}
              style={[CommonStyle.viewRow, styles.header]}
            >
              <Text style={CommonStyle.text14DefaultStyle}>
                <HighlightText text={entry.AttributeTypeName} highlight={text} />
              </Text>
              <ChevronRight size={12} color={CommonLightGrayColor} />
            </Touchable>
            <FoldingOptions
              options={entry.AttributeTypeValueList}
              highlight={text}
              onPress={(option) => onPressOption(entry, option)}
            />
          </View>
        ))}
      </ScrollView>
    </View>
  );
}

/**
 * With `flexGrow: 0` the box is as tall as its results, up to 80%, so some mask stays free to tap.
 * The minimum of 56 keeps a white strip visible when nothing is found.
 */
const styles = StyleSheet.create({
  overlay: { backgroundColor: CommonMaskColor },
  box: {
    flexGrow: 0,
    maxHeight: '80%',
    borderBottomLeftRadius: radius.xl,
    borderBottomRightRadius: radius.xl,
    backgroundColor: CommonWhite,
  },
  list: { minHeight: 56, paddingBottom: space.lg },
  header: { gap: space.xxs, paddingTop: 14, paddingBottom: space.xxs, paddingHorizontal: space.md },
});
