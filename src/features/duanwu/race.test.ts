/*
 * Runs a whole race with two players in one world, and checks the log lines separately. The race
 * test is a single sequence along the clock: bets, the end of betting, the start, two seconds of
 * rowing, the finish and the mails. `game` has the real screens, while `friend` only exchanges
 * messages. The steps can't be reordered, since each moves the clock on from the one before.
 */
import { beforeAll, expect, it } from 'vitest';
import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import type {
  CmdActivityDragonBoatEventInfo,
  CmdActivityDragonBoatRaceInfoBC,
} from '#app/generated/messages';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { boatGoods } from '#ref/shared/duanwu-goods';
import { messagesOf, TestClient } from '#sandbox/core/test-client';
import type { Race } from '#sandbox/duanwu/race';
import { raceOfDay } from '#sandbox/duanwu/race-days';
import { openActivity } from '#sandbox/events/running-activities';
import { mailsOf } from '#sandbox/mail/mails';
import { clock } from '#test/headless/clock';
import { openFunction, screen } from '#test/headless/open';
import { tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import { lineOf } from './race-log';
import { betToken } from './table-names';

let game: LocalGame;
let friend: TestClient;
let activityId: string;
let race: Race;

beforeAll(async () => {
  game = await LocalGame.enter({ features: ['duanwu', 'summon'] });
  await import('./index');
  // Joins the world of `game`, so that both players bet on the same race.
  friend = new TestClient(game.player.world).enterAsNewRole('云长', { accountId: 2 });
  game.change(({ world }) => openActivity(world, 'dragonBoat'));
  race = raceOfDay(game.player.world);
  activityId = DI.ModelMgr.ModelDuanWu.activityID;
});

const page = () => DI.CtrlMgr.CtrlDuanWu!.DuanWuMain.getRunningTab()!.ui!.com as Component;
const ship = (at: number) => page().tm(`com_river.ship_${at}`);
const lines = () => page().tm('list', List).getItemDatas<string>();
/**
 * Selected page of the controller `name` on each of the three ships, from `ship_0` to `ship_2`.
 */
const state = (name: string) => [0, 1, 2].map(at => ship(at).tmc(name).selectedPage);

/** Sets the clock to a moment of the race, and lets the server send its news to both players. */
async function passTo(moment: number): Promise<void> {
  // Moments of the race are in seconds, the clock is in milliseconds. Both connections then do
  // their work for this second, and the screen gets 100 ms to follow.
  clock.now = moment * 1000;
  friend.player.connection!.onSecond();
  game.change(player => player.connection!.onSecond());
  await clock.pass(100);
}

/**
 * Returns the newest race broadcast that the client has received. Batches are kept in order of
 * arrival, so it is the last match; the function throws if there is none.
 */
function lastNews({ batches }: TestClient): CmdActivityDragonBoatRaceInfoBC {
  const news = batches.flatMap(messagesOf).filter(({ name }) => name === 'CmdActivityDragonBoatRaceInfoBC');
  return news.at(-1)!.message as CmdActivityDragonBoatRaceInfoBC;
}

it('two players bet on the same race and win what their boats have earned', async () => {
  for (const player of [game.player, friend.player]) {
    game.change(() => player.gain({ refId: betToken, number: 9 }));
  }
  await openFunction(eCARD_FUNCTION_TYPE.DuanWu);
  await clock.until(() => DI.CtrlMgr.CtrlDuanWu!.DuanWuMain.getRunningTab()?.ui?.isEnter);
  // Nine tokens from above, and three for logging in today.
  expect([page().tm('com_consume.lb_cost').text, page().tm('task_0').tmc('finsh').selectedPage]).toEqual([
    '12',
    '1',
  ]);

  expect(page().tm('lb_time').text).toBe(DI.ModelMgr.ModelDuanWu.getEndTime());

  await tap(ship(1).tm('btn_guess'));
  const panel = screen('ShipGuessing');
  // One step down from the 12 tokens held gives 11, so the panel starts with all of them.
  await tap(panel.tm('btn_reduce'));
  expect(panel.tm('lb_use_count').text).toBe('使用数量：11');
  await tap(panel.tm('btn_use'));
  expect([ship(1).tm('竞猜信息').visible, ship(1).tm('竞猜信息.文本_已竞猜').text]).toEqual([
    true,
    '(已竞猜:11)',
  ]);
  friend.ask('CmdActivityDragonBoatRaceInfoReqMsg', { activityId });
  // Two tokens on each boat, six in all: one of these bets is on the winner, whatever the ranking.
  for (const boatRefId of [1, 2, 3]) {
    friend.ask('CmdActivityDragonBoatGuessReqMsg', { activityId, boatRefId, wager: 2 });
  }

  // The limit is exclusive: in the very second of `betsEnd` a bet is already refused.
  clock.now = race.betsEnd * 1000;
  expect(() => friend.ask('CmdActivityDragonBoatGuessReqMsg', { activityId, boatRefId: 1 })).toThrow(
    '竞猜已截止',
  );
  await passTo(race.start);
  expect(lines()).toEqual(['青龙', '朱雀', '白虎'].map(name => `21:00 ${name}开始出发了`));
  // Broadcasts are shown without bets, so the label stays only because `River` keeps the bets it
  // knows.
  expect(ship(1).tm('竞猜信息').visible).toBe(true);
  const before = ship(0).x;
  // No news arrives in these two seconds, so the boat moves by its last speed alone. The distance
  // must match to within half a pixel.
  await clock.pass(2000);
  expect(ship(0).x - before).toBeCloseTo(2 * race.at(race.start)[0].speed!, 0);

  await passTo(race.end);
  // `ranking` lists boat ids from first to last, so a boat's place is its index plus 1. For
  // example, the ranking 2, 3, 1 gives the places 3, 1, 2 for the boats 1, 2, 3.
  const places = [1, 2, 3].map(boat => String(race.ranking.indexOf(boat) + 1));
  expect([state('ranking'), state('guessing')]).toEqual([places, ['0', '0', '0']]);
  expect(lastNews(friend).boatInfo.map(({ ranking }) => String(ranking))).toEqual(places);
  expect(lines().at(-1)).toContain('到达终点了');

  friend.ask('CmdHeartBeatReqMsg');
  await DI.ModelMgr.ModelDuanWu.CmdActivityDragonBoatRaceInfoReqMsg();
  const won = ({ player }: { player: LocalGame['player'] }) =>
    mailsOf(player).filter(({ title }) => title === '龙舟竞渡');
  // Each bet brings a mail of its own: one for the single bet of `game`, three for those of
  // `friend`.
  expect([won(game).length, won(friend).length]).toEqual([1, 3]);
  // The winnings are a whole multiple of the 11 tokens bet.
  expect(won(game)[0].goods[0].number % 11).toBe(0);
  expect(won(friend).flatMap(({ goods }) => goods)).toContainEqual({ refId: boatGoods.zongzi, number: 2 });
});

const { boats, incidents } = {
  boats: [{ refId: 1, name: '青龙' }],
  incidents: [{ refId: 1, desc: '{0}齐声击鼓，船速大增' }],
};

it.each<[event: Partial<CmdActivityDragonBoatEventInfo>, line: string | undefined]>([
  [{ eventType: 2 }, '16:00 青龙开始出发了'],
  [{ eventType: 3 }, '16:00 青龙到达终点了'],
  [{ eventRefId: 1 }, '16:00 青龙齐声击鼓，船速大增'],
  [{ eventRefId: 5, extraPram: 30 }, '16:00 青龙遭遇神秘旋涡，前进了30米'],
  [{ eventRefId: 5, extraPram: -30 }, '16:00 青龙遭遇神秘旋涡，后退了30米'],
  [{ eventRefId: 9 }, undefined],
  [{ eventType: 2, boatRefId: 4 }, undefined],
])('writes %o as %s', (event, line) => {
  // Each case replaces parts of this event. Type 1 is neither start nor finish, so the text
  // depends on `eventRefId`. The time is in seconds and reads 16:00 at UTC+8.
  const whole = { boatRefId: 1, eventType: 1, triggerTime: 1_800_000_000, ...event };
  expect(lineOf(whole as CmdActivityDragonBoatEventInfo, boats, incidents)).toBe(line);
});
