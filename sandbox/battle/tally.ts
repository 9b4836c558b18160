/*
 * Adds up what one participant does in a battle in plain counters and joins them with its identity
 * into a statistics message on request.
 */
import { CmdStatisticsObjType } from '#app/generated/enums';
import type { Body, Messages } from '#framework/proto/messages';

/** What somebody has done in a battle. */
export class Tally {
  damage = 0;
  damageTaken = 0;
  recover = 0;

  constructor(
    private readonly who: Pick<Messages['CmdStatistics'], 'playerId' | 'camp' | 'id' | 'refId'>,
    private readonly type = CmdStatisticsObjType.Monster,
  ) {}

  get message(): Body<Messages['CmdStatistics']> {
    const { who, type, damage, damageTaken, recover } = this;
    // Builds a new object each time, so later changes of the counters don't reach a message that
    // was returned before.
    return { ...who, type, damage, damageTaken, recover };
  }
}
