import { ScrollView, type ScrollViewProps } from 'react-native';

/** A short row that scrolls sideways, in a browser with the mouse too. */
export function SidewaysScroll(props: ScrollViewProps) {
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      {...props}
    />
  );
}
