import { Currency } from '#app/enum/goods';
import { TimeUtil } from '#app/utils/time-util';
import type { Player } from '#sandbox/core/player';
import { rows } from '#sandbox/core/tables';
import { setFirstDay } from '#sandbox/events/player-event-time';
import { setLevel } from '#sandbox/player/levels';
import { freeRequests } from './free-requests';
import { raiseHeroes } from './heroes';
import { addFriendsAndGuild, advance, claimRewards } from './progress';
import { raiseSharedBonuses } from './shared-bonuses';

const vipLevel = 8;
/** Number of each item that the player gets. */
const materials = 100;

/**
 * Turns a new player into one who has played up to a level. Uses the regular handlers, so that the data is consistent.
 */
export function growPlayer(player: Player, level: number): void {
  const { role, world } = player;
  const ask = freeRequests(player);
  setLevel(player, level);
  setFirstDay(player, TimeUtil.getNowDayZero(role.openServerTime));
  player.gain([
    { refId: Currency.vipExperience, number: rows('vipLevelRef').where('id', vipLevel)!.rows[0].vipScore },
    { refId: Currency.gold, number: 50_000_000 },
    { refId: Currency.diamonds, number: 50_000 },
    { refId: Currency.heroExperience, number: 20_000_000 },
  ]);
  player.gain(rows('itemRef_2').rows.map(({ refId }) => ({ refId, number: materials })));
  for (const item of player.records.CmdItemVO.all()) item.new = false;
  role.maxMonsterCount = 200;
  // Initializes the features that the new level has unlocked.
  for (const enter of world.rules.enter) enter(player);
  for (const follow of world.rules.afterRequest) follow(player, 'CmdPlayerDataReqMsg');

  // Heroes come last, because their attributes depend on everything before.
  raiseSharedBonuses(player, ask);
  raiseHeroes(player, ask);
  advance(player);
  claimRewards(ask);
  addFriendsAndGuild(player);
  ask('CmdGuidePassReqMsg');
  // Must come last. Otherwise, past seasons would be simulated with an untrained team.
  player.role.registerTime = player.role.openServerTime;
}
