import { useState } from 'react';
import { Text } from 'react-native';
import { render } from '#/testing/render';
import { tap } from '#/testing/steps';
import { ChipGrid } from './ChipGrid';

test('a tap draws only the chips that it changes', () => {
  const items = Array.from({ length: 200 }, (_, index) => `皮肤${index}`);
  const renderLabel = jest.fn((label: string) => <Text>{label}</Text>);
  function Skins() {
    const [chosen, setChosen] = useState('皮肤7');
    return (
      <ChipGrid
        items={items}
        labelOf={(item) => item}
        isChosen={(item) => item === chosen}
        onPress={setChosen}
        renderLabel={renderLabel}
      />
    );
  }
  render(<Skins />);
  renderLabel.mockClear();
  tap('checkbox', '皮肤150');
  expect(renderLabel.mock.calls).toEqual([['皮肤7'], ['皮肤150']]);
});
