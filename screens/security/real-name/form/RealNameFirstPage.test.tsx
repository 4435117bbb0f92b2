/*
 * Drives the identity form through the whole app: typing, choosing cards, adding photos and
 * passing the face check in a sandboxed world. Fake timers make waiting explicit, and held
 * requests let a test act while an answer is still pending. What was sent is read back from the
 * sandbox's record of calls.
 */
import { screen } from '@testing-library/react-native';
import { launchCameraAsync, launchImageLibraryAsync } from 'expo-image-picker';
import { Platform } from 'react-native';
import { realNameApi } from '#/core/api/newuser/realName';
import { uploadApi } from '#/core/api/upload/upload';
import { toastStore } from '#/core/toast/toastStore';
import { openLink } from '#/testing/phone';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { button, choose, expectTexts, fill, press } from '#/testing/steps';
import { passTime } from '#/testing/time';

const open = (account: string) => renderApp({ account, route: 'RealNameFirstPage' });

/**
 * The two text fields, name first.
 */
const values = () => ['您的真实姓名', '证件号码'].map((label) => screen.getByLabelText(label).props.value);

async function chooseCard(name: string) {
  await press(/^证件类型/);
  await choose('radio', name);
}

/** An iPhone lets the user take the photo, too. */
async function addPhoto(fileSize: number) {
  // On iOS the tile offers a choice and the test takes the camera; elsewhere the library launcher
  // is the one mocked. The mock answers once, so each call of addPhoto prepares its own picture.
  const isIos = Platform.OS === 'ios';
  jest.mocked(isIos ? launchCameraAsync : launchImageLibraryAsync).mockResolvedValueOnce({
    canceled: false,
    assets: [{ uri: 'file:///card.png', type: 'image', width: 1, height: 1, fileSize }],
  });
  await press('上传证件照');
  if (isIos) await press('拍照');
}

/** Passes the face check whose page is open, though hidden. */
function passFaceCheck() {
  // Reads the page that is open at this moment, so it has to run before another submit opens a new
  // one. The from parameter in its address tells the sandbox which check was passed, and the user
  // is fixed to the unverified account.
  const page = screen.getByTestId('web-view', { includeHiddenElements: true });
  const { searchParams } = new URL(page.props.source.uri);
  const { faceChecks, users } = sandbox.world;
  faceChecks.pass(users.named('unverified'), searchParams.get('from') ?? '', 0);
}

beforeEach(() => jest.useFakeTimers());

test('the last entries fill only what was not touched, and any choice of a card empties the form', async () => {
  // Holding the answer lets the name be typed before the last entries arrive.
  const release = sandbox.hold(realNameApi.lastEntries);
  await open('failed');
  fill('您的真实姓名', '高天一');
  release();
  await passTime(0);
  // The typed name survives; the number, untouched until then, is filled in.
  expect(values()).toEqual(['高天一', '330102199705180034']);

  await chooseCard('身份证');
  expect(values()).toEqual(['', '']);
  expect(button('下一步')).toBeDisabled();
});

test('bad entries are not sent, and a passed face check leads to the record', async () => {
  const app = await open('unverified');
  fill('您的真实姓名', '何');
  // Digits 7 to 14 are the birth date, and 19951312 has a month 13.
  fill('证件号码', '110105199513120012');
  await press('下一步');
  expectTexts('姓名格式不正确');
  fill('您的真实姓名', '何雨辰');
  await passTime(1500);
  await press('下一步');
  expectTexts('证件号码格式不正确');
  // Both refused attempts stopped before the request.
  expect(sandbox.calls(realNameApi.register)).toEqual([]);

  // A lower-case x is accepted, and the record at the end shows it as a capital.
  fill('证件号码', '11010519951212001x');
  await passTime(1500);
  await press('下一步');
  // The check is passed before the link brings the user back, so its result is already there on
  // return.
  passFaceCheck();
  await openLink('veltrade://realNameAuth');
  await passTime(2000);
  await app.expectRoute('RealNameCompleted');
  expectTexts('您已完成实名认证', '证件号码：1101**********001X');
});

test('a check that was passed for other entries proves nothing', async () => {
  const app = await open('unverified');
  fill('您的真实姓名', '何雨辰');
  fill('证件号码', '110105199512120012');
  await press('下一步');
  // This passes the check for the number ending in 0012. The form is then submitted again with
  // 0039, which that result must not vouch for.
  passFaceCheck();
  fill('证件号码', '110105199512120039');
  await passTime(1500);
  await press('下一步');
  await openLink('veltrade://realNameAuth');
  await passTime(10_000);
  expectTexts('实名认证失败');
  await app.expectRoute('RealNameFirstPage');
});

test('no face check starts for a user who has left meanwhile', async () => {
  const app = await open('failed');
  // The user leaves while the address of the face check page is still awaited; the answer comes
  // afterwards.
  const answer = sandbox.hold(realNameApi.faceCheckPage);
  await press('下一步');
  await press('返回');
  answer();
  await passTime(0);
  await app.expectRoute('Home');
  // Nor may a toast follow the user to another page.
  expect(toastStore.getSnapshot()).toEqual([]);
});

test('a travel permit takes five entries, and a photo of at most 20 MB', async () => {
  await open('unverified');
  await chooseCard('台湾居民来往大陆通行证');
  fill('您的真实姓名', '何雨辰');
  fill('证件号码', '12345678');
  await press(/^出生日期/);
  // Confirms the start date without turning a wheel. That date depends on today, hence the pattern
  // and not a fixed value below.
  await press('完成');
  await choose('radio', '女');

  // One byte over the limit is refused, while exactly 20 MB goes through further down.
  await addPhoto(20 * 1024 ** 2 + 1);
  expectTexts('上传失败，图片最大20M');
  // Everything but the photo is filled in by now, so the missing photo alone keeps the button
  // disabled.
  expect(button('下一步')).toBeDisabled();
  await addPhoto(20 * 1024 ** 2);
  await press('下一步');
  const [sent] = sandbox.calls(realNameApi.register);
  expect(sent?.query).toMatchObject({
    CardType: '11',
    Sex: '2',
    BirthDate: expect.stringMatching(/^\d{4}-\d{1,2}-\d{1,2}$/),
  });
});

test('a photo that arrives after another choice of card is dropped', async () => {
  await open('unverified');
  await chooseCard('台湾居民来往大陆通行证');
  const release = sandbox.hold(uploadApi.uploadFile);
  await addPhoto(1000);
  // The same card as before, which still counts as a new choice and replaces the photo field.
  await chooseCard('台湾居民来往大陆通行证');
  release();
  await passTime(0);
  // The view button would be there if the late photo had reached the tile.
  expect(screen.queryByRole('button', { name: '查看证件照' })).toBeNull();
});
