import { StyleSheet, View } from 'react-native';
import { PublishNextButton } from '#/components/controls/PublishNextButton';
import { CommonPlateGrayColor } from '#/core/constants/colors';
import { useBottomInset } from '#/core/platform/bottomInset';
import { dismissKeyboard, keepFieldFocus } from '#/core/platform/keyboard';

const HEIGHT = 72;

/** The bar with a step's "next" button. `onNext` is a `useSubmitLock`, so that one press opens one step. */
export function NextBar({ onNext }: { onNext: { (): void; busy: boolean } }) {
  const bottom = useBottomInset();

  // `onNext` first: it must see the amounts as typed, before the blur corrects them.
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

// A border, since white cards scroll underneath.
const styles = StyleSheet.create({
  bar: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: CommonPlateGrayColor },
});
