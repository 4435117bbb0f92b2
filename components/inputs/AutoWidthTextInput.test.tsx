/*
 * Checks that the field takes the width its content reports, 48, unless its style sets a width:
 * the 90 there wins over the same report.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { render } from '#/testing/render';
import { AutoWidthTextInput } from './AutoWidthTextInput';

test.each([
  [undefined, 48],
  [{ width: 90 }, 90],
])('with the style %j and a text 48 wide, it is %i wide', (style, width) => {
  render(<AutoWidthTextInput aria-label="数量" style={style} />);
  const field = screen.getByLabelText('数量');
  fireEvent(field, 'contentSizeChange', { nativeEvent: { contentSize: { width: 48, height: 20 } } });
  expect(field).toHaveStyle({ width });
});
