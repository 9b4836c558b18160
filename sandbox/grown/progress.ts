import { TaskShowType } from '#app/enum/task';
import type { StageRow } from '#app/ref/rows/battle';
import { getStage } from '#sandbox/battle/stage-battles';
import type { Player } from '#sandbox/core/player';
import { rows } from '#sandbox/core/tables';
import { withDefaults } from '#sandbox/core/wire';
import { contribute, findGuildOf, type Guild, guildsOf, isFull, memberOf } from '#sandbox/guild/guild';
import { admit } from '#sandbox/guild/membership';
import { botsOf } from '#sandbox/people/bots';
import { befriend } from '#sandbox/people/friends';
import { earnStars } from '#sandbox/tower/stars';
import { hasReached, passFloor, towers, trialTower } from '#sandbox/tower/tower';
import { type Ask, tryForFree } from './free-requests';

/** Grown players have completed all stages that require at most this share of their power. */
const maxPowerShare = 0.8;
const friends = 8;
const prestige = 3000;
const maxListLength = 40;

const { Main, Chapter, SpecialReward, Achievement } = TaskShowType;

/** Completes the stages of the campaign, the palace, the copies and the towers that the player can win easily. */
export function advance(player: Player): void {
  const { role } = player;
  const strength = role.power * maxPowerShare;
  const isWithinReach = ({ pow = 0, playerLevel = 0 }) => pow <= strength && playerLevel <= role.level;

  const copies = rows('commonTrialRef').rows.map(({ stageRefId }) => getStage(stageRefId));
  for (const stages of [rows('stageRef_1').rows, rows('stageRef_32').rows, copies]) {
    // Leaves the last stage for the player.
    for (const stage of stages.slice(0, -1).filter(isWithinReach)) win(player, stage);
  }

  for (const tower of towers) {
    if (!hasReached(player, tower)) continue;
    const passed = tower.floors.filter(({ stageRefId }) => isWithinReach(getStage(stageRefId)));
    // Leaves the top floor for the player.
    const { floor = 0 } = passed.at(-2) ?? {};
    passFloor(player, tower, floor);
    if (tower !== trialTower) continue;
    for (const { floor: each, starCondition } of rows('trialTowerRef').rows.slice(0, floor)) {
      const [won, second] = starCondition.map(({ type }) => type);
      earnStars(player, each, [won, second]);
    }
  }
}

/** Records a victory on a stage if the player may fight there. */
function win(player: Player, stage: StageRow): void {
  const { stageRefId, fightType } = stage;
  const kind = player.world.rules.battles[fightType];
  tryForFree(player, fighter => {
    kind?.check?.(fighter, stage, withDefaults('CmdStartBattleReqMsg', { stageRefId }));
    kind?.won?.(fighter, stage);
  });
}

/** Claims the rewards of what the player has achieved. Each may be followed by the next task of its list. */
export function claimRewards(ask: Ask): void {
  for (const taskType of [Main, Chapter, SpecialReward, Achievement]) {
    ask('CmdTaskTakeRewardReqMsg', { taskType }, maxListLength);
  }
}

/** Adds friends and a guild. */
export function addFriendsAndGuild(player: Player): void {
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
