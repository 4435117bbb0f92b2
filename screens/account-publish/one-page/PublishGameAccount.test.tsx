import { fireEvent, screen } from '@testing-library/react-native';
import { generalFormApi } from '#/core/api/form/generalForm';
import { addedServicesApi } from '#/core/api/game/addedServices';
import { goodsTypesApi } from '#/core/api/game/goodsTypes';
import { publishingApi } from '#/core/api/goods/publishing';
import { sellerSettingsApi } from '#/core/api/order/sellerSettings';
import { uploadApi } from '#/core/api/upload/upload';
import type { PublishRouteParams } from '#/core/navigation/params/publish';
import { EDITED_ACCOUNT, NEW_ACCOUNT } from '#/e2e/support/accountPublishing';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { button, choose, expectTexts, fill, press } from '#/testing/steps';
import { passTime } from '#/testing/time';

async function open(params: PublishRouteParams) {
  jest.useFakeTimers();
  sandbox.override(sellerSettingsApi.voiceNotify, { data: { HasPoppedUp: true } });
  await renderApp({ account: 'seller', route: 'PublishGameAccount', params });
  await passTime(2000);
}

const titleField = () => screen.getByPlaceholderText(/限制300个字/);

test('of two rows pressed in quick succession the later one opens its sheet', async () => {
  await open(NEW_ACCOUNT.plain);
  await press('商品标题');
  await press('价格');
  await passTime(1000);
  expectTexts('收费标准');
  expect(screen.queryByText('0/300')).toBeNull();
});

test('the sheet for the title waits for the check of its words, but not for an answer that never comes', async () => {
  await open(NEW_ACCOUNT.plain);
  async function entitle(title: string) {
    await press('商品标题');
    await passTime(800);
    const field = titleField();
    fireEvent.changeText(field, title);
    fireEvent(field, 'submitEditing', { nativeEvent: { text: title } });
  }
  const release = sandbox.hold(publishingApi.hasSensitiveWords);
  await entitle('送外挂的账号');
  await passTime(1000);
  expectTexts('6/300');
  expect(titleField()).toHaveProp('editable', false);
  release();
  await passTime(1000);
  expectTexts('您输入的商品标题包含不允许内容');
  expect(screen.queryByText('6/300')).toBeNull();

  await passTime(5000);
  sandbox.override(publishingApi.hasSensitiveWords, { loseAnswer: true, times: 1 });
  await entitle('满级账号');
  await passTime(1000);
  expect(screen.queryByText('4/300')).toBeNull();
  expect(screen.queryByText('您输入的商品标题包含不允许内容')).toBeNull();
  expectTexts('请检查您的网络是否已经连接');
});

test('the check waits for a picture that is uploading, and counts it', async () => {
  await open(NEW_ACCOUNT.plain);
  const release = sandbox.hold(uploadApi.uploadFile);
  await press('上传自行截图');
  await press('确认发布');
  expect(screen.queryByText('请上传')).toBeNull();
  release();
  await passTime(1000);
  expect(screen.getAllByText('请填写').length).toBeGreaterThan(1);
  expect(screen.queryByText('请上传')).toBeNull();
});

test('the transfer and the services keep their entries while they are switched off', async () => {
  await open(NEW_ACCOUNT.plain);
  expectTexts('自行截图', '截图认证');
  expect(screen.queryByRole('switch', { name: '账号托管' })).toBeNull();
  await choose('switch', '是否支持过户');
  fill('实名人姓名', '路明非');
  await choose('switch', '验号服务');
  fill('交易地点', '主城仓库旁');
  await choose('switch', '是否支持过户');
  expect(screen.queryByLabelText('实名人姓名')).toBeNull();
  await choose('switch', '是否支持过户');
  expect(screen.getByLabelText('实名人姓名')).toHaveProp('value', '路明非');
  expect(screen.getByLabelText('交易地点')).toHaveProp('value', '主城仓库旁');
});

test('a tap beside the sheet of options clears the choice, except for a service', async () => {
  await open(NEW_ACCOUNT.everyRow);
  await choose('switch', '验号服务');
  async function leave(row: string, chosen: string, done?: string) {
    await press(row);
    await choose(done ? 'checkbox' : 'radio', chosen);
    if (done) await press(done);
    await passTime(500);
    expectTexts(chosen);
    await press(row);
    fireEvent.press(screen.getByTestId('overlay-mask'));
    await passTime(500);
    return screen.queryByText(chosen);
  }
  expect(await leave('职业', '法师', '确定')).toBeNull();
  expect(await leave('角色职业', '枪手')).toBeNull();
  expect(await leave('在线时段', '下午')).toBeOnTheScreen();
});

test('the retry of a form also loads the transfer and the services again', async () => {
  for (const lost of [publishingApi.publishShop, goodsTypesApi.attributes, addedServicesApi.list])
    sandbox.override(lost, { drop: true, times: 1 });
  await open(NEW_ACCOUNT.plain);
  await press('重新加载');
  expectTexts('截图认证', '是否支持过户', '验号服务');
});

test('an edit offers neither a transfer nor a screenshot check', async () => {
  await open(EDITED_ACCOUNT.plain);
  expect(screen.queryByRole('switch', { name: '截图认证' })).toBeNull();
  expect(screen.queryByRole('switch', { name: '是否支持过户' })).toBeNull();
});

test.each([
  ['terms', publishingApi.publishShop, NEW_ACCOUNT.plain],
  ['forms', generalFormApi.get, NEW_ACCOUNT.plain],
  ['goods', publishingApi.editShop, EDITED_ACCOUNT.plain],
])('a refusal of the %s shows on the page, without a toast', async (_what, target, params) => {
  sandbox.override(target, { code: 1, message: '系统繁忙' });
  await open(params);
  expect(screen.queryByText('系统繁忙')).toBeNull();
  expect(button('重新加载')).toBeOnTheScreen();
});
