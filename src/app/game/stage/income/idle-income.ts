import { DI } from '#app/controller/di';
import { TimeUtil } from '#app/utils/time-util';
import { StringUtil } from '#framework/string-util';

/** The tables that the rules of idle income stand in. */
export const incomeTables = ['mainStageConfigRef', 'systemEffectRef', 'vipLevelRef'] as const;

/** How long a team can earn before the player has to collect it, in milliseconds. A VIP's may take longer. */
export function maxIncomeTime(): number {
  const { vipLevel } = DI.CacheMgr.getCmdPlayer() ?? {};
  const longer = DI.Ref.RefMgrsystemEffectRef.getRef('key', 'onHookTimeBuff')?.type;
  const effects = DI.Ref.RefMgrvipLevelRef.getRef('id', vipLevel)?.effect ?? [];
  const seconds = effects
    .filter(({ type }) => type === longer)
    .reduce((sum, { number }) => sum + number, settingOf('onHookMaxSeconds'));
  return seconds * 1000;
}

/** For how long the team has been earning, in milliseconds. */
export function incomeTime(): number {
  const { ModelStage, ModelTime } = DI.ModelMgr;
  const passed = ModelTime.serverTime * 1000 - ModelStage.getStartTimestamp();
  return Math.min(Math.max(passed, 0), maxIncomeTime());
}

/** Milliseconds in hours and minutes: "08:05". */
export function hoursAndMinutes(time: number): string {
  const { h, m } = TimeUtil.timeSec2HMS(time / 1000);
  const [hours, minutes] = [h, m].map(part => String(part).padStart(2, '0'));
  return StringUtil.format('{0}:{1}', hours, minutes);
}

/** What an amount of `onHookBaseReward` is in a minute. */
export function perMinute(amount: number): number {
  return Math.floor((amount * 60) / settingOf('onHookBaseRewardInterval'));
}

function settingOf(key: 'onHookMaxSeconds' | 'onHookBaseRewardInterval'): number {
  return Number(DI.Ref.setting('mainStageConfigRef', key));
}
