import { enumBattleType } from '#app/enum/battle-type';
import { FormationType } from '#app/enum/formation';
import type { CmdBattleReportVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import { stageArmy } from '#sandbox/battle/armies';
import { challenge, isWon } from '#sandbox/battle/challenge';
import { type HpRatios, recordHpRatios } from '#sandbox/battle/hp-ratios';
import { type BattleOutcome, outcomeOf } from '#sandbox/battle/outcome';
import { getStage } from '#sandbox/battle/stage-battles';
import type { Player } from '#sandbox/core/player';
import { campsOf, starsIn, takeCamp } from './camps';

type Camp = RefRow<'yiLingRef'>;

/** What earns stars, by the rows of `yiLingConditionRef`. */
const isMet: Readonly<Record<number, (outcome: BattleOutcome, number: number) => boolean>> = {
  1: ({ isWon }) => isWon,
  2: ({ fallen }, number) => fallen <= number,
  3: ({ rounds }, number) => rounds <= number,
  // Tenths of all lives, in hundredths.
  4: ({ hpLeft }, number) => hpLeft >= 10 * number,
};

/** Before the city the men of the last camp make a stand. */
function defendersOf({ refId, chapter }: Camp): readonly number[] {
  return campsOf(chapter).at(-1)?.refId === refId ? [refId - 1, refId] : [refId];
}

/** Lets the player's team fight for a camp, without a rest between the battles. The last one brings the reward. */
export function stormCamp(player: Player, camp: Camp): CmdBattleReportVO[] {
  const hpRatios: HpRatios = {};
  const reports: CmdBattleReportVO[] = [];
  const reward = starsIn(player, camp) ? camp.afterReward : camp.firstReward;
  for (const defenders of defendersOf(camp)) {
    const report = challenge(player, {
      team: FormationType.yilingzhizhan,
      enemies: stageArmy(getStage(defenders)),
      hpRatios,
      fightType: enumBattleType.yilingzhizhan,
      stageRefId: camp.refId,
      begins: reports.at(-1)?.battleEndTime,
      reward: defenders === camp.refId ? reward : [],
    });
    reports.push(report);
    if (!isWon(player, report)) return reports;
    recordHpRatios(report, hpRatios);
  }
  const outcome = outcomeOf(reports);
  const met = camp.starCondition.filter(({ type, number = 0 }) => isMet[type](outcome, number));
  takeCamp(
    player,
    camp,
    met.map(({ type }) => type),
  );
  player.gain(reward);
  return reports;
}
