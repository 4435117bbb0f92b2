import { fireEvent, screen } from '@testing-library/react-native';
import { Button } from '#/components/controls/Button';
import { FormRows } from '#/components/form/FormRows';
import { useForm } from '#/components/form/useForm';
import { COIN_BUY_FORM_TYPE } from '#/sandbox/world/forms/forms';
import { SelectHistoryShRole } from '#/screens/order-confirm/ordinary/extras/SelectHistoryShRole';
import { useHistoryRole } from '#/screens/order-confirm/ordinary/extras/useHistoryRole';
import { render } from '#/testing/render';
import { sandbox } from '#/testing/sandbox';
import { passTime } from '#/testing/time';

function Host({ onSubmit }: { onSubmit: (values: string[]) => void }) {
  const form = useForm({
    layout: 'confirm',
    query: { ObjectId: '1', TypeId: '', ObjectType: COIN_BUY_FORM_TYPE },
  });
  const role = useHistoryRole(form.store, ['慕容听雪']);
  return (
    <>
      <FormRows form={form} hides={role.hides} />
      <SelectHistoryShRole {...role.sheet} />
      <Button label="历史" onPress={role.open} />
      <Button label="提交" onPress={() => onSubmit(form.store.values().map(({ FldValue }) => FldValue))} />
    </>
  );
}

test('an earlier role answers and hides both role rows, until it is given up', async () => {
  jest.useFakeTimers();
  await sandbox.signIn('buyer');
  const onSubmit = jest.fn();
  await render(<Host onSubmit={onSubmit} />);
  async function submitWith(role: string) {
    for (const [kind, name] of [
      ['button', '历史'],
      ['radio', role],
      ['button', '提交'],
    ] as const) {
      fireEvent.press(screen.getByRole(kind, { name }));
      await passTime(500);
    }
    return onSubmit.mock.lastCall[0];
  }
  await passTime(500);

  expect(await submitWith('慕容听雪')).toEqual(['慕容听雪', '慕容听雪', '']);
  expect(screen.queryByLabelText('收货角色')).toBeNull();
  expect(await submitWith('不使用')).toEqual(['', '', '']);
  expect(screen.getByLabelText('收货角色')).toBeOnTheScreen();
});
