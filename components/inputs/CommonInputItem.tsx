/*
 * Draws one form row in either of two shapes. As a selector, the whole row is a single button that
 * shows the text and reports taps. Otherwise it holds an editable field, then the note, then an
 * arrow with its own tap. Both shapes show the same draft, which starts from `content`. Typing
 * updates the draft first and then tells the parent.
 */
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { StyleSheet, Text, useWindowDimensions } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { CommonCCCCCC, CommonWhite } from '#/core/constants/colors';
import { useDraft } from '#/core/hooks/useDraft';
import { ClearableField } from './ClearableField';
import { InputRow } from './InputRow';
import type { TextFieldProps } from './TextField';

/**
 * Around the arrow of 16 by 16, this gives an area of 36 by 46 to tap.
 */
const ARROW_REACH = { top: 15, bottom: 15, left: 10, right: 10 };

interface CommonInputItemProps
  extends Pick<TextFieldProps, 'placeholder' | 'maxLength' | 'digits' | 'keyboardType'> {
  title?: string;
  titleWidth?: number;
  /** The text shown. A change replaces what was typed. */
  content?: string | null;
  /** A grey note after the field. */
  subContent?: string;
  secureEntry?: boolean;
  /**
   * Adds an arrow after the field, and a tap on it calls `textInputSelect`. `selectorStyle` brings
   * the arrow too.
   */
  showArrow?: boolean;
  /** With `textInputSelect`, makes the row a selector. */
  selectorStyle?: boolean;
  /**
   * Only the field reads this. False also hides its clear button, but a selector can still be
   * tapped.
   */
  canEdit?: boolean;
  /** Passed to the callbacks, so that one handler can serve several rows. */
  index?: number;
  visible?: boolean;
  /**
   * Called at each change of the text, and with "" when the clear button is tapped.
   */
  onSaveText?: (text: string, index: number | undefined) => void;
  onEndEditing?: (text: string, index: number | undefined) => void;
  textInputSelect?: (index: number | undefined) => void;
  onFocus?: () => void;
}

/** A labelled row: a text field, a read-only value with a note, or a selector. */
export function CommonInputItem({
  title,
  titleWidth,
  content,
  subContent,
  secureEntry = false,
  placeholder,
  showArrow = false,
  selectorStyle = false,
  canEdit = true,
  maxLength = 1000,
  index,
  visible,
  onSaveText,
  onEndEditing,
  textInputSelect,
  ...field
}: CommonInputItemProps) {
  // A null or missing `content` becomes "", so the text is a string in both shapes.
  const [text, setText] = useDraft(content ?? '');
  const { width } = useWindowDimensions();
  // `||` also passes over empty strings, so a row with the title "" is named by its placeholder.
  const label = title || placeholder || '输入框';
  const select = () => textInputSelect?.(index);
  // Both are needed. With `selectorStyle` alone, the row stays a field, though it still has the
  // arrow.
  const isSelector = selectorStyle && textInputSelect !== undefined;
  const hasArrow = selectorStyle || showArrow;
  // The note must leave room for the title and the field. In a window 400 wide it gets at most 130
  // beside an arrow, and 160 without one.
  const noteBox = hasArrow ? { maxWidth: width - 270, marginRight: 10 } : { maxWidth: width - 240 };

  const note = subContent ? (
    <Text numberOfLines={1} style={[CommonStyle.text14LightStyle, styles.note, noteBox]}>
      {subContent}
    </Text>
  ) : null;
  const arrow = <ChevronRight size={16} color={CommonCCCCCC} />;

  return (
    <InputRow title={title} titleWidth={titleWidth} visible={visible} style={styles.row}>
      {isSelector ? (
        <Touchable
          label={`${label} ${text}`.trim()}
          onPress={select}
          style={[CommonStyle.viewRowflex, styles.selector]}
        >
          <Text
            numberOfLines={1}
            style={[text ? CommonStyle.text14DefaultStyle : CommonStyle.text14LightStyle, styles.chosen]}
          >
            {text || placeholder}
          </Text>
          {note}
          {arrow}
        </Touchable>
      ) : (
        <>
          <ClearableField
            {...field}
            label={label}
            value={text}
            placeholder={placeholder}
            editable={canEdit}
            secureTextEntry={secureEntry}
            maxLength={maxLength}
            onChangeText={(next) => {
              setText(next);
              onSaveText?.(next, index);
            }}
            onEndEditing={(final) => onEndEditing?.(final, index)}
          />
          {note}
          {hasArrow && (
            <Touchable label={`选择${title ?? ''}`} hitSlop={ARROW_REACH} onPress={select}>
              {arrow}
            </Touchable>
          )}
        </>
      )}
    </InputRow>
  );
}

const styles = StyleSheet.create({
  row: { backgroundColor: CommonWhite },
  selector: { alignSelf: 'stretch' },
  chosen: { flex: 1 },
  note: { marginLeft: 10 },
});
