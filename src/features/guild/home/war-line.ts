/*
 * Turns the phase of the guild war into one line for the guild's main screen. Between wars the
 * line comes from the weekdays in the war table; before and during battle it also depends on
 * whether the guild takes part, which the server has to answer.
 */
import { DI } from '#app/controller/di';
import { TimeUtil } from '#app/utils/time-util';
import { FW } from '#framework/fw';
import { Log } from '#framework/log';
import { warPhase } from '../war/phase';

const green = (text: string): string => `[color=#00ff00]${text}[/color]`;

/** Returns a line of rich text about the state of the guild war, or `undefined` if the last line should stay. */
export async function warLine(): Promise<string | undefined> {
  const phase = warPhase();
  if (!phase || phase === 'normal') return nextWar();
  if (phase === 'end' || phase === 'reward') return green(FW.G_W('战斗结束'));
  if (phase !== 'match' && phase !== 'start') return undefined;
  const answer = await DI.ModelMgr.ModelGuildWar.CmdGuildwarInfoReqMsg();
  if (!answer) return undefined;
  if (phase === 'match') return green(FW.G_W(answer.guildAttend ? '等待开战' : '等待开战,未获取资格'));
  return green(FW.G_W(answer.guildAttend ? '进行中' : '未获取资格'));
}

function nextWar(): string {
  const now = DI.ModelMgr.ModelTime.millisecondServerTime;
  const today = TimeUtil.getNowDayZero(now);
  const weekdays = DI.Ref.RefMgrguildwarStatusRef.getRef('key', 'match')?.time?.map(({ week }) => week) ?? [];
  // A war day counts as such for the whole day, so this comes before the search for a later date.
  if (weekdays.some(weekday => TimeUtil.getWeekDay(now, weekday) === today)) return green(FW.G_W('等待开战'));
  if (!weekdays.length) {
    Log.instance.error('没找到下一次联盟争霸时间戳');
    return '';
  }
  const next = Math.min(...weekdays.map(weekday => TimeUtil.getNextWeekDay(now, weekday)));
  // Both times are midnights: from Friday to Saturday is exactly one day and gives "tomorrow",
  // from Thursday it is two and gives the date.
  const when = next - today <= TimeUtil.S_DayTime * 1000 ? FW.G_W('明天') : TimeUtil.time2String5(next);
  return FW.G_W('下一场：') + green(when);
}
