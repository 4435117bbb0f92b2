import { fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { TextField } from '#/components/inputs/TextField';
import { render } from '#/testing/render';
import { RuledCard } from './RuledCard';

function Remark() {
  const [text, setText] = useState('');
  return <TextField label="备注" value={text} onChangeText={setText} />;
}

test('a row keeps what it holds when others appear above it', () => {
  const card = (ids: string[]) => (
    <RuledCard>
      {ids.map((id) => (
        <TextField key={id} label={id} value="" />
      ))}
      <Remark />
    </RuledCard>
  );
  const { rerender } = render(card([]));
  fireEvent.changeText(screen.getByLabelText('备注'), '晚上在线');
  rerender(card(['角色', '等级']));
  expect(screen.getByLabelText('备注')).toHaveProp('value', '晚上在线');
});
