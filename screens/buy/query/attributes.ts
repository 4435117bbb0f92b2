// Converts goods attributes between the map in a query and the entries that a buyer edits.
import { AttributeKind, type ShopAttribute, type ShopAttributeValue } from '#/core/api/goods/shopAttributes';
import type { ShopAttributeFilter } from '#/core/goods/attributeFilter';

/** For each attribute's `Identify`: those of the chosen values, or bounds such as "min60" and "max". */
export type AttributeMap = Record<string, string[]>;

/** The panel and the sheet treat different kinds of attributes as ranges. */
export const PANEL_RANGES = [AttributeKind.NumberRange, AttributeKind.TextRange];
export const SHEET_RANGES = [AttributeKind.NumberRange];

const SINGLE_CHOICES = [AttributeKind.Single, AttributeKind.Select];

export const isOfKind = ({ AttributeSelectType }: ShopAttribute, kinds: AttributeKind[]) =>
  kinds.some((kind) => kind === AttributeSelectType);

const identifyOf = (value: ShopAttributeValue) => String(value.AttributeTypeValueIdentify);

export function toEntry(
  attribute: ShopAttribute,
  map: AttributeMap | undefined,
  rangeKinds: AttributeKind[],
): ShopAttributeFilter {
  const stored = map?.[attribute.AttributeTypeIdentify] ?? [];
  const isRange = isOfKind(attribute, rangeKinds);
  const bound = (word: string) =>
    (isRange && stored.find((text) => text.startsWith(word))?.slice(word.length)) || '';
  const values = isRange ? [] : (attribute.AttributeTypeValueList ?? []);

  return {
    ...attribute,
    isRange,
    min: bound('min'),
    max: bound('max'),
    AttributeTypeValueList: values.map((value) => ({
      ...value,
      selected: stored.includes(identifyOf(value)),
    })),
  };
}

const chosenOptions = (entry: ShopAttributeFilter) =>
  entry.AttributeTypeValueList.filter((each) => each.selected);

const hasBound = ({ min, max }: ShopAttributeFilter) => min !== '' || max !== '';

/** The entry's value in the `AttributeMap`. Empty if nothing is chosen. */
export const storedTextsOf = (entry: ShopAttributeFilter) =>
  hasBound(entry) ? [`min${entry.min}`, `max${entry.max}`] : chosenOptions(entry).map(identifyOf);

export const getSelectedCount = (entry: ShopAttributeFilter) =>
  chosenOptions(entry).length + (hasBound(entry) ? 1 : 0);

/** The names of the chosen values, or the attribute's own name. */
export const labelOf = (entry: ShopAttributeFilter) =>
  chosenOptions(entry)
    .map((option) => option.AttributeTypeValueName)
    .join('、') || entry.AttributeTypeName;

/** A tap flips its option. In a single choice it also clears the others. */
export function selectAttribute(entry: ShopAttributeFilter, tapped: ShopAttributeValue): ShopAttributeFilter {
  const keepsOthers = !isOfKind(entry, SINGLE_CHOICES);
  return {
    ...entry,
    AttributeTypeValueList: entry.AttributeTypeValueList.map((option) => ({
      ...option,
      selected: identifyOf(option) === identifyOf(tapped) ? !option.selected : keepsOthers && option.selected,
    })),
  };
}

export const cleared = (entry: ShopAttributeFilter): ShopAttributeFilter => ({
  ...entry,
  min: '',
  max: '',
  AttributeTypeValueList: entry.AttributeTypeValueList.map((option) => ({ ...option, selected: false })),
});
