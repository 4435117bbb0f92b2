/*
 * Collects deal type, price range, guarantees and attributes in a draft and hands them over in one
 * piece. The outer component gets the options and owns the overlay, while the form inside keeps
 * the draft. On confirmation, `fliterConfirm` first removes marks that are not on offer, and then
 * the result goes to the parent.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Overlay } from '#/components/dialogs/Overlay';
import { CommonSeparator } from '#/components/layout/CommonSeparator';
import { CommonWhite } from '#/core/constants/colors';
import { radius, space } from '#/core/constants/theme';
import { toggled } from '#/core/forms/toggled';
import { cleanYuan } from '#/core/money/input';
import { useBottomInset } from '#/core/platform/bottomInset';
import { PanelButtons } from '#/screens/buy/panels/PanelButtons';
import { RangeRow } from '#/screens/buy/panels/RangeRow';
import {
  type AdvancedFilter,
  DEAL_TYPES,
  fliterConfirm,
  NO_ADVANCED_FILTER,
  valuesOf,
} from './advancedFilter';
import { DrawerSection, OptionSection } from './DrawerSection';
import { type DrawerSubject, useDrawerOptions } from './useDrawerOptions';

const PRICE_PLACEHOLDERS = { min: '最低价', max: '最高价' };

interface FilterExchange {
  /** What the list is filtered by. Every opening starts from it. */
  filter: AdvancedFilter;
  /**
   * Called on confirmation only. A reset alone does not reach it.
   */
  fliterConfirmReset: (filter: AdvancedFilter) => void;
}

interface GoodListFilterModalProps extends DrawerSubject, FilterExchange {
  closeModal: () => void;
}

/** The drawer of deal type, price, guarantees and attributes. It only collects them. */
export function GoodListFilterModal({
  filter,
  fliterConfirmReset,
  closeModal,
  ...subject
}: GoodListFilterModalProps) {
  // Stands outside the overlay's content, so the options do not depend on the form, which starts
  // anew with every opening.
  const options = useDrawerOptions(subject);
  return (
    <Overlay label="筛选" motion="drawer" visible={subject.show} onClose={closeModal} style={styles.panel}>
      <FilterForm {...options} filter={filter} fliterConfirmReset={fliterConfirmReset} />
    </Overlay>
  );
}

function FilterForm({
  guarantees,
  groups,
  filter,
  fliterConfirmReset,
}: FilterExchange & ReturnType<typeof useDrawerOptions>) {
  const { top } = useSafeAreaInsets();
  const paddingBottom = useBottomInset();
  // `useState` reads `filter` only when the form mounts. The form must therefore be mounted anew
  // for each opening: if it stayed mounted, marks that were never confirmed would come back.
  const [draft, setDraft] = useState(filter);
  const { dealId, ids, prosList } = draft;
  // Merges into the latest draft, so two changes to different fields in quick succession both
  // survive.
  const edit = (change: Partial<AdvancedFilter>) => setDraft((now) => ({ ...now, ...change }));
  // Empties the draft but not the filter in force, so closing the drawer afterwards leaves the
  // list as it was.
  const fliterReset = () => setDraft(NO_ADVANCED_FILTER);

  // Deal types exclude each other: pressing another one replaces the mark, and pressing the marked
  // one stores an empty text, which sets no condition. Guarantees and attributes can have several
  // marks. Prices go through `cleanYuan` at each change, so the draft never holds the raw input.
  return (
    <View style={[styles.form, { paddingTop: top, paddingBottom }]}>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.sections}>
        <OptionSection
          title="交易方式"
          options={DEAL_TYPES}
          marks={[dealId]}
          onPress={(id) => edit({ dealId: id === dealId ? '' : id })}
        />
        <DrawerSection title="价格区间">
          <RangeRow
            name="价"
            min={draft.minPrice}
            max={draft.maxPrice}
            placeholders={PRICE_PLACEHOLDERS}
            keyboardType="decimal-pad"
            maxLength={22}
            onChange={(bound, text) =>
              edit(bound === 'min' ? { minPrice: cleanYuan(text) } : { maxPrice: cleanYuan(text) })
            }
          />
        </DrawerSection>
        <OptionSection
          title="服务保障"
          options={guarantees}
          marks={ids}
          onPress={(id) => edit({ ids: toggled(ids, id) })}
        />
        {groups.map((group) => {
          // Marks are kept per group under this key, so equal value identifiers in two groups do
          // not mix.
          const identify = group.AttributeTypeIdentify;
          // A group that was never touched has no entry yet. Taking its last mark away leaves an
          // empty list in the draft, which `fliterConfirm` drops later.
          const marks = prosList[identify] ?? [];
          return (
            <OptionSection
              key={identify}
              folds
              title={group.AttributeTypeName}
              options={valuesOf(group)}
              marks={marks}
              onPress={(id) => edit({ prosList: { ...prosList, [identify]: toggled(marks, id) } })}
            />
          );
        })}
      </ScrollView>
      <CommonSeparator leftMargin={0} />
      <PanelButtons
        onReset={fliterReset}
        onConfirm={() => fliterConfirmReset(fliterConfirm(draft, guarantees, groups))}
      />
    </View>
  );
}

/**
 * The left margin leaves a strip of the screen free beside the drawer. `overflow` cuts the content
 * to the rounded corners.
 */
const styles = StyleSheet.create({
  panel: {
    flex: 1,
    marginLeft: 47,
    borderTopLeftRadius: radius.xl,
    borderBottomLeftRadius: radius.xl,
    overflow: 'hidden',
    backgroundColor: CommonWhite,
  },
  form: { flex: 1 },
  sections: { paddingBottom: space.xl },
});
