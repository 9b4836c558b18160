/*
 * Decides whether a star team may fight, simulates the battle against the guardian of its level
 * and hands out the results. The heroes of all members form one army under the captain, but
 * rewards depend on each player's own progress, so one victory can be the first for one member and
 * a repetition for another. Afterwards the confirmations are withdrawn, and the team may move on
 * to the next level.
 */
import { FormationType } from '#app/enum/formation';
import type { RefRow } from '#app/ref/ref-rows';
import { playerArmy, reliefOf, stageArmy } from '#sandbox/battle/armies';
import type { Army } from '#sandbox/battle/army';
import { challenge, isWon } from '#sandbox/battle/challenge';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { getRow } from '#sandbox/core/tables';
import type { World } from '#sandbox/core/world';
import { playersIn } from '#sandbox/parties/parties';
import { isBot } from '#sandbox/people/presence';
import { attemptsOf, destinyOf, nextLevel, recordVictory } from './destiny';
import { heroesIn, reliefSlot } from './line-up';
import { highestLevel, type StarTeam } from './teams';

/** Result of a battle in messages to the client. */
enum Result {
  defeat = 1,
  firstVictory = 2,
  victory = 3,
}

export function stageOf(level: number): RefRow<'stageRef_53'> {
  const { stageRefId } = getRow('starsChallengeRef', level);
  return getRow('stageRef_53', stageRefId, 'stageRefId');
}

/** Returns why a team can't fight, or `undefined`. */
export function obstacleOf(world: World, team: StarTeam): string | undefined {
  // Bots aren't held to the daily limit. The first obstacle found is returned: attempts, then
  // confirmations, then the line-up.
  const players = playersIn(world, team).filter(player => !isBot(player));
  const tired = players.find(player => attemptsOf(player) <= 0);
  if (tired) return `${tired.role.nickname}今日次数已用完`;
  if (team.members.some(id => id !== team.captain && !team.ready.includes(id))) return '尚有队员未准备';
  // The relief hero doesn't count, so a team with nobody else in its line-up can't fight.
  const fighters = heroesIn(world, team).filter(({ place }) => place.location !== reliefSlot);
  return fighters.length ? undefined : '请先布阵';
}

/** Simulates a team's battle against its guardian and notifies the online members. */
export function fightGuardian(world: World, team: StarTeam): void {
  const obstacle = obstacleOf(world, team);
  if (obstacle) refuse(obstacle);
  const captain = world.findPlayer(team.captain)!;
  const stage = stageOf(team.level);
  const report = challenge(captain, {
    team: armyOf(captain, team),
    enemies: stageArmy(stage),
    fightType: stage.fightType,
    stageRefId: stage.stageRefId,
    event: 'stars',
  });
  const players = playersIn(world, team).filter(player => !isBot(player));
  for (const player of players) {
    const result = isWon(captain, report) ? reward(player, team.level) : Result.defeat;
    // A defeat uses up an attempt too. Members without a connection are counted and rewarded like
    // the others and only miss the message.
    destinyOf(player).battleTimes++;
    if (player.connection) player.push('CmdStarsBattleIdBC', { reportId: report.battleId, result });
  }
  // Players have to confirm the next battle again.
  team.ready = team.ready.filter(id => !players.some(player => player.id === id));
  // Relies on `reward` having updated the captain's progress. With 4 guardians defeated, a victory
  // at level 5 raises the next level to 6, and the team follows. At the highest level the next
  // level can't be greater, so the team stays.
  if (isWon(captain, report) && !isBot(captain) && nextLevel(captain) > team.level) {
    team.level = Math.min(team.level + 1, highestLevel());
  }
}

/** Gives a player the reward. It is a first victory only if this guardian is the player's next one. */
function reward(player: Player, level: number): Result {
  const { stageRefId, firstReward = [], reward = [] } = stageOf(level);
  const { stageRefIds } = destinyOf(player);
  // Has to be evaluated before the push, which changes `nextLevel`. A player with 2 victories who
  // helps at level 5 gets the normal reward and no progress, which keeps the list without gaps.
  // The `includes` check matters at the highest level, where `nextLevel` stays the same after the
  // victory.
  const isFirst = !stageRefIds.includes(stageRefId) && nextLevel(player) === level;
  if (isFirst) stageRefIds.push(stageRefId);
  player.gain(isFirst ? firstReward : reward);
  recordVictory(player, level);
  return isFirst ? Result.firstVictory : Result.victory;
}

/** The heroes of all members, with the bonuses of the captain. */
function armyOf(captain: Player, team: StarTeam): Army {
  const placed = heroesIn(captain.world, team);
  // The relief hero is kept out of this list, so it doesn't add to the army's power. `reliefOf`
  // receives the list as well.
  const heroes = placed
    .filter(({ place }) => place.location !== reliefSlot)
    .map(({ place, hero }) => ({ hero, location: place.location }));
  const relief = placed.find(({ place }) => place.location === reliefSlot);
  return {
    ...playerArmy(captain, FormationType.main),
    power: heroes.reduce((sum, { hero }) => sum + (hero.configInfo?.monsterPower ?? 0), 0),
    heroes: relief ? [...heroes, reliefOf(relief.hero, relief.place.battle, heroes)] : heroes,
    reliefCamp: relief?.place.camp || undefined,
  };
}
