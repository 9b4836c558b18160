/*
 * Keeps running totals for one participant of a battle and turns them into its entry in the
 * report.
 */
import { CmdStatisticsObjType } from '#app/generated/enums';
import type { CmdStatistics } from '#app/generated/messages';
import type { Body } from '#framework/proto/messages';

/** Statistics of one fighter or helper. */
export class FighterStatistics {
  damage = 0;
  damageTaken = 0;
  recover = 0;

  constructor(
    private readonly who: Pick<CmdStatistics, 'playerId' | 'camp' | 'id' | 'refId'>,
    private readonly type = CmdStatisticsObjType.Monster,
  ) {}

  /**
   * Copies the totals at each read, so read it after the last action.
   */
  get message(): Body<CmdStatistics> {
    const { who, type, damage, damageTaken, recover } = this;
    return { ...who, type, damage, damageTaken, recover };
  }
}
