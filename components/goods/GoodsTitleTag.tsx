import ChevronDown from 'lucide-react-native/icons/chevron-down';
import Flame from 'lucide-react-native/icons/flame';
import { type ReactNode, useState } from 'react';
import { type LayoutChangeEvent, Platform, StyleSheet, Text, View } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { CommonFF3636, CommonLightGrayColor } from '#/core/constants/colors';
import { type GoodsTagInputs, tagsOf } from './goodsTags';
import { TagBox } from './TagBox';

const LIST_FORM = 0;
const DETAIL_FORM = 1;
const LINE_HEIGHT = Platform.OS === 'web' ? 21 : 19;
const FOLDED_LINES = 2;
const UNFOLDED_LINES = 100;

interface GoodsTitleTagProps extends GoodsTagInputs {
  title?: string | null;
  /** 0: two lines at most. 1: a longer title unfolds behind an arrow. Any other: the tags alone. */
  comeType?: number;
  /** Appends the promotion's words. */
  showEnd?: boolean;
  /** For `comeType` 0. */
  numberOfLines?: number;
}

/** A goods title led by its tags. They flow in the text, so they can never cover it. */
export function GoodsTitleTag({
  title,
  comeType = LIST_FORM,
  showEnd = false,
  numberOfLines = FOLDED_LINES,
  ...goods
}: GoodsTitleTagProps) {
  const tags = tagsOf(goods);
  const hasTitle = comeType === LIST_FORM || comeType === DETAIL_FORM;

  const content = (
    <>
      {tags.map((tag, index) => (
        <View key={index} style={[styles.inline, styles.tag]}>
          <TagBox tag={tag} size="title" />
        </View>
      ))}
      {hasTitle && <Text>{title}</Text>}
      {hasTitle && showEnd && (
        <Text>
          【
          <View style={styles.inline}>
            <Flame size={16} color={CommonFF3636} fill="#FFA40D" />
          </View>
          {' Velmora手游账号交易0手续费+送永久包赔】'}
        </Text>
      )}
    </>
  );

  if (comeType === DETAIL_FORM)
    return <FoldingTitle key={JSON.stringify([title, tags, showEnd])}>{content}</FoldingTitle>;
  return (
    <Text numberOfLines={numberOfLines} style={[CommonStyle.text14BoldDefaultStyle, styles.title]}>
      {content}
    </Text>
  );
}

/** Lays the title out in full once to count its lines, by their height, since a browser doesn't report lines. */
function FoldingTitle({ children }: { children: ReactNode }) {
  const [fit, setFit] = useState<'unknown' | 'fits' | 'long'>('unknown');
  const [isUnfolded, setUnfolded] = useState(false);
  const limit = isUnfolded ? UNFOLDED_LINES : FOLDED_LINES;

  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    if (fit !== 'unknown' || layout.height === 0) return;
    setFit(Math.round(layout.height / LINE_HEIGHT) > FOLDED_LINES ? 'long' : 'fits');
  };

  return (
    <View style={styles.folding}>
      <Text
        numberOfLines={fit === 'unknown' ? undefined : limit}
        onLayout={measure}
        style={[CommonStyle.text14BoldDefaultStyle, styles.title, styles.beside]}
      >
        {children}
      </Text>
      {fit === 'long' && (
        <Touchable
          label={isUnfolded ? '收起标题' : '展开标题'}
          aria-expanded={isUnfolded}
          hitSlop={12}
          onPress={() => setUnfolded(!isUnfolded)}
          style={[styles.arrow, isUnfolded && styles.turned]}
        >
          <ChevronDown size={16} color={CommonLightGrayColor} />
        </Touchable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  title: { lineHeight: LINE_HEIGHT, textAlign: 'left' },
  // A view in a text stands on the baseline; this centres it on the line.
  inline: Platform.select({
    web: { height: LINE_HEIGHT, justifyContent: 'center', verticalAlign: 'top' },
    default: { transform: [{ translateY: 3 }] },
  }),
  tag: { paddingRight: 5 },
  folding: { flexDirection: 'row', alignItems: 'flex-end' },
  beside: { flex: 1 },
  arrow: { marginLeft: 2, marginBottom: 2 },
  turned: { transform: [{ rotate: '180deg' }] },
});
