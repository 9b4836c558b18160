import { DI } from '#app/controller/di';
import { TimeUtil } from '#app/utils/time-util';
import { StringUtil } from '#framework/string-util';

/** Tables with the rules of idle income. */
export const incomeTables = ['mainStageConfigRef', 'systemEffectRef', 'vipLevelRef'] as const;

/** Returns the milliseconds after which idle income stops growing until it is collected. VIPs have more. */
export function maxIncomeTime(): number {
  const { vipLevel } = DI.CacheMgr.getCmdPlayer() ?? {};
  const longer = DI.Ref.RefMgrsystemEffectRef.getRef('key', 'onHookTimeBuff')?.type;
  const effects = DI.Ref.RefMgrvipLevelRef.getRef('id', vipLevel)?.effect ?? [];
  const seconds = effects
    .filter(({ type }) => type === longer)
    .reduce((sum, { number }) => sum + number, settingOf('onHookMaxSeconds'));
  return seconds * 1000;
}

/** Returns the milliseconds for which the team has earned idle income. */
export function incomeTime(): number {
  const { ModelStage, ModelTime } = DI.ModelMgr;
  const passed = ModelTime.serverTime * 1000 - ModelStage.getStartTimestamp();
  return Math.min(Math.max(passed, 0), maxIncomeTime());
}

/** Formats milliseconds as hours and minutes: "08:05". */
export function hoursAndMinutes(time: number): string {
  const { h, m } = TimeUtil.timeSec2HMS(time / 1000);
  const [hours, minutes] = [h, m].map(part => String(part).padStart(2, '0'));
  return StringUtil.format('{0}:{1}', hours, minutes);
}

/** Converts an amount of `onHookBaseReward` into the amount per minute. */
export function perMinute(amount: number): number {
  return Math.floor((amount * 60) / settingOf('onHookBaseRewardInterval'));
}

function settingOf(key: 'onHookMaxSeconds' | 'onHookBaseRewardInterval'): number {
  return Number(DI.Ref.setting('mainStageConfigRef', key));
}
