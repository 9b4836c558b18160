import { DI } from '#app/controller/di';
import { CmdPeakDuelRaceType } from '#app/generated/enums';
import type { RefRow } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';
import { settingsOf } from '#app/ref/settings';
import { TimeUtil } from '#app/utils/time-util';
import type { RacePage } from './peak-duel-main';

/** Reads a setting of the duel. Its table must be loaded first. */
export const settingOf = settingsOf('peakDuelConfigRef');

export function gradeOf(refId: number | undefined): RefRow<'peakDuelLevelRef'> | undefined {
  return DI.Ref.RefMgrpeakDuelLevelRef.getRef('refId', refId);
}

/** Returns whether the peak race is open now. */
export function isPeakOpen(): boolean {
  const { peakStartTime = 0, peakEndTime = 0 } = DI.ModelMgr.ModelPeakDuel.peakDuelPeakInfo ?? {};
  const now = TimeUtil.now() / 1000;
  return peakStartTime <= now && now <= peakEndTime;
}

export const raceOf = (page: RacePage): CmdPeakDuelRaceType =>
  page ? CmdPeakDuelRaceType.PEAK : CmdPeakDuelRaceType.NORMAL;

interface Attempts {
  left: number;
  /** Free attempts a day. */
  free: number;
  /** Attempts that can still be bought today. */
  forSale: number;
  /** Price of the next one. */
  price: Goods | undefined;
}

export function attemptsOf(race: CmdPeakDuelRaceType): Attempts {
  const { peakDuelNormalInfo, peakDuelPeakInfo } = DI.ModelMgr.ModelPeakDuel;
  const isPeak = race === CmdPeakDuelRaceType.PEAK;
  const { challengeNum = 0, buyNum = 0 } = (isPeak ? peakDuelPeakInfo : peakDuelNormalInfo) ?? {};
  const free = settingOf(isPeak ? 'peakChallengeFreeNum' : 'normalChallengeFreeNum');
  const most = settingOf(isPeak ? 'peakChallengeBuyNum' : 'normalChallengeBuyNum');
  const prices = settingOf('buyPrices');
  return { left: buyNum + free - challengeNum, free, forSale: most - buyNum, price: prices[buyNum] };
}
