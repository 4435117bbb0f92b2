/*
 * Renders a text and an input after the switch and reads the prop that reached them. The order
 * matters: elements made earlier would hold the unreplaced components.
 */
import { render, screen } from '@testing-library/react-native';
import { Text, TextInput } from 'react-native';
import { turnFontScalingOff } from '#/core/platform/appearance/fontScaling';

test("texts and inputs ignore the system's font size", () => {
  turnFontScalingOff();
  render(
    <>
      <Text>单价</Text>
      <TextInput placeholder="数量" />
    </>,
  );
  expect(screen.getByText('单价')).toHaveProp('allowFontScaling', false);
  expect(screen.getByPlaceholderText('数量')).toHaveProp('allowFontScaling', false);
});
