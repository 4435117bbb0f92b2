/*
 * Gives the blocks of the drawer a common frame: a heading, an optional action beside it and the
 * content below. `OptionSection` fills that frame with chips and can fold them. Which options are
 * marked is up to the parent, and only the folding is kept here.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { CommonLightGrayColor, CommonTitleGrayColor } from '#/core/constants/colors';
import { fontSize, space } from '#/core/constants/theme';
import { Caret } from '#/screens/buy/panels/Caret';
import { ChipGrid } from '#/screens/buy/panels/ChipGrid';
import type { FilterOption } from './advancedFilter';

const FOLDED_COUNT = 3;

interface DrawerSectionProps {
  title: string;
  /** Stands at the right of the title. */
  action?: ReactNode;
  children: ReactNode;
}

/**
 * The title also names the group, so assistive technology can tell apart options of the same name
 * in two sections.
 */
export function DrawerSection({ title, action, children }: DrawerSectionProps) {
  return (
    <View role="group" aria-label={title} style={styles.section}>
      <View style={[CommonStyle.viewRow, styles.head]}>
        <Text role="heading" numberOfLines={1} style={styles.title}>
          {title}
        </Text>
        {action}
      </View>
      {children}
    </View>
  );
}

interface OptionSectionProps {
  title: string;
  options: FilterOption[];
  /**
   * The `Id`s of the marked options. One that is not among `options` marks nothing.
   */
  marks: string[];
  /** Shows one row until it is expanded. */
  folds?: boolean;
  onPress: (id: string) => void;
}

export function OptionSection({ title, options, marks, folds, onPress }: OptionSectionProps) {
  // Folding is separate from marking: a marked option beyond the third is hidden while folded but
  // stays marked.
  const [showCountFlag, setExpanded] = useState(false);
  // Three options are shown in full without a toggle. Four show the first three and the toggle.
  const canFold = folds && options.length > FOLDED_COUNT;
  // The word names what a press will do, not the present state.
  const word = showCountFlag ? '收起' : '展开';

  const toggle = (
    <Touchable
      label={word}
      aria-expanded={showCountFlag}
      hitSlop={space.md}
      onPress={() => setExpanded(!showCountFlag)}
      style={[CommonStyle.viewRow, styles.toggle]}
    >
      <Text style={CommonStyle.text12LightStyle}>{word}</Text>
      <Caret open={showCountFlag} color={CommonLightGrayColor} />
    </Touchable>
  );

  return (
    <DrawerSection title={title} action={canFold && toggle}>
      <ChipGrid
        outlined
        compact
        pillHeight={30}
        items={canFold && !showCountFlag ? options.slice(0, FOLDED_COUNT) : options}
        labelOf={({ Name }) => Name}
        isChosen={({ Id }) => marks.includes(Id)}
        onPress={({ Id }) => onPress(Id)}
      />
    </DrawerSection>
  );
}

const styles = StyleSheet.create({
  section: { paddingTop: 20, paddingHorizontal: space.xs },
  head: { paddingHorizontal: space.md },
  title: { flex: 1, fontSize: fontSize.body, fontWeight: 'bold', color: CommonTitleGrayColor },
  toggle: { gap: space.xxs },
});
