/*
 * Connects the dragon boat festival to its messages: draws are left to the shared lottery
 * handlers, while watching races and betting are handled here. Asking for race info makes the
 * player a follower, and everySecond then pushes what has happened since, so an incident or
 * arrival reaches the client without another request. Bets are placed on the race that raceOfDay
 * returns and settled by afterRequest.
 */
import { boatTables } from '#features/duanwu/table-names';
import type { Player } from '#sandbox/core/player';
import { handlers } from '#sandbox/core/rules';
import type { Services } from '#sandbox/core/service';
import { type Activities, checkActivity } from '#sandbox/events/activities';
import { scheduleOf } from '#sandbox/events/calendar';
import { lotteryHandlers } from '#sandbox/festival/lottery';
import { betsOn, placeBet, settleBets } from './bets';
import type { Race } from './race';
import { beginRace, raceOfDay } from './race-days';
import { boatFestivalTables } from './tables';

export const activities: Activities = {
  dragonBoat: { name: '端午粽意', ...scheduleOf('DuanWu'), tables: boatFestivalTables },
};

/**
 * Players who are watching a race, with the time up to which they have received its events, in seconds. Clients must
 * ask again after a reconnect.
 */
const followers = new WeakMap<Player, { activityId: string; race: Race; sentUntil: number }>();

/** Sends new events of a race to players who are watching it. */
export function everySecond(player: Player): void {
  const follower = followers.get(player);
  if (!follower) return;
  const { activityId, race, sentUntil } = follower;
  const { seconds } = player.world;
  // Covers the seconds after sentUntil up to now, so each event is sent once: with 100 and 103,
  // those at 101 to 103.
  const eventInfo = race.log(sentUntil, seconds);
  follower.sentUntil = seconds;
  if (eventInfo.length) {
    player.push('CmdActivityDragonBoatRaceInfoBC', { activityId, boatInfo: race.at(seconds), eventInfo });
  }
}

export const afterRequest = settleBets;

export const services: Services = {
  /** Starts a race in one minute, for testing. */
  'POST /dragon-boat/race': ({ world }) => {
    // Must precede raceOfDay, which returns the manual race only once its start is stored.
    beginRace(world);
    const race = raceOfDay(world);
    for (const player of world.allPlayers()) {
      const follower = followers.get(player);
      if (!follower) continue;
      // sentUntil can stay, as the new race starts 60 seconds from now and all its events lie
      // ahead.
      follower.race = race;
      const { activityId } = follower;
      player.push('CmdActivityDragonBoatRaceInfoBC', { activityId, boatInfo: race.at(world.seconds) });
    }
    return {};
  },
};

const { info, wins, choose, draw } = lotteryHandlers(boatTables.prizes);

export default handlers({
  CmdActivityDragonBoatDrawInfoReqMsg: info,
  CmdActivityDragonBoatLikeInfoReqMsg: wins,
  CmdActivityDragonBoatSelectLikeReqMsg: choose,
  CmdActivityDragonBoatLotteryReqMsg: draw,

  CmdActivityDragonBoatRaceInfoReqMsg(player, { activityId }) {
    checkActivity(player, activityId, 'dragonBoat');
    const { seconds } = player.world;
    const race = raceOfDay(player.world);
    // Uses the same moment as the log in the answer, which holds the events so far; pushes
    // continue right after it.
    followers.set(player, { activityId, race, sentUntil: seconds });
    return {
      activityId,
      boatInfo: race.at(seconds),
      eventInfo: race.log(0, seconds),
      guessEndTime: race.betsEnd,
      playerGuessInfo: betsOn(player, race).map(({ boat, tokens }) => ({
        boatRefId: boat,
        guessNum: tokens,
      })),
    };
  },

  /** Rewards are mailed after the race. */
  CmdActivityDragonBoatGuessReqMsg(player, { activityId, boatRefId, wager }) {
    checkActivity(player, activityId, 'dragonBoat');
    // A missing or zero wager counts as one token; a negative one is refused by placeBet.
    placeBet(player, raceOfDay(player.world), boatRefId, wager || 1);
    return { activityId, reward: {} };
  },
});
