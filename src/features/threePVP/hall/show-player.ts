/*
 * Fills one list row with a player's name, power, avatar and heroes, but binds none of the row's
 * own buttons, which is left to the caller.
 */
import type { CmdThreeVThreePlayerInfo } from '#app/generated/messages';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { showHeroes, showMemberHead, write } from '../members';

/** Shows a player who can be invited or has applied. */
export function showPlayer(row: Component, player: CmdThreeVThreePlayerInfo, isAsking: boolean): void {
  // Page 0 is for applicants, page 1 for players to invite.
  row.setSelectedIndex('type', isAsking ? 0 : 1);
  row.tm('lb_player_name').text = player.nickname;
  row.tm('lb_power').text = write('战力:{0}', player.power);
  showMemberHead(row.tm('com_head'), player);
  showHeroes(row.tm('list', List), player);
}
