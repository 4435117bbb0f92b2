import { StyleSheet } from 'react-native';
import { PublishNextButton } from '#/components/controls/PublishNextButton';
import { CommonPlateGrayColor } from '#/core/constants/colors';
import { useBottomInset } from '#/core/platform/bottomInset';
import { dismissKeyboard } from '#/core/platform/keyboard';

const HEIGHT = 72;

/** The foot of a step that only leads on. `onNext` is a `useFrontLock`, so that one press opens one step. */
export function NextBar({ onNext }: { onNext: { (): void; busy: boolean } }) {
  const bottom = useBottomInset();

  function next() {
    dismissKeyboard();
    onNext();
  }

  return (
    <PublishNextButton
      enable
      busy={onNext.busy}
      tapNextBtn={next}
      style={[styles.bar, { height: HEIGHT + bottom }]}
    />
  );
}

// Cards scroll under the bar, and are as white.
const styles = StyleSheet.create({
  bar: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: CommonPlateGrayColor },
});
