import { type Ref, useImperativeHandle } from 'react';
import { View, type ViewProps } from 'react-native';

interface Props extends ViewProps {
  ref?: Ref<unknown>;
  onPageSelected?: (event: { nativeEvent: { position: number } }) => void;
}

/** Draws all its pages. A swipe is `fireEvent(pager, 'pageSelected', { nativeEvent: { position } })`. */
export default function PagerView({ ref, ...props }: Props) {
  const setPage = (position: number) => props.onPageSelected?.({ nativeEvent: { position } });
  useImperativeHandle(ref, () => ({ setPage, setPageWithoutAnimation: setPage, setScrollEnabled() {} }));
  return <View testID="pager" {...props} />;
}
