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

/** A mode with stages and sweeps that uses the client's common trial requests. */
export interface Trial {
  /** The status of all stages. */
  stages(player: Player): { refId: number; status: eCommonTrialStageStatus }[];
  /** Number of sweeps left today and bought. */
  counts(player: Player): Body<CmdCommonTrialChallengeInfo>;
  /** Sweeps a stage and returns its goods. Refuses if that isn't possible. */
  sweep(player: Player, refId: number, times: number): GoodsList;
}

/**
 * Trials by type. Handler files export them:
 *
 * ```ts
 * export const trials: Trials = { [PlayType.digong]: { stages, counts, sweep } };
 * ```
 *
 * Their battles are declared as `BattleKinds`. Call `notifyTrial` after a victory.
 */
export type Trials = Readonly<Record<number, Trial | undefined>>;

/** Sends the client the state of a trial after a battle. */
export function notifyTrial(player: Player, type: number): void {
  const trial = player.world.rules.trials[type];
  if (!trial) return;
  const [stage, challengeInfo] = [trial.stages(player), trial.counts(player)];
  player.push('CmdCommonTrialOverChallengeBC', { stage, challengeInfo, type });
}
