import { enumBattleType } from '#app/enum/battle-type';
import { FormationType } from '#app/enum/formation';
import type { CmdBattleReportVO } from '#app/generated/messages';
import type { Int64 } from '#framework/proto/int64';
import { escapeMarkup } from '#platform/text/markup';
import { enrolBots, fightersOf } from '#sandbox/arena/standings';
import { defendingArmy, stageArmy } from '#sandbox/battle/armies';
import type { Army } from '#sandbox/battle/army';
import { saveReport } from '#sandbox/battle/battle-archive';
import { challenge, isWon } from '#sandbox/battle/challenge';
import { getStage } from '#sandbox/battle/stage-battles';
import { hour } from '#sandbox/core/durations';
import { sharedState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { getRow, rows } from '#sandbox/core/tables';
import { sendMail } from '#sandbox/mail/mails';
import { isBot } from '#sandbox/people/presence';

/** The player on a seat, and the number of evolutions that strengthen its defense. */
interface Holder {
  id: Int64;
  grow: number;
}

/** A successful attack on a seat. */
interface Victory extends Holder {
  power: number;
  /** In seconds. */
  time: number;
  battleId: string;
}

interface Seat {
  /** Default: the guard from the table. */
  holder?: Holder;
  /** The latest first. */
  victories: Victory[];
}

const maxVictories = 20;
/** Seats that bots hold in a new world. */
const seatsOfBots = [2, 4, 5];
const titles = ['雄霸天下', '傲视群雄', '常胜将军'];

const halls = sharedState('god war', () => ({
  ofServers: {} as Record<number, Record<number, Seat> | undefined>,
}));

/** Returns the seats of the player's server by the `refId` of `godwarRef`. */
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

/** Returns the player's seat, a row of `godwarRef`, or `undefined`. */
export function seatOf(player: Player): number | undefined {
  const seats = Object.entries(hallOf(player));
  const own = seats.find(([, { holder }]) => holder?.id === player.id);
  return own && Number(own[0]);
}

/**
 * Returns the title of a seat.
 *
 * @param type a row of `godwarTypeRef`
 */
export const titleOf = (type: number): string => titles[type - 1];

/**
 * Returns the army of a seat's holder or guard.
 *
 * @param grow number of additional evolutions for this battle
 */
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

/** Gives the seat to the winner and frees the winner's previous seat. */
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
  saveReport(world, report, 'god war');
  hall[refId].holder = { id, grow };

  const loser = holder && world.findPlayer(holder.id);
  if (!loser || isBot(loser)) return;
  const name = escapeMarkup(role.nickname);
  const content = `${name}攻入战神殿，夺走了主公“${titleOf(type)}”的神位。整顿兵马，再去夺回来吧！`;
  sendMail(loser, { title: '神位易主', content });
}

// ---- Bots

/** Interval between two attacks of bots. */
const challengeInterval = 2 * hour;
/** Time before now for which missed attacks are simulated at most. */
const maxCatchUp = 48 * hour;

/** Time up to which bots' attacks are simulated, by server, in milliseconds. */
const visits = sharedState('god war visits', () => ({ ofServers: {} as Record<number, number> }));

/** Simulates the attacks of bots since the last call. */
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
