import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import { deviceTime } from '#platform/time/time';
import { serverClock } from './server-clock';

/** Date and time in the server's calendar. */
interface ServerDate {
  readonly year: number;
  /** From 1 to 12. */
  readonly month: number;
  readonly day: number;
  /** From 0 for Sunday to 6 for Saturday. */
  readonly weekday: number;
  readonly hours: number;
  readonly minutes: number;
  readonly seconds: number;
}

const msPerDay = 86_400_000;
/** Offset of Beijing time, in milliseconds. Days begin there at midnight, wherever the device is. */
const zone = 8 * 3_600_000;

/** Units of a duration, the largest first. */
const units: [seconds: number, name: string][] = [
  [86_400, '天'],
  [3600, '小时'],
  [60, '分钟'],
  [1, '秒'],
];

/**
 * The server's time and calendar, and formatting of dates and durations.
 *
 * ```ts
 * const left = TimeUtil.getNextDay12(TimeUtil.now()) - TimeUtil.now();
 * label.text = TimeUtil.timeSec2HMSStr2(left / 1000);
 * ```
 */
export class TimeUtil {
  static readonly __cname = 'TimeUtil';

  /** Seconds of a day. */
  static readonly S_DayTime = 86_400;

  /** Returns the server's time in milliseconds; the device's until the server has sent its time. */
  static now(): number {
    return serverClock.now || deviceTime();
  }

  static nowSec(): number {
    return Math.floor(TimeUtil.now() / 1000);
  }

  /** Returns the device's time in milliseconds. */
  static LocalNow(): number {
    return deviceTime();
  }

  // ---- Calendar. Parameters are in milliseconds, or in seconds with `inSeconds`; results are in milliseconds.

  static getNowDayZero(moment: number, inSeconds = false): number {
    const ms = inSeconds ? moment * 1000 : moment;
    return Math.floor((ms + zone) / msPerDay) * msPerDay - zone;
  }

  static getNextDay12(moment: number, inSeconds = false): number {
    return TimeUtil.getNowDayZero(moment, inSeconds) + msPerDay;
  }

  /** Returns the start of the next such weekday after today, from 1 for Monday to 7 (or 0) for Sunday. */
  static getNextWeekDay(moment: number, weekday: number, inSeconds = false): number {
    const today = TimeUtil.getNowDayZero(moment, inSeconds);
    const days = (weekday - TimeUtil.time2Date(today).weekday + 7) % 7 || 7;
    return today + days * msPerDay;
  }

  /** Returns the start of this weekday in the same week, from 1 for Monday to 7 (or 0) for Sunday. */
  static getWeekDay(moment: number, weekday: number): number {
    const today = TimeUtil.getNowDayZero(moment);
    return today + ((weekday || 7) - (TimeUtil.time2Date(today).weekday || 7)) * msPerDay;
  }

  static isSameDay(moment: number, other: number): boolean {
    return TimeUtil.getNowDayZero(moment) === TimeUtil.getNowDayZero(other);
  }

  /** Returns the number of days of the month. */
  static getMouthDayCount(moment: number): number {
    const { year, month } = TimeUtil.time2Date(moment);
    return new Date(Date.UTC(year, month, 0)).getUTCDate();
  }

  static time2Date(moment: number): ServerDate {
    const date = new Date(moment + zone);
    return {
      year: date.getUTCFullYear(),
      month: date.getUTCMonth() + 1,
      day: date.getUTCDate(),
      weekday: date.getUTCDay(),
      hours: date.getUTCHours(),
      minutes: date.getUTCMinutes(),
      seconds: date.getUTCSeconds(),
    };
  }

  // ---- Durations in seconds

  /**
   * Splits a duration into units, from the largest down to seconds: 60, 3600 and 86400 give days, hours, minutes and
   * seconds.
   */
  static timeSec2TlTimeData(seconds: number, ascendingUnits: readonly number[]): number[] {
    let left = Math.floor(seconds);
    return [1, ...ascendingUnits].toReversed().map(unit => {
      const count = Math.floor(left / unit);
      left -= count * unit;
      return count;
    });
  }

  static timeSec2HMS(seconds: number): { h: number; m: number; s: number } {
    const [h, m, s] = TimeUtil.timeSec2TlTimeData(seconds, [60, 3600]);
    return { h, m, s };
  }

  /** Formats a countdown: "26:03:04". */
  static timeSec2HMSStr(seconds: number): string {
    const parts = TimeUtil.timeSec2TlTimeData(Math.max(seconds, 0), [60, 3600]);
    return parts.map(part => String(part).padStart(2, '0')).join(':');
  }

  static readonly timeSec2HMSStr4 = TimeUtil.timeSec2HMSStr;

  /** Formats a countdown of several days: "1天02:03:04". Drops the days on the last one. */
  static timeSec2HMSStr2(seconds: number): string {
    const days = Math.floor(Math.max(seconds, 0) / TimeUtil.S_DayTime);
    const clock = TimeUtil.timeSec2HMSStr(seconds - days * TimeUtil.S_DayTime);
    return days ? days + FW.G_W('天') + clock : clock;
  }

  static readonly timeSec2HMSStr22 = TimeUtil.timeSec2HMSStr2;
  static readonly timeSec2HMSStrAct = TimeUtil.timeSec2HMSStr2;

  /** Formats a countdown in little space: "1天2时", or "02:03:04" on the last day. */
  static timeSec2HMSStrAct2(seconds: number): string {
    const [days, hours] = TimeUtil.timeSec2TlTimeData(seconds, [60, 3600, 86_400]);
    return days > 0 ? StringUtil.format(FW.G_W('{0}天{1}时'), days, hours) : TimeUtil.timeSec2HMSStr(seconds);
  }

  static timeMillisecond2HMSStr(ms: number): string {
    return TimeUtil.timeSec2HMSStr(ms / 1000);
  }

  /** Formats a duration roughly: "3小时". */
  static time2StringUnitMax(seconds: number): string {
    const [length, name] = units.find(([length]) => seconds >= length) ?? units.at(-1)!;
    return Math.floor(seconds / length) + FW.G_W(name);
  }

  /** Formats the time since a player was last online: "3小时前". */
  static timeSec2HMSStr3V2(seconds: number): string {
    return seconds < 60 ? FW.G_W('刚刚') : TimeUtil.time2StringUnitMax(seconds) + FW.G_W('前');
  }

  // ---- Dates and times, in milliseconds

  /** "2027-05-01 12:30:05" */
  static time2String2_(moment: number): string {
    return format(moment, 'yyyy-MM-dd HH:mm:ss');
  }

  /** "2027-05-01 12:30" */
  static time2String(moment: number): string {
    return format(moment, 'yyyy-MM-dd HH:mm');
  }

  static readonly time2String2 = TimeUtil.time2String;

  /** Without the year: "5月1日". */
  static time2String5(moment: number): string {
    return format(moment, FW.G_W('M月d日'));
  }

  /** "2027年5月1日" */
  static time3String(moment: number): string {
    return format(moment, FW.G_W('yyyy年M月d日'));
  }

  static readonly getDayString = TimeUtil.time3String;

  /** "05.01" */
  static time2StringNo(moment: number): string {
    return format(moment, 'MM.dd');
  }

  /** "12:30:05" */
  static time2String2Time(moment: number): string {
    return format(moment, 'HH:mm:ss');
  }

  /** "12:30" */
  static timeStringHourMin(moment: number): string {
    return format(moment, 'HH:mm');
  }
}

/** Replaces the letters of a pattern by the parts of a date, padded to the number of letters. */
function format(moment: number, pattern: string): string {
  const date = TimeUtil.time2Date(moment);
  const parts: Record<string, number> = {
    y: date.year,
    M: date.month,
    d: date.day,
    H: date.hours,
    m: date.minutes,
    s: date.seconds,
  };
  return pattern.replace(/([yMdHms])\1*/g, (letters, letter) =>
    String(parts[letter]).padStart(letters.length, '0'),
  );
}
