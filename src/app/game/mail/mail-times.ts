import { TimeUtil } from '#app/utils/time-util';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';

const day = 86_400;

/** Minimum age of a mail in seconds, the unit that is shown from then on, and its name. The first match counts. */
const ages: readonly [age: number, unit: number, name: string][] = [
  [360 * day, 360 * day, '年前'],
  [30 * day, 30 * day, '月前'],
  [day, day, '天前'],
  [3600, 3600, '小时前'],
  [300, 60, '分钟前'],
];

/** Returns the age of a mail as text, from its sending time in milliseconds. */
export function changeTime(sendTime: number): string {
  const seconds = (TimeUtil.now() - sendTime) / 1000;
  const reached = ages.find(([age]) => seconds >= age);
  if (!reached) return FW.G_W('刚刚');
  const [, unit, name] = reached;
  return Math.floor(seconds / unit) + FW.G_W(name);
}

/** Returns the time until a mail expires as text. `expireTime` is in seconds; 0 means never. */
export function timeLeft(expireTime: number): string {
  if (!expireTime) return FW.G_W('永久');
  const days = (expireTime * 1000 - TimeUtil.now()) / (1000 * TimeUtil.S_DayTime);
  return StringUtil.format(FW.G_W('{0}天'), Math.max(Math.floor(days), 0));
}
