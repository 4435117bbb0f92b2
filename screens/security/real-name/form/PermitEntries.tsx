/*
 * Renders the birth date, sex and photo fields of the identity form. The values belong to the
 * parent: birthDate and sex come in as props, and every edit goes back through change as a partial
 * update. The only state here is whether the date picker is open and the date it starts from.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Checkbox } from '#/components/controls/Checkbox';
import { CommonInputItem } from '#/components/inputs/CommonInputItem';
import { InputRow } from '#/components/inputs/InputRow';
import { RuledCard } from '#/components/layout/RuledCard';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { space } from '#/core/constants/theme';
import { dismissKeyboard } from '#/core/platform/keyboard';
import { CardPhoto } from './CardPhoto';
import { DatePickerModal } from './DatePickerModal';
import { partsOf, writeDate, yearsBefore } from './dates';
import type { Entries } from './useRealNameForm';

/**
 * Sets only where the picker starts. Later birth dates can still be picked.
 */
const OF_AGE = 18;
/**
 * The number is what goes into the entries; the name is only shown. As const keeps the type of sex
 * at 1 or 2.
 */
const SEXES = [
  { name: '男', sex: 1 },
  { name: '女', sex: 2 },
] as const;

interface PermitEntriesProps extends Pick<Entries, 'birthDate' | 'sex'> {
  change: (change: Partial<Entries>) => void;
  /** When this changes, a photo that is still uploading is dropped. */
  photoKey: number;
  /**
   * Passed down so that these titles line up with those of the rows above.
   */
  titleWidth: number;
}

/** What a travel permit takes besides name and number. */
export function PermitEntries({
  birthDate,
  sex: chosenSex,
  change,
  photoKey,
  titleWidth,
}: PermitEntriesProps) {
  const [isPickingDate, setPickingDate] = useState(false);
  // Worked out once, as text, because DatePickerModal reads its startDate from text. On 29
  // February 2028 it is 2010-2-28, as 2010 has no 29 February.
  const [startDate] = useState(() => writeDate(yearsBefore(OF_AGE, partsOf(new Date()))));

  function pickDate() {
    // The name or number field may still have the focus, and its keyboard would stay up along with
    // the sheet.
    dismissKeyboard();
    setPickingDate(true);
  }

  return (
    <>
      <RuledCard inset={space.lg}>
        <CommonInputItem
          title="出生日期"
          titleWidth={titleWidth}
          placeholder="请选择出生日期"
          content={birthDate}
          selectorStyle
          textInputSelect={pickDate}
        />
        <InputRow title="性别" titleWidth={titleWidth}>
          <View role="radiogroup" aria-label="性别" style={[CommonStyle.viewRow, styles.sexes]}>
            {SEXES.map(({ name, sex }) => (
              <Checkbox
                key={sex}
                role="radio"
                label={name}
                checked={chosenSex === sex}
                onChange={() => change({ sex })}
              >
                <Text style={CommonStyle.text14DefaultStyle}>{name}</Text>
              </Checkbox>
            ))}
          </View>
        </InputRow>
      </RuledCard>
      <CardPhoto key={photoKey} onChange={(next) => change({ photo: next })} />
      <DatePickerModal
        visible={isPickingDate}
        title="选择出生日期"
        startDate={startDate}
        selectComplete={(date) => {
          // Only finishing writes the date; closing the sheet in another way leaves birthDate as
          // it was. The modal stays mounted while hidden, so it reopens with the wheels in place.
          change({ birthDate: date });
          setPickingDate(false);
        }}
        closeClick={() => setPickingDate(false)}
      />
    </>
  );
}

const styles = StyleSheet.create({
  sexes: { gap: space.xxl },
});
