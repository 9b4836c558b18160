import { DI } from '#app/controller/di';
import { CmdPeakDuelRaceType } from '#app/generated/enums';
import type { RefRow } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';
import { settingsOf } from '#app/ref/settings';
import { TimeUtil } from '#app/utils/time-util';
import type { RacePage } from './peak-duel-main';

/** A setting of the duel. Its table has to be loaded. */
export const settingOf = settingsOf('peakDuelConfigRef');

export function gradeOf(refId: number | undefined): RefRow<'peakDuelLevelRef'> | undefined {
  return DI.Ref.RefMgrpeakDuelLevelRef.getRef('refId', refId);
}

/** Whether places at the peak are fought for now. */
export function isPeakOpen(): boolean {
  const { peakStartTime = 0, peakEndTime = 0 } = DI.ModelMgr.ModelPeakDuel.peakDuelPeakInfo ?? {};
  const now = TimeUtil.now() / 1000;
  return peakStartTime <= now && now <= peakEndTime;
}

/** The race that a page of the duel shows. */
export const raceOf = (page: RacePage): CmdPeakDuelRaceType =>
  page ? CmdPeakDuelRaceType.PEAK : CmdPeakDuelRaceType.NORMAL;

interface Attempts {
  left: number;
  /** What each day brings for nothing. */
  free: number;
  /** How many more can be bought today. */
  forSale: number;
  /** What the next one costs. */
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
