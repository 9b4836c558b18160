import { getStage } from '#sandbox/battle/stage-battles';
import type { Player } from '#sandbox/core/player';
import { rows } from '#sandbox/core/tables';
import { contribute, findGuildOf, type Guild, guildsOf, isFull, memberOf } from '#sandbox/guild/guild';
import { admit } from '#sandbox/guild/membership';
import { botsOf } from '#sandbox/people/bots';
import { befriend } from '#sandbox/people/friends';
import { earnStars } from '#sandbox/tower/stars';
import { hasReached, passFloor, towers, trialTower } from '#sandbox/tower/tower';

/** Grown players have completed all stages that require at most this share of their power. */
const wonShare = 0.8;
const friends = 8;
const prestige = 3000;

/** Completes the stages of the campaign and the towers that the player can win easily. */
export function advance(player: Player): void {
  const { records, role } = player;
  const strength = role.power * wonShare;
  const isWithinReach = ({ pow = 0, playerLevel = 0 }) => pow <= strength && playerLevel <= role.level;

  // Leaves the last one for the player.
  const stages = rows('stageRef_1').rows.filter(({ preStage }) => preStage);
  const next = stages.findLast(isWithinReach);
  if (next) {
    const progress = { currentStageId: next.preStage, battleStageId: next.stageRefId, passTime: 0 };
    Object.assign(records.CmdMainStageVO.get(), progress);
  }

  for (const tower of towers) {
    if (!hasReached(player, tower)) continue;
    const passed = tower.floors.filter(({ stageRefId }) => isWithinReach(getStage(stageRefId)));
    // Leaves the top floor for the player.
    const { floor = 0 } = passed.at(-2) ?? {};
    passFloor(player, tower, floor);
    if (tower !== trialTower) continue;
    for (const { floor: each } of passed.slice(0, floor)) earnStars(player, each, [1, 2]);
  }
}

/** Adds friends and a guild. */
export function joinOthers(player: Player): void {
  const people = botsOf(player.world, player.serverId);
  for (const person of people.slice(0, friends)) befriend(player, person);
  const guild = largestGuild(player);
  if (!guild || findGuildOf(player)) return;
  admit(guild, player);
  const member = memberOf(guild, player.id);
  contribute(player.world, guild, member, prestige);
  // The prestige counts as earned before today.
  member.todayPrestige = 0;
}

function largestGuild({ world, serverId }: Player): Guild | undefined {
  const open = guildsOf(world).filter(guild => guild.serverId === serverId && !isFull(guild));
  return open.sort((one, other) => other.level - one.level)[0];
}
