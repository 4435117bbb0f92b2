import { Component } from 'react';
import { View, type ViewProps } from 'react-native';

interface Props extends ViewProps {
  onPageSelected?: (event: { nativeEvent: { position: number } }) => void;
}

/**
 * Draws all its pages. To swipe, use `fireEvent(pager, 'pageSelected', { nativeEvent: { position } })`. This is a class
 * like the real one, because `Animated` attaches its events to the instance.
 */
export default class PagerView extends Component<Props> {
  setPage = (position: number) => this.props.onPageSelected?.({ nativeEvent: { position } });
  setPageWithoutAnimation = this.setPage;
  setScrollEnabled() {}
  getScrollableNode = () => 1;

  override render() {
    return <View testID="pager" {...this.props} />;
  }
}
