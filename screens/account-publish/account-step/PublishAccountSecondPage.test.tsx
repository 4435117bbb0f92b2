/*
 * Runs the second wizard step inside the whole app, against sandboxed services. The tests fill in
 * the forms, press the button and then read the parameters with which the third step was opened;
 * where there are none, the step held the seller back. Answers are overridden to make a request
 * fail, or held and released later to place an action in the middle of a request or an upload.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { FieldType, FormObjectType } from '#/core/api/form/codes';
import { generalFormApi } from '#/core/api/form/generalForm';
import { addedServicesApi } from '#/core/api/game/addedServices';
import { type PublishShop, WECHAT_PLATFORM } from '#/core/api/goods/publishing';
import { shopAccountApi } from '#/core/api/goods/shopAccount';
import { uploadApi } from '#/core/api/upload/upload';
import { goBack, openRoutes, popToTop, pushScreen } from '#/core/navigation/navigate';
import type { AccountPublishParams, WizardChoice, WizardInfo } from '#/core/navigation/params/accountPublish';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { EDITED_ACCOUNT, laterStepsOf, NEW_ACCOUNT } from '#/e2e/support/accountPublishing';
import { formOf, INSPECTION_SERVICE } from '#/sandbox/world/forms/forms';
import { KNOWN_ACCOUNT, LOCKED_ACCOUNT } from '#/sandbox/world/publishing/gameAccounts';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { choose, fill, press } from '#/testing/steps';
import { passTime, settle } from '#/testing/time';
import { shownToasts } from '#/testing/toasts';

beforeEach(() => jest.useFakeTimers());

const PHONE = '13800006666';

/**
 * `found` is spread last, so a test can replace any part of the wizard's info, even the phone.
 */
async function open(choice: WizardChoice = NEW_ACCOUNT.plain, found: Partial<WizardInfo> = {}) {
  const { info, params } = laterStepsOf(choice).second;
  const step = { info: { ...info, phone: PHONE, ...found }, params };
  return renderApp({ account: 'seller', route: 'PublishAccountSecondPage', params: step });
}

/**
 * Choosing the usual phone makes the contact equal to `info.phone`, which passes the checks
 * without the rule for phone numbers.
 */
async function fillInAccount(number = 'lumingfei') {
  fill('游戏账号', number);
  fill('游戏密码', 'Lmf#2026');
  await choose('radio', '使用常用电话');
}

/** The button ignores a second press for a while. */
async function next() {
  await passTime(1500);
  await press('下一步');
}

/**
 * Reports the end of editing with the text that the field shows now, so it belongs after `fill`.
 * The check for a proof can start from this event, without a press of the button.
 */
async function endTyping(label: string) {
  const field = screen.getByLabelText(label);
  fireEvent(field, 'endEditing', { nativeEvent: { text: field.props.value } });
  await settle();
}

/** The parameters with which the third step was opened. */
const handedOn = () =>
  openRoutes().find(({ name }) => name === 'PublishAccountThirdPage')?.params as
    | AccountPublishParams['PublishAccountThirdPage']
    | undefined;

/**
 * Compares the values and their order but ignores the other keys of each record.
 */
const valuesOf = (...values: string[]) => values.map((FldValue) => expect.objectContaining({ FldValue }));

test('hands on the account with all that is switched on', async () => {
  const app = await open();
  await fillInAccount();
  await choose('switch', '是否支持过户');
  fill('实名人姓名', '路明非');
  await choose('switch', '换绑协助服务');
  await choose('switch', '上门验号服务');
  fill('交易地点', '主城仓库旁');
  await choose('radio', '晚上');
  // The account form has no field for the linked servers.
  await press('互通区服');
  await choose('radio', '无互通区服');
  // The second tap switches this service off again, so the expected `ServiceList` holds the
  // inspection alone.
  await choose('switch', '换绑协助服务');

  await press('下一步', 2);

  // Two presses in a row must open the third step only once.
  expect(app.routeNames().filter((name) => name === 'PublishAccountThirdPage')).toHaveLength(1);
  // Fields left empty are handed on as '' and keep their place, as in the last two values of the
  // account form.
  expect(handedOn()).toMatchObject({
    params: {
      Title: expect.any(String),
      GeneraltFormInfo: { FormInfo: valuesOf('lumingfei', 'Lmf#2026', '', '') },
      ContactFormInfo: valuesOf(PHONE),
      GoodAccountInfo: {
        TransferFormInfo: valuesOf('路明非', ''),
        ServiceList: [
          {
            ServiceId: INSPECTION_SERVICE,
            IsOpen: true,
            ServiceForm: valuesOf('主城仓库旁', '晚上', '无互通区服'),
          },
        ],
      },
    },
  });
});

test('the entries are kept when the seller goes back a step, and dropped with the wizard', async () => {
  const { second } = laterStepsOf(NEW_ACCOUNT.plain);
  const app = await renderApp({ account: 'seller' });
  // The first step has to lie beneath the second, so that going back stays inside the wizard
  // instead of leaving it.
  const openBoth = async () => {
    await app.navigate('PublishAccountEquipmentFirstPage', { info: NEW_ACCOUNT.plain });
    await app.navigate('PublishAccountSecondPage', second);
  };
  await openBoth();
  await fillInAccount();
  await choose('switch', '是否支持过户');
  fill('实名人姓名', '路明非');
  await choose('switch', '上门验号服务');
  await choose('radio', '晚上');
  // This removes the second page, so the entries found after reopening can't come from its own
  // component state.
  act(goBack);
  await app.navigate('PublishAccountSecondPage', second);
  expect(screen.getByLabelText('游戏密码')).toHaveDisplayValue('Lmf#2026');
  expect(screen.getByLabelText('实名人姓名')).toHaveDisplayValue('路明非');
  expect(screen.getByRole('radio', { name: '晚上' })).toBeChecked();

  act(() => {
    goBack();
    popToTop();
    goBack();
  });
  await settle();
  expect(app.routeNames()).toEqual(['Tabbar']);
  // The same parameters are used again, so an empty password shows that the entries went with the
  // wizard and not with a changed choice.
  await openBoth();
  expect(screen.getByLabelText('游戏密码')).toHaveDisplayValue('');
});

test('tells the seller what is lacking or wrong, and opens nothing', async () => {
  await open();
  await choose('switch', '是否支持过户');
  const complaints = async () => {
    // Clears the earlier toasts, so that each list holds only what the latest press has caused.
    act(() => ToastUtil.hideAllTips());
    await next();
    return shownToasts();
  };

  // The password is missing as well, but only the first complaint becomes a toast.
  expect(await complaints()).toEqual(['游戏账号：请填写']);
  await fillInAccount();
  expect(await complaints()).toEqual(['实名人姓名：请填写']);
  fill('实名人姓名', '7');
  expect(await complaints()).toEqual(['实名人姓名：格式错误']);
  // Switching the transfer off takes its form out of the checks, so the malformed name no longer
  // blocks the seller.
  await choose('switch', '是否支持过户');
  // The number differs from the usual one, so it has to pass the rule for phone numbers, and fails
  // it.
  fill('您的联系电话', '12345678901');
  expect(await complaints()).toEqual(['手机号码格式错误']);
  fill('游戏账号', LOCKED_ACCOUNT);
  expect(await complaints()).toEqual(['该账号已被游戏官方封停，无法发布']);
  // The refusal applies to one request, and its message reaches the seller as it stands.
  sandbox.override(shopAccountApi.same, { code: 4002, message: '请先实名认证', times: 1 });
  expect(await complaints()).toEqual(['请先实名认证']);
  expect(handedOn()).toBeUndefined();
});

describe('an account that other goods have as well', () => {
  // The dialog has no route of its own, so its heading tells whether it is open.
  const isProofAsked = () => screen.queryByRole('heading', { name: '交易证明' }) !== null;
  // A reason is enough to enable the button, as the pictures of evidence are optional.
  async function giveReason() {
    await choose('tab', '无法提供交易证明');
    fill('无法提供交易证明原因', '朋友转让');
    await press('确定');
  }

  test('goes on only with a proof, which is for that account alone', async () => {
    await open();
    await fillInAccount(KNOWN_ACCOUNT);
    await next();
    expect(handedOn()).toBeUndefined();
    await giveReason();
    // Ending the typing on another account drops the proof given before, so the first account
    // needs a new one when it is typed again.
    fill('游戏账号', 'another');
    await endTyping('游戏账号');
    fill('游戏账号', KNOWN_ACCOUNT);
    await next();
    expect(handedOn()).toBeUndefined();
    await giveReason();
    // Ending the typing on the same account keeps its proof, so the next press goes through.
    await endTyping('游戏账号');
    await next();
    expect(handedOn()?.params.GoodAccountInfo?.JYZMNew).toEqual({
      IsCanProvide: 'false',
      UnableReason: '朋友转让',
      Url: [],
    });
  });

  test('is cleared when the seller gives no proof', async () => {
    await open();
    fill('游戏账号', KNOWN_ACCOUNT);
    // Leaving the field is enough to open the dialog, before any press of the button.
    await endTyping('游戏账号');
    expect(isProofAsked()).toBe(true);
    await press('取消');
    expect(screen.getByLabelText('游戏账号')).toHaveDisplayValue('');
  });

  test('needs no proof once another has been typed', async () => {
    await open();
    // Holds the answer about the known account until the field shows another one. The late answer
    // then concerns an account that is no longer there and must not open the dialog.
    const release = sandbox.hold(shopAccountApi.same);
    fill('游戏账号', KNOWN_ACCOUNT);
    await endTyping('游戏账号');
    fill('游戏账号', 'another');
    release();
    await settle();
    expect(isProofAsked()).toBe(false);
  });
});

test('what is typed while the account is checked is sent only after another press', async () => {
  await open();
  await fillInAccount();
  // With the answer held, the press is still being worked on when the password changes.
  const release = sandbox.hold(shopAccountApi.same);
  await next();
  fill('游戏密码', 'Lmf#');
  release();
  await settle();
  expect(handedOn()).toBeUndefined();
});

describe('while a picture is uploading', () => {
  async function openWithPicture() {
    // Keeps the two fields that `fillInAccount` types into, and adds an optional picture, so that
    // only the upload can hold the seller back.
    const fields = formOf(FormObjectType.Account, NEW_ACCOUNT.plain.gameId).slice(0, 2);
    const picture = { FldGuid: 'shot', FldName: '角色截图', FldType: FieldType.Picture, IsRequired: false };
    sandbox.override(generalFormApi.get, { data: [...fields, picture], times: 1 });
    await open();
    await fillInAccount();
    // Uploads started from here on stay unfinished until the caller runs the returned function.
    return sandbox.hold(uploadApi.uploadFile);
  }

  test('the seller can go on only once it is there, even if it was picked during the check', async () => {
    const uploaded = await openWithPicture();
    const checked = sandbox.hold(shopAccountApi.same);
    await next();
    await press('上传角色截图');
    // The check ends first, while the picture is still on its way, so this press must lead
    // nowhere.
    checked();
    await settle();
    expect(handedOn()).toBeUndefined();
    uploaded();
    await settle();
    // The earlier press has ended without going on, so the finished upload needs a new one.
    await next();
    expect(handedOn()?.params.GeneraltFormInfo).toEqual({
      FormInfo: expect.arrayContaining([{ FldId: 'shot', FldValue: expect.stringContaining('//') }]),
    });
  });

  test('a seller who has opened another screen stays there', async () => {
    const uploaded = await openWithPicture();
    await press('上传角色截图');
    await next();
    // By the time the upload ends another screen is on top, and the third step must not open over
    // it.
    act(() => pushScreen('CheckingView'));
    uploaded();
    await settle();
    expect(handedOn()).toBeUndefined();
  });
});

test('a session that has run out costs the seller one more press', async () => {
  await open();
  await fillInAccount();
  sandbox.act('expire-child-tokens', { account: 'seller' });
  await next();
  expect(shownToasts()).toEqual(['登录已过期，请重新登录']);
  // Nothing is filled in again, so the second press also shows that the entries outlived the
  // expired session.
  await next();
  expect(handedOn()).toBeDefined();
});

test.each<[string, PublishShop['ThirdGamePlatform'], object]>([
  ['where the platform logs in', 'miHoYo', { needAuthQQAccount: 'lumingfei', needAuthQQPwd: 'Lmf#2026' }],
  ['but not where the seller scans a code', WECHAT_PLATFORM, {}],
])('hands on the login for official screenshots %s', async (_where, ThirdGamePlatform, login) => {
  const { info, params } = laterStepsOf(NEW_ACCOUNT.plain, { IsThirdScreenshot: true }).second;
  const step = { info: { ...info, phone: PHONE, publishShop: { ThirdGamePlatform } }, params };
  await renderApp({ account: 'seller', route: 'PublishAccountSecondPage', params: step });
  await fillInAccount();
  await next();
  const { needAuthQQAccount, needAuthQQPwd } = handedOn()?.info ?? {};
  // `toEqual` treats undefined keys as absent, so {} matches when neither part of the login was
  // handed on.
  expect({ needAuthQQAccount, needAuthQQPwd }).toEqual(login);
});

describe('for goods that are edited', () => {
  const { info } = laterStepsOf(EDITED_ACCOUNT.plain).second;
  // Gives every field of the form the same saved value, which is why the inspection service below
  // is expected to hand on 晚上 three times.
  const saved = (type: FormObjectType, Value: string, typeId?: string) =>
    formOf(type, info.gameId, typeId).map(({ FldGuid, FldType }) => ({ FldId: FldGuid, FldType, Value }));
  const editShop = {
    ...info.editShop,
    TransferFormValue: saved(FormObjectType.SellerTransfer, '夏弥'),
    ServiceList: [
      {
        ServiceId: INSPECTION_SERVICE,
        ServiceForm: saved(FormObjectType.SellerService, '晚上', INSPECTION_SERVICE),
      },
    ],
    TradeSeleteItems: { IsTransfer: false },
  };

  test('nothing is sent before everything that they hold has loaded', async () => {
    // The list of services fails once, so the first press can hand on nothing. Going on without it
    // would lose the service that the goods already hold.
    sandbox.override(addedServicesApi.list, { code: 1, message: '服务加载失败', times: 1 });
    await open(EDITED_ACCOUNT.plain, { editShop });
    await next();
    expect(handedOn()).toBeUndefined();

    expect(screen.getByRole('switch', { name: '上门验号服务' })).toBeChecked();
    await next();
    expect(handedOn()).toMatchObject({
      params: {
        GeneraltFormInfo: { FormInfo: expect.arrayContaining(valuesOf(KNOWN_ACCOUNT)) },
        GoodAccountInfo: {
          ServiceList: [{ ServiceId: INSPECTION_SERVICE, ServiceForm: valuesOf('晚上', '晚上', '晚上') }],
        },
      },
    });
    // The goods hold a saved name for the transfer, but `IsTransfer` is false, so the form stays
    // out.
    expect(handedOn()?.params.GoodAccountInfo?.TransferFormInfo).toBeUndefined();
  });

  test('the account of official screenshots is not cleared when the seller gives no proof', async () => {
    // With another goods number, the known account counts as one that other goods have, so the
    // press asks for a proof.
    await open(EDITED_ACCOUNT.plain, {
      editShop: { ...info.editShop, GoodsNo: 'another', TradeSeleteItems: { IsThirdScreenshot: true } },
    });
    await next();
    // For new goods this empties the account. Here the row can be read-only through `lockOf`, and
    // the seller could not type the account again.
    await press('取消');
    expect(screen.getByLabelText('游戏账号')).toHaveDisplayValue(KNOWN_ACCOUNT);
  });

  test.each([
    ['', true],
    [WECHAT_PLATFORM, false],
  ])(
    'the account of official screenshots is read-only; with the platform "%s" its story is editable: %s',
    async (platform, isFree) => {
      // A platform of '' stands for a login without a scan, where `lockOf` spares the long texts.
      // After a WeChat scan it locks them, too.
      await open(NEW_ACCOUNT.everyRow, {
        isEdit: true,
        editShop: { TradeSeleteItems: { IsThirdScreenshot: true } },
        publishShop: { ThirdGamePlatform: platform },
      });
      expect(screen.getByLabelText('游戏账号')).toHaveProp('editable', false);
      expect(screen.getByRole('radio', { name: '剑士' })).toBeDisabled();
      expect(screen.getByLabelText('账号经历')).toHaveProp('editable', isFree);
    },
  );
});
