/*
 * Walks one player through simulated days and checks which buttons the bar shows, that displayed
 * buttons have table rows, and that events can be opened by command. The tests share one world,
 * client and clock, and the clock only moves forward, so each test starts where the one before it
 * stopped.
 */
import { expect, it } from 'vitest';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { TimeUtil } from '#app/utils/time-util';
import { day } from '#sandbox/core/durations';
import { rulesOf } from '#sandbox/core/rules-of';
import { rows } from '#sandbox/core/tables';
import { TestClient, testWorld } from '#sandbox/core/test-client';
import { countAction } from '#sandbox/task/actions';
import { buttonOf } from './activities';
import { runOf } from './runs';

/** Buttons that an experienced player no longer has, because all their rewards are claimed. */
const done = ['SIGN_IN_ACT', 'SUMMON_HUNDRED', 'RED_GIFT', 'baoshikuangchang'];
/**
 * Needs an exception because the four observed weeks begin only after the clock has jumped 35
 * days.
 */
const ofFirstWeeks = [
  'FIRST_CHARGE',
  'SEVEN_DAY_GOAL',
  'serverManeuver',
  'Enlighten',
  'ACT_SUPER_GOD',
  'SUMMON_CRAZY_THOUSAND',
  'RECHARGE_PREFERENCE',
  'QIAN_DAO_SONG_QIAN_CHONG',
];
const ofEvenings = 'Silk_Boss';
/** Number of permanent buttons that the bar also contains: the free gift and customer service. */
const services = 2;
const row = 6;

/**
 * This is noon in Beijing, and steps of whole days keep it at noon, so the daily look never falls
 * in an evening.
 */
let now = Date.UTC(2027, 0, 1, 4);
const world = testWorld({ rules: await rulesOf('*', '!people'), now: () => now });
const client = new TestClient(world).enterAsNewRole('玄德', { serverId: 3 });
const { records, role } = client.player;
const inRows = rows('functionActOpenRef').rows.filter(({ tip }) => !tip);

/** Returns the function names of all events and offers on the bar. */
function buttons(): string[] {
  client.ask('CmdProductInfoReqMsg');
  const told = inRows.filter(({ refId }) => records.CmdDisplayVO.find(refId)?.display);
  const events = records.CmdActivitySimpleVO.all().flatMap(
    ({ id }) => buttonOf(runOf(world, id).activity) ?? [],
  );
  // A set, because a button can be both in the display records and among the running activities,
  // and must count once.
  const names = new Set([...told.map(({ refId }) => eCARD_FUNCTION_TYPE[refId]), ...events]);
  return [...names].filter(name => !done.includes(name));
}

it('an experienced player has at most three rows of buttons, four at weekends, and gets every event within four weeks', () => {
  role.level = 200;
  countAction(client.player, 'recharge', 60);
  buttons();
  now += 35 * day;
  const found = new Set<string>();
  // The end is fixed before the first step, while the loop moves the shared clock itself.
  for (const end = now + 28 * day; now < end; now += day) {
    const today = buttons();
    for (const name of today) found.add(name);
    const isWeekend = [0, 6].includes(TimeUtil.time2Date(now).weekday);
    // That is 3 * 6 - 2 = 16 buttons on weekdays and 4 * 6 - 2 = 22 at weekends.
    const max = (isWeekend ? 4 : 3) * row - services;
    expect(today.length, `${new Date(now).toDateString()}: ${today}`).toBeLessThanOrEqual(max);
  }
  const events = inRows.filter(({ disappear }) => disappear).map(({ refId }) => eCARD_FUNCTION_TYPE[refId]);
  expect(events.filter(name => ![...found, ...done, ...ofFirstWeeks, ofEvenings].includes(name))).toEqual([]);
});

it('every button that the server displays has a table row', () => {
  // This button isn't on the bar, but on the left of the city.
  const { douYinDayReward: _, ...displays } = world.rules.displays;
  const found = rows('functionActOpenRef').rows.map(({ refId }) => eCARD_FUNCTION_TYPE[refId]);
  expect(Object.keys(displays).filter(name => !found.includes(name))).toEqual([]);
});

it('the GM console opens events at any time', () => {
  // Events that the calendar already shows on this date are left out, since opening them would
  // prove nothing.
  const closed = (['WUSHENJIANGLIN', 'WineHero', 'offline', 'godbeast', 'DuanWu'] as const).filter(
    name => !buttons().includes(name),
  );
  // Keeps the test from passing on an empty or tiny list.
  expect(closed.length).toBeGreaterThan(2);
  for (const name of closed) {
    // The enum maps both ways: here the name gives the number that the command takes.
    client.ask('CmdSystemGmSubmitReqMsg', { cmd: `event ${eCARD_FUNCTION_TYPE[name]} 2` });
  }
  expect(buttons()).toEqual(expect.arrayContaining(closed));
  // A run opened for 2 days counts from the start of today, so at noon two days later it has been
  // over for half a day.
  now += 2 * day;
  expect(closed.filter(name => buttons().includes(name))).toEqual([]);
});
