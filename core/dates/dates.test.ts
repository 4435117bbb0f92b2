import {
  checkTime,
  createPathName,
  dateFormat,
  formatDate,
  formatDateForDMY,
  getAllRangeDate,
  getCurrentTimeForHMS,
  getShowDay,
  messageDateFormat,
} from '#/core/dates/format';
import {
  caluateTimeDifference,
  formatSeconds,
  getDiffTime,
  getTargetTime,
  getTimeDifference,
  SameWeek,
  timeDifference,
  timRemain,
} from '#/core/dates/spans';

// A Thursday.
beforeEach(() => void jest.useFakeTimers({ now: new Date(2025, 2, 6, 7, 5, 50) }));

test.each([
  ['2025-03-06T00:03:00.1234567Z', '00:03'],
  ['2025-03-05 23:59:59', '昨天'],
  ['2025-03-02 00:00:01', '周日'],
  ['2025-03-01 23:00:00', '2025-03-01'],
  ['', undefined],
])('a message of %p is dated %p', (time, text) => expect(messageDateFormat(time)).toBe(text));

test.each([
  ['3/6/2025 6:04:00', '06:04'],
  ['03/06/2025 06:04:00', '06:04'],
  ['3/5/2025 10:00:00', '昨天'],
  ['3/4/2025 10:00:00', '2025-03-04'],
])('a consultation of %p is dated %p', (time, text) => expect(formatDate(time)).toBe(text));

test('dates are read and written in local time', () => {
  expect(['2025-03-06', '2025-03-06 07:30:00', '2025-03-08'].map(getTimeDifference)).toEqual([0, 1, 2]);
  expect(getShowDay('2025-03-08')).toBe('周六');
  expect(formatDateForDMY(new Date())).toBe('03/06/2025 07:05:50');
  expect(dateFormat('yyyy年M月dd日 H:mm', '2025-03-06 07:05:00')).toBe('2025年3月06日 7:05');
  expect(getAllRangeDate('2024-02-28', '2024-03-01')).toEqual(['2024-02-28', '2024-02-29', '2024-03-01']);
  expect([createPathName(), checkTime(Date.now())]).toEqual(['2025030675_7', '07:05']);
  expect(() => getCurrentTimeForHMS(new Date(), 'YYYY')).toThrow('Unsupported format type');
});

test('spans of time are measured and written', () => {
  expect(timeDifference('2025-01-01 00:00:00', '2025-02-02 03:04:05')).toMatchObject({
    month: 1,
    days: 32,
    hours: 3,
    minutes: 4,
    seconds: 5,
  });
  expect(timeDifference('2025-01-01 01:30:00', '2025-01-01 00:00:00')).toMatchObject({
    days: 0,
    hours: -1,
    Milliseconds: -5_400_000,
  });
  expect(caluateTimeDifference(61_500)).toMatchObject({ hours: 0, minutes: 1, seconds: 2 });
  expect([0, 62_000, 3_723_000, 90_000_000].map((ms) => timRemain(ms).dateString)).toEqual([
    '0秒',
    '1分2秒',
    '1时2分',
    '25时',
  ]);
  expect([getDiffTime(getTargetTime(90)), getDiffTime('2020-01-01')]).toEqual([90, 0]);
  expect([SameWeek('2025-02-28'), SameWeek('2025-02-27')]).toEqual([true, false]);
  expect(formatSeconds(3665)).toBe('01:05');
});
