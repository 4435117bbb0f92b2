/*
 * Keeps the typed text and the chosen radio in local state, and reports each choice or keystroke
 * through `onSaveText`. The number that comes back in `phoneNum` is compared with the last one
 * followed, and a change overwrites the local state. The usual number is never put in the field,
 * only beside its own radio.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Checkbox } from '#/components/controls/Checkbox';
import { RowLabel } from '#/components/form/rows/rowParts';
import { rowStyles } from '#/components/form/rows/rowStyles';
import { ClearableField } from '#/components/inputs/ClearableField';
import { CommonSeparator } from '#/components/layout/CommonSeparator';
import { space } from '#/core/constants/theme';
import { useAppEvent } from '#/core/events/useAppEvent';
import { dismissKeyboard } from '#/core/platform/keyboard';

interface FormContactProps {
  /** The user's usual number. */
  phone?: string;
  /** The number that the form holds. */
  phoneNum?: string;
  onSaveText?: (text: string) => void;
}

/** Lets the seller choose the contact number: a typed one, or the usual one. */
export function FormContact({ phone, phoneNum, onSaveText }: FormContactProps) {
  // With `phone` 138 and `phoneNum` 139 the field gets 139, and `isUsual` is left out so that the
  // spreads below keep the current choice.
  const given = phoneNum === phone ? { typed: '', isUsual: true } : { typed: phoneNum ?? '' };
  const [state, setState] = useState({ isUsual: false, followed: phoneNum, ...given });
  // Setting state while rendering makes React render again at once with the new number. Storing
  // `followed` in the same call stops this from looping.
  if (state.followed !== phoneNum) setState({ ...state, ...given, followed: phoneNum });
  const { typed, isUsual } = state;

  // `followed` stays as it is, so the unchanged `phoneNum` doesn't refill the row on the next
  // render.
  useAppEvent('clearPhoneNum', () => setState((now) => ({ ...now, typed: '', isUsual: false })));

  const chooseOwn = () => setState((now) => ({ ...now, isUsual: false }));

  return (
    <View style={rowStyles.card}>
      <View style={styles.title}>
        <RowLabel title="您的联系电话" titleStyle={rowStyles.medium} isRequired />
      </View>
      <View style={styles.option}>
        <Checkbox
          role="radio"
          label="自行填写"
          checked={!isUsual}
          onChange={() => {
            chooseOwn();
            // After the usual number, `typed` is '', so this empties the number that the owner
            // holds.
            onSaveText?.(typed);
          }}
        >
          <Text style={rowStyles.text}>自行填写</Text>
        </Checkbox>
        <ClearableField
          label="您的联系电话"
          value={typed}
          placeholder="请输入您的联系电话"
          keyboardType="phone-pad"
          digits="phone"
          onFocus={chooseOwn}
          onChangeText={(text) => {
            setState((now) => ({ ...now, typed: text, isUsual: false }));
            onSaveText?.(text);
          }}
          style={rowStyles.input}
        />
      </View>
      <CommonSeparator leftMargin={0} />
      <Checkbox
        role="radio"
        label="使用常用电话"
        checked={isUsual}
        onChange={() => {
          // The field may still have the focus, and the usual number needs no typing.
          dismissKeyboard();
          setState((now) => ({ ...now, isUsual: true }));
          onSaveText?.(phone ?? '');
        }}
        style={styles.option}
      >
        <Text style={rowStyles.text}>使用常用电话</Text>
        <Text numberOfLines={1} style={[rowStyles.value, styles.phone]}>
          {phone}
        </Text>
      </Checkbox>
    </View>
  );
}

const styles = StyleSheet.create({
  title: { paddingTop: space.md },
  option: { height: 66, flexDirection: 'row', alignItems: 'center' },
  phone: { flex: 1 },
});
