import { act } from '@testing-library/react-native';
import { Platform } from 'react-native';
import { APPLY_NOTICE_DATE } from '#/core/constants/storageKeys';
import { sdkControl } from '#/core/platform/sdk/standIns';
import { checkNotification } from '#/core/queries/checkNotification';
import { toastStore } from '#/core/toast/toastStore';
import { renderApp } from '#/testing/renderApp';

const DAY_MS = 86_400_000;

test.each([
  ['denied', undefined, [{ isRequest: true }], []],
  ['denied', 6, [], []],
  ['denied', 8, [{ isRequest: false }], []],
  ['blocked', 1, [], ['请在手机设置中开通知权限']],
  ['granted', undefined, [], []],
] as const)(
  'notifications %s, last asked %s days ago: only Android reacts',
  async (status, days, pages, toasts) => {
    const app = await renderApp({
      storage: days && { [APPLY_NOTICE_DATE]: String(Date.now() - days * DAY_MS) },
    });
    sdkControl.answer({ 'notifications.checkPermission': status });
    await act(checkNotification);

    const opened = app.routes().filter(({ name }) => name === 'NotionPermisonView');
    expect([
      opened.map(({ params }) => params),
      toastStore.getSnapshot().map(({ content }) => content),
    ]).toEqual(Platform.OS === 'android' ? [pages, toasts] : [[], []]);
  },
);
