import { StyleSheet, View } from 'react-native';
import { PublishNextButton } from '#/components/controls/PublishNextButton';
import { CommonPlateGrayColor } from '#/core/constants/colors';
import { useBottomInset } from '#/core/platform/bottomInset';
import { dismissKeyboard, keepFieldFocus } from '#/core/platform/keyboard';

const HEIGHT = 72;

/** The foot of a step that only leads on. `onNext` is a `useSubmitLock`, so that one press opens one step. */
export function NextBar({ onNext }: { onNext: { (): void; busy: boolean } }) {
  const bottom = useBottomInset();

  // The press must judge the amounts as typed, before leaving the field has corrected them.
  function next() {
    onNext();
    dismissKeyboard();
  }

  return (
    <View {...keepFieldFocus}>
      <PublishNextButton
        enable
        busy={onNext.busy}
        tapNextBtn={next}
        style={[styles.bar, { height: HEIGHT + bottom }]}
      />
    </View>
  );
}

// Cards scroll under the bar, and are as white.
const styles = StyleSheet.create({
  bar: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: CommonPlateGrayColor },
});
