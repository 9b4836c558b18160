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
import { heroesIn, reliefPlace } from './line-up';
import { highestLevel, type StarTeam } from './teams';

/** What a member is told of a battle. */
enum Result {
  defeat = 1,
  firstVictory = 2,
  victory = 3,
}

export function stageOf(level: number): RefRow<'stageRef_53'> {
  const { stageRefId } = getRow('starsChallengeRef', level);
  return getRow('stageRef_53', stageRefId, 'stageRefId');
}

/** Why a team can't fight; nothing when it can. */
export function obstacleOf(world: World, team: StarTeam): string | undefined {
  const players = playersIn(world, team).filter(player => !isBot(player));
  const tired = players.find(player => attemptsOf(player) <= 0);
  if (tired) return `${tired.role.nickname}今日次数已用完`;
  if (team.members.some(id => id !== team.captain && !team.ready.includes(id))) return '尚有队员未准备';
  const fighters = heroesIn(world, team).filter(({ place }) => place.location !== reliefPlace);
  return fighters.length ? undefined : '请先布阵';
}

/** Lets a team fight its guardian. Whoever is there sees it; the others find out from their logs. */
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
    destinyOf(player).battleTimes++;
    if (player.connection) player.push('CmdStarsBattleIdBC', { reportId: report.battleId, result });
  }
  // Nobody is drawn into the next one without his word.
  team.ready = team.ready.filter(id => !players.some(player => player.id === id));
  if (isWon(captain, report) && !isBot(captain) && nextLevel(captain) > team.level) {
    team.level = Math.min(team.level + 1, highestLevel());
  }
}

/** What a victory brings. Whoever has not come so far yet only helps: his own way begins with the guardians before. */
function reward(player: Player, level: number): Result {
  const { stageRefId, firstReward = [], reward = [] } = stageOf(level);
  const { stageRefIds } = destinyOf(player);
  const isFirst = !stageRefIds.includes(stageRefId) && nextLevel(player) === level;
  if (isFirst) stageRefIds.push(stageRefId);
  player.gain(isFirst ? firstReward : reward);
  recordVictory(player, level);
  return isFirst ? Result.firstVictory : Result.victory;
}

/** The heroes of all, and whatever stands behind the captain. */
function armyOf(captain: Player, team: StarTeam): Army {
  const placed = heroesIn(captain.world, team);
  const heroes = placed
    .filter(({ place }) => place.location !== reliefPlace)
    .map(({ place, hero }) => ({ hero, location: place.location }));
  const relief = placed.find(({ place }) => place.location === reliefPlace);
  return {
    ...playerArmy(captain, FormationType.main),
    power: heroes.reduce((sum, { hero }) => sum + (hero.configInfo?.monsterPower ?? 0), 0),
    heroes: relief ? [...heroes, reliefOf(relief.hero, relief.place.battle, heroes)] : heroes,
    reliefCamp: relief?.place.camp || undefined,
  };
}
