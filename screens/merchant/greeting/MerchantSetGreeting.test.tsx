import { merchantCentreApi } from '#/core/api/merchant/centre';
import { listenTo } from '#/testing/events';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { button, expectTexts, fill, press } from '#/testing/steps';
import { passTime } from '#/testing/time';

beforeEach(() => jest.useFakeTimers());

const open = (content?: string) =>
  renderApp({ account: 'trader', route: 'MerchantSetGreeting', params: { content, title: '设置招呼语' } });
const saved = () => sandbox.calls(merchantCentreApi.editGreetings).map(({ body }) => body);

test('a greeting is saved as typed, blanks included', async () => {
  const changed = listenTo('merchantManagerCenter');
  const app = await open();
  expectTexts('0/100');
  fill('招呼语', '  ');
  expect(button('确定')).toBeDisabled();

  fill('招呼语', ' 您好 ');
  sandbox.override(merchantCentreApi.editGreetings, { data: false, times: 1 });
  await press('确定');
  await app.expectRoute('MerchantSetGreeting');
  expect(changed).not.toHaveBeenCalled();

  await passTime(1500);
  await press('确定');
  await app.expectRoute('Home');
  expect(saved()).toEqual([{ MerchantGreetings: ' 您好 ' }, { MerchantGreetings: ' 您好 ' }]);
  expect(changed).toHaveBeenCalledTimes(1);
});

test('after a lost answer the centre looks the greeting up, and the former one can be restored', async () => {
  const changed = listenTo('merchantManagerCenter');
  const app = await open('您好');
  sandbox.override(merchantCentreApi.editGreetings, { loseAnswer: true, times: 1 });
  fill('招呼语', '您好，请发截图');
  await press('确定');
  await app.expectRoute('MerchantSetGreeting');
  expect(changed).toHaveBeenCalledTimes(1);

  fill('招呼语', '您好');
  await passTime(1500);
  await press('确定');
  await app.expectRoute('Home');
  expect(saved().at(-1)).toEqual({ MerchantGreetings: '您好' });
});

test('an unchanged greeting is not sent, and a cleared one cannot be', async () => {
  const app = await open('您好');
  await press('清除');
  expect(button('确定')).toBeDisabled();
  fill('招呼语', '您好');
  await press('确定');
  await app.expectRoute('Home');
  expect(saved()).toEqual([]);
});
