/*
 * Keeps the completions of each land per server and answers questions about them. `recordVictory`
 * stores those of players, while those of bots are computed anew for each request. `victoriesOf`
 * joins both into one group per player, from which the count and the records are taken.
 */
import { FormationType } from '#app/enum/formation';
import type { CmdEpicStageInfoRspMsg, CmdEpicStageItem, CmdMonsterVO } from '#app/generated/messages';
import type { Int64 } from '#framework/proto/int64';
import type { Body } from '#framework/proto/messages';
import { minute } from '#sandbox/core/durations';
import { sharedState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { findRow, getRow } from '#sandbox/core/tables';
import { botsOf } from '#sandbox/people/bots';
import { chestsOf } from './journey';
import { landOf } from './land';

/** A player's completion of a land. */
interface Victory {
  playerId: Int64;
  /** In milliseconds. */
  timeConsuming: number;
  power: number;
  heroes: Pick<CmdMonsterVO, 'monsterRefId' | 'star' | 'level'>[];
}

const minutesPerChest = 4;

/**
 * Records by server and land. Contains the best completions of each player, sorted by the players' first completion.
 */
const victories = sharedState('expedition records', () => ({
  byLand: {} as Record<string, Victory[][] | undefined>,
}));

/**
 * Players of different servers don't share records: land 1 on server 3 has the key "3-1".
 */
const keyFor = ({ serverId }: Player, stageRefId: number) => `${serverId}-${stageRefId}`;

/** Stores a completion if it is the player's fastest, or the one with the lowest power. */
export function recordVictory(player: Player, stageRefId: number, timeConsuming: number, team: number): void {
  const { byLand } = victories(player.world);
  byLand[keyFor(player, stageRefId)] ??= [];
  const all = byLand[keyFor(player, stageRefId)]!;
  const known = all.findIndex(([{ playerId }]) => playerId === player.id);
  // The new completion comes last, so on a tie the older one is kept.
  const own = [...(all[known] ?? []), { ...victoryWith(player, team), timeConsuming }];
  // Replacing the group in place preserves the order of first completions. With 60 minutes at
  // power 900 stored, a run of 10 minutes at 1200 is added, but one of 90 minutes at 1500 is
  // dropped. The `Set` merges the two if one run is both fastest and weakest.
  all[known < 0 ? all.length : known] = [...new Set([fastest(own)!, weakest(own)!])];
}

const lowestBy =
  (value: (pass: Victory) => number) =>
  (all: readonly Victory[]): Victory | undefined =>
    all.toSorted((one, other) => value(one) - value(other))[0];
/**
 * Returns `undefined` for an empty list, as for a land that nobody has completed.
 */
const fastest = lowestBy(({ timeConsuming }) => timeConsuming);
const weakest = lowestBy(({ power }) => power);

function victoryWith({ id, records }: Player, team: number): Omit<Victory, 'timeConsuming'> {
  const places = records.CmdFormationVO.get(team).monsters;
  // Positions whose hero is not in the player's records are skipped, and add nothing to the power.
  const heroes = places.flatMap(({ monsterUniqueId }) => records.CmdMonsterVO.find(monsterUniqueId) ?? []);
  return {
    playerId: id,
    power: heroes.reduce((sum, { configInfo }) => sum + (configInfo?.monsterPower ?? 0), 0),
    heroes: heroes.map(({ monsterRefId, star, level }) => ({ monsterRefId, star, level })),
  };
}

/** Returns estimated completions of bots whose power is high enough. */
function botVictories(player: Player, stageRefId: number): Victory[] {
  const land = landOf(stageRefId);
  // Events without a battle count as 0, so the hardest battle of the land sets the power that bots
  // need.
  const powers = land.events.map(({ event }) => {
    const battle = findRow('epicNpcRef', event.clickEffect[0]?.npcRefId ?? 0);
    return battle ? (getRow('stageRef_41', battle.stageRefId, 'stageRefId').pow ?? 0) : 0;
  });
  const needed = Math.max(...powers);
  // Only a quarter of them, since players don't all take part either.
  return botsOf(player.world, player.serverId)
    .filter(({ role, accountId }) => role.power >= needed && accountId % 4 === 0)
    .sort((one, other) => other.role.power - one.role.power)
    .map(bot => ({
      ...victoryWith(bot, FormationType.main),
      timeConsuming: chestsOf(land).length * minutesPerChest * minute + (-bot.accountId % 47) * minute,
    }));
}

/** Returns all completions, grouped by player. */
function victoriesOf(player: Player, stageRefId: number): Victory[][] {
  // Stored players come before bots, so the first entry is the earliest player, or the strongest
  // qualifying bot if no player has completed the land.
  return [
    ...(victories(player.world).byLand[keyFor(player, stageRefId)] ?? []),
    ...botVictories(player, stageRefId).map(pass => [pass]),
  ];
}

export function countVictors(player: Player, stageRefId: number): number {
  // Counts groups, so a player with two stored completions counts once.
  return victoriesOf(player, stageRefId).length;
}

/** Returns the first and the best completions of a land, and the player's own. */
export function recordsOf(player: Player, stageRefId: number): Body<CmdEpicStageInfoRspMsg> {
  const byPlayer = victoriesOf(player, stageRefId);
  // Keeps the order of the groups, on which the first player's name below depends.
  const all = byPlayer.flat();
  const tell = (pass: Victory | undefined) => pass && victoryInfo(player, pass);
  return {
    passNumber: byPlayer.length,
    firstPlayerName: tell(all[0])?.nickname,
    fastestPass: tell(fastest(all)),
    lowestPowerPass: tell(weakest(all)),
    myPass: tell(fastest(all.filter(({ playerId }) => playerId === player.id))),
  };
}

function victoryInfo(
  { world }: Player,
  { playerId, timeConsuming, power, heroes }: Victory,
): Body<CmdEpicStageItem> {
  // Name and avatar are looked up at each request and are not part of the record. They are empty
  // if the player can't be found.
  const { nickname = '', avatarId: avatarRefId = '' } = world.findPlayer(playerId)?.role ?? {};
  return { playerId, nickname, avatarRefId, timeConsuming, power, supportFriend: heroes };
}
