/*
 * Runs the weekly contest for seats, from Monday at 10:00 to Sunday at 22:00, and mails rewards to
 * the players who hold a seat at the end. The season's `holders` is the only record of who sits
 * where, and `takeSeat` is the one place that changes it, for real and simulated fights alike. It
 * keeps each player on one seat at most. Bots' fights are caught up in fixed steps of time
 * whenever `climbAsBots` is called.
 */
import { enumBattleType } from '#app/enum/battle-type';
import { FormationType } from '#app/enum/formation';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { GroupStatus } from '#app/enum/server-group';
import type { CmdBattleReportVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import type { Int64 } from '#framework/proto/int64';
import { escapeMarkup } from '#platform/text/markup';
import { defendingArmy, stageArmy, teamOrMain } from '#sandbox/battle/armies';
import { challenge, isWon } from '#sandbox/battle/challenge';
import { everyWeeks } from '#sandbox/contests/calendar';
import { contest } from '#sandbox/contests/contest';
import { eligiblePlayers, winsByPower } from '#sandbox/contests/rivals';
import { hour } from '#sandbox/core/durations';
import type { Player } from '#sandbox/core/player';
import { getRow, rows } from '#sandbox/core/tables';
import type { World } from '#sandbox/core/world';
import { sendMail } from '#sandbox/mail/mails';
import { isBot } from '#sandbox/people/presence';

type Seat = RefRow<'culminationRef'>;
const over = 0;
const team = FormationType.culmination;

/** A weekly contest for six seats. */
export const pinnacle = contest('culmination', {
  calendar: everyWeeks(1, [
    { status: GroupStatus.open, day: 1, hour: 10 },
    { status: over, day: 7, hour: 22 },
  ]),
  season: () => ({
    /** Holders by the `refId` of `culminationRef`. Free seats have a guard from the table. */
    holders: {} as Record<number, Int64 | undefined>,
    /** Time up to which bots' fights are simulated, in milliseconds. */
    time: 0,
  }),
  begins({ world, stage, season }) {
    // Bots' fights are counted from the opening, so the first is due two hours later.
    if (stage.status === GroupStatus.open) season.time = stage.begins;
    else rewardHolders(world, season.holders);
  },
});

const playersOnSeats = (world: World) => pinnacle.at(world).season.holders;

export function playerOnSeat(world: World, { refId }: Seat): Player | undefined {
  // A free seat has no id, and looking up 0 instead finds nobody.
  return world.findPlayer(playersOnSeats(world)[refId] ?? 0);
}

export const seatOf = ({ world, id }: Player): Seat | undefined =>
  rows('culminationRef').rows.find(({ refId }) => playersOnSeats(world)[refId] === id);

/** Fights for a seat. The winner takes it and gives up any other one. */
export function climb(player: Player, seat: Seat): CmdBattleReportVO {
  // Read before the fight, as it decides the opponent: the holder's defending army, or the seat's
  // guard if it is free.
  const holder = playerOnSeat(player.world, seat);
  const report = challenge(player, {
    team: teamOrMain(player, team),
    enemies: holder ? defendingArmy(holder, team) : stageArmy({ ...seat, stageName: seat.name }),
    fightType: enumBattleType.culmination,
  });
  if (isWon(player, report)) takeSeat(player, seat);
  return report;
}

function takeSeat(player: Player, seat: Seat): void {
  const { world, id, role } = player;
  // Loser and old seat have to be read before `holders` changes. Afterwards, the lookup would
  // return the winner as the loser.
  const [holders, loser, old] = [playersOnSeats(world), playerOnSeat(world, seat), seatOf(player)];
  // The old seat becomes free and is defended by its guard again.
  if (old) delete holders[old.refId];
  holders[seat.refId] = id;
  // Only real players are told about the loss.
  if (!loser || isBot(loser)) return;
  const content = `${escapeMarkup(role.nickname)}登上峰顶，夺走了主公的席位。重整旗鼓，再上巅峰吧！`;
  sendMail(loser, { title: '巅峰易主', content });
}

function rewardHolders(world: World, holders: Record<number, Int64 | undefined>): void {
  for (const { refId, type } of rows('culminationRef').rows) {
    const holder = world.findPlayer(holders[refId] ?? 0);
    // Free seats and those held by bots earn nothing.
    if (!holder || isBot(holder)) continue;
    sendMail(holder, {
      title: '巅峰会武奖励',
      content: '本期巅峰会武已鸣金。主公稳坐席位，群雄敬服，特奉上席位奖励。',
      goods: getRow('culminationTypeRef', type).reward,
    });
  }
}

// ---- Bots

/** Interval between two fights of bots. */
const climbInterval = 2 * hour;

/** Simulates the fights of bots since the last call. */
export function climbAsBots(world: World): void {
  const { stage, season } = pinnacle.at(world);
  if (stage.status !== GroupStatus.open) return;
  // Runs once for each full interval and keeps the rest for later. From 10:00 to a call at 15:30,
  // it simulates two fights and leaves `time` at 14:00.
  for (; season.time + climbInterval <= world.now; season.time += climbInterval) {
    const seat = world.random.pick(rows('culminationRef').rows);
    // Looked up again for each fight, because the previous one may have seated a bot. Bots with a
    // seat stay there until they are beaten.
    const bots = eligiblePlayers(world, eCARD_FUNCTION_TYPE.Culmination).filter(
      bot => isBot(bot) && !seatOf(bot),
    );
    if (bots.length) simulateClimb(world.random.pick(bots), seat);
  }
}

/**
 * Simulates a bot's fight for a seat. Only fights against players are real battles. The others are random, weighted by
 * power.
 */
function simulateClimb(bot: Player, seat: Seat): void {
  const { world, role } = bot;
  const holder = playerOnSeat(world, seat);
  // Beating a player sends a mail through `takeSeat`, so such a fight is decided by a real battle.
  // Against a free seat, the power of its guard from the table is used.
  if (holder && !isBot(holder)) climb(bot, seat);
  else if (winsByPower(world, role.power, holder?.role.power ?? seat.pow)) takeSeat(bot, seat);
}
