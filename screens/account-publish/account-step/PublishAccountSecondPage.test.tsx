import { fireEvent, screen } from '@testing-library/react-native';
import { openRoutes } from '#/core/navigation/navigate';
import type { WizardChoice, WizardInfo } from '#/core/navigation/params/accountPublish';
import { laterStepsOf, NEW_ACCOUNT } from '#/e2e/support/accountPublishing';
import { INSPECTION_SERVICE } from '#/sandbox/world/forms/forms';
import { renderApp } from '#/testing/renderApp';
import { choose, fill, press } from '#/testing/steps';

const PHONE = '13800006666';

async function open(choice: WizardChoice = NEW_ACCOUNT.plain, found: Partial<WizardInfo> = {}) {
  const { info, params } = laterStepsOf(choice).second;
  const step = { info: { ...info, phone: PHONE, ...found }, params };
  return renderApp({ account: 'seller', route: 'PublishAccountSecondPage', params: step });
}

async function fillInAccount(number = 'lumingfei') {
  fill('游戏账号', number);
  fill('游戏密码', 'Lmf#2026');
  await choose('radio', '使用常用电话');
}

const _endTyping = (label: string) => {
  const field = screen.getByLabelText(label);
  fireEvent(field, 'endEditing', { nativeEvent: { text: field.props.value } });
};

/** What the third step was opened with. */
const handedOn = () => openRoutes().find(({ name }) => name === 'PublishAccountThirdPage')?.params;

test('hands on the account with all that is switched on', async () => {
  const app = await open();
  await fillInAccount();
  await choose('switch', '是否支持过户');
  fill('实名人姓名', '路明非');
  await choose('switch', '换绑协助服务');
  await choose('switch', '上门验号服务');
  fill('交易地点', '主城仓库旁');
  await choose('radio', '晚上');
  await press('互通区服');
  await choose('radio', '无互通区服');
  await choose('switch', '换绑协助服务');

  await press('下一步', 2);

  expect(app.routeNames().filter((name) => name === 'PublishAccountThirdPage')).toHaveLength(1);
  const valuesOf = (...values: string[]) => values.map((FldValue) => expect.objectContaining({ FldValue }));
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
