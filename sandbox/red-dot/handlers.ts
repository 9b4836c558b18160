/*
 * Keeps the badges that a player mutes, and enables all of them again once a day.
 */
import { dailyState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { handlers } from '#sandbox/core/rules';
import { badgeOf } from './badges';

const today = dailyState('reminders', () => ({ hasBegun: false }));

export default handlers({
  CmdRedPointSaveReqMsg(player, { module, subType, todayTips }) {
    // Has to come first: otherwise the reset of a new day could follow the change and enable the
    // badge that was just muted.
    beginDay(player);
    badgeOf(player, module, subType).todayTips = todayTips;
  },
});

export function afterRequest(player: Player): void {
  beginDay(player);
}

/** Enables all badges again that the player has muted for a day. */
function beginDay(player: Player): void {
  if (today(player).hasBegun) return;
  today(player).hasBegun = true;
  for (const badge of player.records.CmdRedPointVO.all()) badge.todayTips = true;
}
