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

/** Conditions for stars, by `type` in `yiLingConditionRef`. */
const isMet: Readonly<Record<number, (outcome: BattleOutcome, number: number) => boolean>> = {
  1: ({ isWon }) => isWon,
  2: ({ fallen }, number) => fallen <= number,
  3: ({ rounds }, number) => rounds <= number,
  // `number` is in thousandths, `hpLeft` in ten-thousandths.
  4: ({ hpLeft }, number) => hpLeft >= 10 * number,
};

/** The stages of an attack. Before the last camp, the defenders of the previous one fight again. */
function defendersOf({ refId, chapter }: Camp): readonly number[] {
  return campsOf(chapter).at(-1)?.refId === refId ? [refId - 1, refId] : [refId];
}

/** Simulates the attack on a camp. The player's HP carries over between battles, and the last one gives the reward. */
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
