import type { CmdBattleReportVO } from '#app/generated/messages';
import type { Player } from '#sandbox/core/player';
import type { BattleRequest } from './battle-kinds';

declare module '#sandbox/core/rules' {
  interface RuleFile {
    duels?: Duels;
  }
}

/**
 * Battles without a stage, by their `enumBattleType`. A feature exports its own:
 *
 * ```ts
 * export const duels: Duels = {
 *   [enumBattleType.contest]: (player, { targetPlayerId }) => challenge(player, { … }),
 * };
 * ```
 */
export type Duels = Readonly<
  Record<number, ((player: Player, request: BattleRequest) => CmdBattleReportVO) | undefined>
>;
