import { enumBattleType } from '#app/enum/battle-type';
import { FormationType } from '#app/enum/formation';
import type { CmdBattleReportVO } from '#app/generated/messages';
import type { Int64 } from '#framework/proto/int64';
import { escapeMarkup } from '#platform/text/markup';
import { enrolBots, fightersOf } from '#sandbox/arena/standings';
import { defendingArmy, stageArmy } from '#sandbox/battle/armies';
import type { Army } from '#sandbox/battle/army';
import { keepReport } from '#sandbox/battle/battle-archive';
import { challenge, isWon } from '#sandbox/battle/challenge';
import { getStage } from '#sandbox/battle/stage-battles';
import { hour } from '#sandbox/core/durations';
import { sharedState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { getRow, rows } from '#sandbox/core/tables';
import { sendLetter } from '#sandbox/mail/letters';
import { isBot } from '#sandbox/people/presence';

/** A player on a seat, and how often he has evolved. */
interface Holder {
  id: Int64;
  grow: number;
}

/** How somebody has taken a seat. */
interface Victory extends Holder {
  power: number;
  /** In seconds. */
  time: number;
  battleId: string;
}

interface Seat {
  /** Without one its keeper holds it. */
  holder?: Holder;
  /** The last one first. */
  victories: Victory[];
}

const maxVictories = 20;
/** The people of a server have taken these seats before any player comes. */
const seatsOfBots = [2, 4, 5];
const titles = ['雄霸天下', '傲视群雄', '常胜将军'];

const halls = sharedState('god war', () => ({
  ofServers: {} as Record<number, Record<number, Seat> | undefined>,
}));

/** The seats of a player's server, by the rows of `godwarRef`. */
export function hallOf(player: Player): Record<number, Seat> {
  const { ofServers } = halls(player.world);
  ofServers[player.serverId] ??= firstHall(player);
  return ofServers[player.serverId]!;
}

function firstHall(player: Player): Record<number, Seat> {
  enrolBots(player);
  const best = fightersOf(player).filter(isBot);
  const hall: Record<number, Seat> = {};
  for (const { refId } of rows('godwarRef').rows) {
    const bot = best[seatsOfBots.indexOf(refId)];
    hall[refId] = { holder: bot && { id: bot.id, grow: 1 }, victories: [] };
  }
  return hall;
}

/** The seat that a player holds: a row of `godwarRef`. */
export function seatOf(player: Player): number | undefined {
  const seats = Object.entries(hallOf(player));
  const own = seats.find(([, { holder }]) => holder?.id === player.id);
  return own && Number(own[0]);
}

/** What a seat is called that belongs to a row of `godwarTypeRef`. */
export const titleOf = (type: number): string => titles[type - 1];

/** The army of whoever holds a seat, or of its keeper, who evolves so many times more for this battle. */
export function defendersOf(player: Player, stageRefId: number, grow: number): Army {
  const { refId, type } = getRow('godwarRef', stageRefId, 'stageRefId');
  const { holder } = hallOf(player)[refId];
  const defender = holder && player.world.findPlayer(holder.id);
  const army = defender ? defendingArmy(defender, FormationType.main) : stageArmy(getStage(stageRefId));
  const times = (holder?.grow ?? 0) + grow;
  const gains = getRow('godwarTypeRef', type).buff.map(({ type, incValue = 0, addValue = 0 }) => {
    return { type, incValue: incValue * times, addValue: addValue * times };
  });
  return { ...army, gains };
}

/** Gives a seat to the winner, whose old one goes back to its keeper. */
export function takeSeat(
  player: Player,
  report: CmdBattleReportVO,
  { grow, time = player.world.seconds }: { grow: number; time?: number },
): void {
  const { world, role, id } = player;
  const hall = hallOf(player);
  const { refId, type } = getRow('godwarRef', report.stageRefId, 'stageRefId');
  const old = seatOf(player);
  if (old) hall[old].holder = undefined;
  const { victories, holder } = hall[refId];
  victories.unshift({ id, grow, power: role.power, time, battleId: report.battleId });
  victories.length = Math.min(victories.length, maxVictories);
  keepReport(world, report, 'god war');
  hall[refId].holder = { id, grow };

  const loser = holder && world.findPlayer(holder.id);
  if (!loser || isBot(loser)) return;
  const name = escapeMarkup(role.nickname);
  const content = `${name}攻入战神殿，夺走了主公“${titleOf(type)}”的神位。整顿兵马，再去夺回来吧！`;
  sendLetter(loser, { title: '神位易主', content });
}

// ---- The people of a server

/** One of them wants a seat so often. */
const challengeInterval = 2 * hour;
/** Nobody asks what happened before. */
const maxCatchUp = 48 * hour;

/** Up to when they have come, by server, in milliseconds. */
const visits = sharedState('god war visits', () => ({ ofServers: {} as Record<number, number> }));

/** Lets people challenge those who hold seats, as they have since this was last called. */
export function simulateGodWar(player: Player): void {
  const { serverId, world } = player;
  const { now } = world;
  const times = visits(world).ofServers;
  times[serverId] = Math.max(times[serverId] ?? now, now - maxCatchUp);
  while (times[serverId] + challengeInterval <= now) {
    times[serverId] += challengeInterval;
    challengeAsBots(player, times[serverId] / 1000);
  }
}

function challengeAsBots(player: Player, time: number): void {
  const { random } = player.world;
  const { type, stageRefId } = random.pick(rows('godwarRef').rows);
  const best = fightersOf(player).slice(0, getRow('godwarTypeRef', type).arenaRank);
  const rivals = best.filter(fighter => isBot(fighter) && !seatOf(fighter));
  if (!rivals.length) return;
  const rival = random.pick(rivals);
  const grow = 1;
  const report = challenge(rival, {
    team: FormationType.main,
    enemies: defendersOf(rival, stageRefId, grow),
    fightType: enumBattleType.wargod,
    stageRefId,
  });
  if (isWon(rival, report)) takeSeat(rival, report, { grow, time: Math.floor(time) });
}
