import { enumBattleType } from '#app/enum/battle-type';
import { FormationType } from '#app/enum/formation';
import type { Int64 } from '#framework/proto/int64';
import { defendingArmy } from '#sandbox/battle/armies';
import type { Army } from '#sandbox/battle/army';
import { fight } from '#sandbox/battle/battle';
import { saveReport } from '#sandbox/battle/battle-archive';
import { winsByPower } from '#sandbox/contests/rivals';
import { hour } from '#sandbox/core/durations';
import type { Player } from '#sandbox/core/player';
import { Random } from '#sandbox/core/random';
import { findRow, getRow, rows } from '#sandbox/core/tables';
import type { World } from '#sandbox/core/world';
import { isBot } from '#sandbox/people/presence';
import { countAction } from '#sandbox/task/actions';
import { guildsOf } from '../guild';
import { guildState } from '../guild-state';
import {
  type Attack,
  type Fighter,
  type Front,
  otherSide,
  type Side,
  starsOfStronghold,
  storm,
  type War,
  warSetting,
} from './war';

/** The guild's totals over all its wars. */
export const guildActions = guildState('deeds in guild wars', () => ({ wars: 0, victories: 0, stars: 0 }));

/** Archive of battle reports, which is cleared when the next war begins. */
export const archive = 'guild war';

/** Team that defends a stronghold: its owner's main team. */
export const warTeam = FormationType.main;

/** The defenders of a player's stronghold, with the bonuses of the attack's difficulty. */
export function defenders(player: Player, way: number): Army {
  return { ...defendingArmy(player, warTeam), gains: getRow('guildwarPointRef', way).effect };
}

/** Bonuses of all attackers of a guild. */
export const gainsAgainst = ({ grade }: Side): Army['gains'] => findRow('guildwarGradeRef', grade)?.effect;

/** Returns whether a stronghold can be attacked at a difficulty. */
export function isOpen({ star, lost }: Fighter, way: number): boolean {
  if (way !== storm) return starsOfStronghold - star >= way;
  return star >= starsOfStronghold && lost < warSetting('pointCrashChallengeCount');
}

/** Records the result of an attack: stars, points and task progress. */
export function recordAttack(
  world: World,
  front: Front,
  attacked: Side,
  {
    attacker,
    defender,
    ...attack
  }: Omit<Attack, 'attacker' | 'defender' | 'stars'> & {
    attacker: Fighter;
    defender: Fighter;
  },
): void {
  const { way, isWon } = attack;
  const stars = isWon && way !== storm ? way : 0;
  attacker.used++;
  if (isWon) {
    attacker.stars += stars;
    attacker.points += getRow('guildwarPointRef', way).point;
    defender.star += stars;
    defender.lost++;
    if (way === storm) {
      attacked.grade = Math.min(attacked.grade + 1, rows('guildwarGradeRef').rows.length - 1);
    }
  } else {
    defender.held++;
  }
  front.attacks.push({ ...attack, stars, attacker: attacker.id, defender: defender.id });

  const attackers = otherSide(front.sides, attacked).guild;
  const guild = guildsOf(world).find(({ id }) => id === attackers);
  if (guild) guildActions(world, guild).stars += stars;
  countPlayerAction(world, attacker.id, 'war stars', stars);
  if (isWon) {
    countPlayerAction(world, attacker.id, 'war victories');
    countPlayerAction(world, attacker.id, 'war points', getRow('guildwarPointRef', way).point);
  } else {
    countPlayerAction(world, defender.id, 'war defences');
  }
}

/** Counts an action for the tasks of a player. Bots are skipped. */
export function countPlayerAction(world: World, id: Int64, action: string, times = 1): void {
  const player = world.findPlayer(id);
  if (player && !isBot(player) && times) countAction(player, action, times);
}

// ---- Attacks of bots

/** Bots don't attack a stronghold that was defended this many times. */
const maxDefences = 8;

/** Number of weak strongholds that bots leave to each player of their guild with attacks left, until the last hour. */
const leftPerPlayer = 2;
const lastHour = hour;

interface Move {
  at: number;
  own: Side;
  fighter: Fighter;
}

/** Simulates the attacks of all bots up to a moment. */
export function attackUntil(world: World, war: War, moment: number): void {
  for (const front of war.fronts) {
    const moves = front.sides
      .flatMap(own => own.fighters.flatMap(fighter => movesOf(world, war, own, fighter)))
      .filter(({ at }) => at <= moment)
      .sort((one, other) => one.at - other.at);
    for (const move of moves) attack(world, front, move, war.times.end - lastHour);
  }
}

/** The remaining attacks of a bot, spread evenly over the war. Each bot has its own times. */
function movesOf(world: World, { times }: War, own: Side, fighter: Fighter): Move[] {
  const player = world.findPlayer(fighter.id);
  if (!player || !isBot(player)) return [];
  const all = warSetting('challengeTimes');
  const interval = (times.end - times.start) / all;
  const first = times.start + interval * ((fighter.id % 89) / 89);
  return Array.from({ length: all }, (_, time) => ({ at: first + time * interval, own, fighter })).slice(
    fighter.used,
  );
}

/** Simulates battles only against players. Attacks on other bots end at random, weighted by power. */
function attack(world: World, front: Front, { at, own, fighter }: Move, leavesUntil: number): void {
  const attacked = otherSide(front.sides, own);
  const bot = world.findPlayer(fighter.id)!;
  const random = new Random(at + fighter.id);
  const left = at < leavesUntil ? leftPerPlayer * playersToCome(world, own) : 0;
  const target = chooseTarget(world, attacked, bot, random, left);
  if (!target) {
    fighter.used++;
    return;
  }
  const { defender, holder, way } = target;
  const about = { attacker: fighter, defender, way, time: Math.floor(at / 1000) };
  if (isBot(holder)) {
    const isWon = winsByPower({ random }, bot.role.power, holder.role.power);
    recordAttack(world, front, attacked, { ...about, isWon, battleId: '' });
    return;
  }
  const report = fight({
    left: { ...defendingArmy(bot, warTeam), gains: gainsAgainst(attacked) },
    right: defenders(holder, way),
    seed: random.below(2 ** 31),
    fightType: enumBattleType.guildWar,
    report: { battleId: String(world.newId()), battleStartTime: at },
  });
  saveReport(world, report, archive);
  const { battleId, winPlayerId } = report;
  recordAttack(world, front, attacked, { ...about, isWon: winPlayerId === fighter.id, battleId });
}

/** Number of players of a guild with attacks left. */
function playersToCome(world: World, { fighters }: Side): number {
  return fighters.filter(({ id, used }) => {
    const player = world.findPlayer(id);
    return player && !isBot(player) && used < warSetting('challengeTimes');
  }).length;
}

/**
 * Chooses the strongest stronghold that the bot can beat, or else the weakest one. Without any of these, it chooses one
 * that has lost all its stars.
 *
 * @param left - number of weakest strongholds that are left to players
 */
function chooseTarget(world: World, { fighters }: Side, { role }: Player, random: Random, left: number) {
  const strongholds = fighters
    .flatMap(defender => {
      const holder = world.findPlayer(defender.id);
      return holder ? { defender, holder, lead: role.power / Math.max(holder.role.power, 1) } : [];
    })
    .sort((one, other) => other.lead - one.lead);
  const standing = strongholds
    .filter(({ defender }) => isOpen(defender, 1) && defender.held < maxDefences)
    .slice(left);
  const best = standing.findLast(({ lead }) => lead > 1.1) ?? standing[0];
  if (best) {
    const dares = best.lead > 1.8 ? 3 : best.lead > 1.3 ? 2 : 1;
    return { ...best, way: Math.min(dares, starsOfStronghold - best.defender.star) };
  }
  const fallen = strongholds.filter(({ defender }) => isOpen(defender, storm));
  return fallen.length ? { ...random.pick(fallen), way: storm } : undefined;
}
