import { fireEvent, screen } from '@testing-library/react-native';
import { FieldType, FormObjectType } from '#/core/api/form/codes';
import { type GeneralFormField, generalFormApi } from '#/core/api/form/generalForm';
import { render } from '#/testing/render';
import { sandbox } from '#/testing/sandbox';
import { fill } from '#/testing/steps';
import { passTime } from '#/testing/time';
import { FormRows } from './FormRows';
import { useForm } from './useForm';

const field = (FldName: string, FldType: FieldType, details?: Partial<GeneralFormField>) => ({
  FldGuid: FldName,
  FldName,
  FldType,
  ...details,
});
const query = { ObjectId: 'game', TypeId: 'accounts', ObjectType: FormObjectType.Account };

beforeEach(() => jest.useFakeTimers());

test('a text row reports its field when typing has ended, and a locked row takes no typing', async () => {
  sandbox.override(generalFormApi.get, {
    data: [field('游戏账号', FieldType.Text), field('游戏密码', FieldType.Secret)],
  });
  const onEndEditing = jest.fn();
  function Host() {
    const form = useForm({ layout: 'wizard', query });
    const isPassword = ({ FldType }: { FldType: FieldType }) => FldType === FieldType.Secret;
    return <FormRows form={form} locks={isPassword} onEndEditing={onEndEditing} />;
  }
  render(<Host />);
  await passTime(500);

  fill('游戏账号', 'hero_7');
  expect(onEndEditing).not.toHaveBeenCalled();
  fireEvent(screen.getByLabelText('游戏账号'), 'endEditing', { nativeEvent: { text: 'hero_7' } });
  await passTime(500);

  expect(onEndEditing).toHaveBeenCalledTimes(1);
  expect(onEndEditing).toHaveBeenCalledWith('hero_7', expect.objectContaining({ FldName: '游戏账号' }));
  expect(screen.getByLabelText('游戏密码')).toHaveProp('editable', false);
});
