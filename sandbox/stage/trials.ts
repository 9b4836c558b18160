import type { eCommonTrialStageStatus } from '#app/enum/campaign';
import type { CmdCommonTrialChallengeInfo } from '#app/generated/messages';
import type { Body } from '#framework/proto/messages';
import type { Player } from '#sandbox/core/player';
import type { GoodsList } from '#sandbox/economy/goods';

declare module '#sandbox/core/rules' {
  interface RuleFile {
    trials?: Trials;
  }
}

/** A climb or a set of copies that clients ask for in one common way, by its type. */
export interface Trial {
  /** How the player stands to its stages. */
  stages(player: Player): { refId: number; status: eCommonTrialStageStatus }[];
  /** How many sweeps he has left today, and how many he has bought. */
  counts(player: Player): Body<CmdCommonTrialChallengeInfo>;
  /** Sweeps one of its stages so many times, or refuses. Gives what that brings. */
  sweep(player: Player, refId: number, times: number): GoodsList;
}

/**
 * What a feature's file exports of its trials:
 *
 * ```ts
 * export const trials: Trials = { [PlayType.digong]: { stages, counts, sweep } };
 * ```
 *
 * Their battles are ordinary ones, see `BattleKinds`. When one is won, `notifyTrial` lets the client know.
 */
export type Trials = Readonly<Record<number, Trial | undefined>>;

/** How the player stands to a trial now that a battle of it is over. */
export function notifyTrial(player: Player, type: number): void {
  const trial = player.world.rules.trials[type];
  if (!trial) return;
  const [stage, challengeInfo] = [trial.stages(player), trial.counts(player)];
  player.push('CmdCommonTrialOverChallengeBC', { stage, challengeInfo, type });
}
