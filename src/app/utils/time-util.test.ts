/*
 * Checks the calendar and the texts of TimeUtil against fixed moments, without reading a clock.
 * Expected dates are written as Beijing time and parsed with that offset, so the results don't
 * depend on the time zone of the machine. Most calendar cases start from one moment soon after
 * midnight, when it is still the day before in UTC.
 */
import { expect, test } from 'vitest';
import { TimeUtil } from './time-util';

/** Parses a date and time in Beijing, the server's time zone. */
function at(text: string): number {
  return Date.parse(`${text}+08:00`);
}

// 2027-05-05 is a Wednesday.
const wednesday = at('2027-05-05T00:30:05');

// A weekday that is today gives the one a week later: from Wednesday the 5th to the 12th. Within a
// week Sunday comes last, so from Sunday the 9th its Monday is six days back.
test.each<[what: string, actual: number, expected: string]>([
  ['the start of the day', TimeUtil.getNowDayZero(wednesday), '2027-05-05T00:00'],
  ['the same from seconds', TimeUtil.getNowDayZero(wednesday / 1000, true), '2027-05-05T00:00'],
  ['the next day', TimeUtil.getNextDay12(wednesday), '2027-05-06T00:00'],
  ['the next Friday', TimeUtil.getNextWeekDay(wednesday, 5), '2027-05-07T00:00'],
  ['the next Monday', TimeUtil.getNextWeekDay(wednesday, 1), '2027-05-10T00:00'],
  ['the next Wednesday', TimeUtil.getNextWeekDay(wednesday, 3), '2027-05-12T00:00'],
  ['the Monday of the week', TimeUtil.getWeekDay(wednesday, 1), '2027-05-03T00:00'],
  ['its Sunday', TimeUtil.getWeekDay(wednesday, 7), '2027-05-09T00:00'],
  ['its Sunday as day 0', TimeUtil.getWeekDay(wednesday, 0), '2027-05-09T00:00'],
  ['the Monday before a Sunday', TimeUtil.getWeekDay(at('2027-05-09T23:00'), 1), '2027-05-03T00:00'],
])('%s', (_what, actual, expected) => {
  expect(actual).toBe(at(expected));
});

test("days and months follow the server's calendar", () => {
  // Only 31 minutes apart, and both on 4 May in UTC, but midnight in Beijing lies between them.
  expect(TimeUtil.isSameDay(wednesday, at('2027-05-04T23:59'))).toBe(false);
  expect(TimeUtil.isSameDay(wednesday, at('2027-05-05T23:59'))).toBe(true);
  expect([at('2028-02-29T12:00'), at('2027-12-31T23:00')].map(TimeUtil.getMouthDayCount)).toEqual([29, 31]);
  expect(TimeUtil.time2Date(wednesday)).toMatchObject({ month: 5, weekday: 3, hours: 0, minutes: 30 });
});

test('splits a duration into units', () => {
  // 93,784 = 86,400 + 2 × 3600 + 3 × 60 + 4, and the fraction is dropped. Without a unit for days,
  // the hours go on to 26.
  expect(TimeUtil.timeSec2TlTimeData(93_784.9, [60, 3600, 86_400])).toEqual([1, 2, 3, 4]);
  expect(TimeUtil.timeSec2TlTimeData(93_784, [60, 3600])).toEqual([26, 3, 4]);
  expect(TimeUtil.timeSec2HMS(93_784)).toEqual({ h: 26, m: 3, s: 4 });
});

// 7384 seconds are the same duration without its day, which shows the forms for the last day.
test.each<[actual: string, expected: string]>([
  [TimeUtil.timeSec2HMSStr(93_784), '26:03:04'],
  [TimeUtil.timeSec2HMSStr(-1), '00:00:00'],
  [TimeUtil.timeSec2HMSStr2(93_784), '1天02:03:04'],
  [TimeUtil.timeSec2HMSStr2(7384), '02:03:04'],
  [TimeUtil.timeSec2HMSStrAct2(93_784), '1天2时'],
  [TimeUtil.timeSec2HMSStrAct2(7384), '02:03:04'],
  [TimeUtil.timeSec2HMSStr3V2(93_784), '1天前'],
  [TimeUtil.timeSec2HMSStr3V2(30), '刚刚'],
  [TimeUtil.time2StringUnitMax(0), '0秒'],
  [TimeUtil.time2String2_(wednesday), '2027-05-05 00:30:05'],
  [TimeUtil.time3String(wednesday), '2027年5月5日'],
  [TimeUtil.time2StringNo(wednesday), '05.05'],
])('writes %s', (actual, expected) => {
  expect(actual).toBe(expected);
});
