/*
 * Draws a code as a row of boxes, while a nearly invisible text input on top of them holds the
 * focus and reports edits. The code belongs to the parent: an edit calls `onChange`, and the
 * `code` that comes back decides what the boxes show. Focus is the one state kept here.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { TextField } from '#/components/inputs/TextField';
import {
  CommonBoderGrayColor,
  CommonTitleGrayColor,
  CommonTransparent,
  ThemeColor,
} from '#/core/constants/colors';
import { space } from '#/core/constants/theme';
import { CODE_LENGTH } from '#/screens/login/parts/limits';

/**
 * The indexes from 0 to CODE_LENGTH - 1, which also serve as React keys.
 */
const PLACES = Array.from({ length: CODE_LENGTH }, (_, place) => place);

/** Six boxes under one unseen input, which takes every tap, the paste menu and the system's autofill. */
export function CodeBoxes({ code, onChange }: { code: string; onChange: (code: string) => void }) {
  const [isFocused, setFocused] = useState(false);

  function renderMaskedText(place: number) {
    // With focus and the code '123', places 0 to 2 show digits and place 3 shows the caret. A full
    // code leaves no box with a caret, as its length lies past the last place.
    const isNext = isFocused && place === code.length;
    return (
      <View
        key={place}
        aria-hidden
        style={[styles.box, place < code.length && styles.filled, isNext && styles.next]}
      >
        {isNext ? <View style={styles.caret} /> : <Text style={styles.digit}>{code[place]}</Text>}
      </View>
    );
  }

  // The input is rendered after the boxes and positioned absolutely, so it lies above them and
  // gets the touches.
  return (
    <View style={styles.row}>
      {PLACES.map(renderMaskedText)}
      <TextField
        label="短信验证码"
        autoFocus
        caretHidden
        keyboardType="number-pad"
        autoComplete="one-time-code"
        selectionColor={CommonTransparent}
        value={code}
        digits="number"
        maxLength={CODE_LENGTH}
        onChangeText={onChange}
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
        style={styles.input}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 10, marginTop: space.lg },
  box: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    height: 50,
    borderBottomWidth: 1.5,
    borderBottomColor: CommonBoderGrayColor,
  },
  filled: { borderBottomColor: CommonTitleGrayColor },
  next: { borderBottomColor: ThemeColor },
  caret: { width: 2, height: 24, borderRadius: 1, backgroundColor: ThemeColor },
  digit: { fontSize: 26, fontWeight: '600', color: CommonTitleGrayColor },
  // On iOS, a fainter view would let touches through.
  input: { position: 'absolute', width: '100%', height: '100%', opacity: 0.02, color: CommonTransparent },
});
