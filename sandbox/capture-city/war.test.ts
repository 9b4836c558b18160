/*
 * Runs one client through a simulated week of the city war and on into later weeks. The tests
 * share the client, its world and one clock, and each starts from the state the previous ones
 * left: the fights viewed in the third test come from the hour played in the first. They therefore
 * need to run in this order and with the clock moving forward. Time passes only when a test sets
 * the clock, and the war catches up when a request or `warAt` asks for it.
 */
import { expect, it } from 'vitest';
import type { CmdCityBC } from '#app/generated/messages';
import { day, hour, minute } from '#sandbox/core/durations';
import { rulesOf } from '#sandbox/core/rules-of';
import { enterAsNewRole, messagesOf } from '#sandbox/core/test-client';
import { mailsOf } from '#sandbox/mail/mails';
import { clock } from '#test/headless/clock';
import { isBase } from './land';
import { camps } from './season';
import { warAt } from './war';

/**
 * Takes day and time in January 2027 at UTC+8. The 13th is a Wednesday, and the 17th is the Sunday
 * on which the war ends.
 */
const at = (date: string) => Date.parse(`2027-01-${date}+08:00`);

const client = enterAsNewRole({
  rules: await rulesOf('capture-city', 'people', 'mail'),
  now: () => clock.now,
});
const { player, world } = client;
player.role.level = 60;

/** Advances the clock while the client sends heartbeats. Returns all city messages that it has received. */
function pass(time: number) {
  // Emptying the array in place drops earlier batches, so the result covers just this period.
  client.batches.length = 0;
  // An hour takes 240 heartbeats. The clock moves after each request, so the last one is sent 15
  // seconds before the end.
  for (let end = clock.now + time; clock.now < end; clock.now += 15_000) client.ask('CmdHeartBeatReqMsg');
  const told = client.batches.flatMap(messagesOf).filter(({ name }) => name === 'CmdCityBC');
  return told.flatMap(({ message }) => (message as CmdCityBC).tlCmdCity);
}

it('forty bots march, attack and build for an hour, and clients are notified', () => {
  clock.now = at('13T20:00');
  client.ask('CmdCityInfoCSReqMsg');
  const { season } = warAt(world);
  expect(season.teams.filter(({ player: id }) => id !== player.id)).toHaveLength(40);
  // The simulation changes the season in place, so the comparison needs a deep copy.
  const before = structuredClone(season);
  const news = pass(hour);

  const { season: after } = warAt(world);
  const changed = Object.keys(after.cities).filter(
    city => after.cities[Number(city)].camp !== before.cities[Number(city)].camp,
  );
  expect(changed.length).toBeGreaterThan(3);
  expect(new Set(news.map(({ refId }) => refId)).size).toBeGreaterThan(20);
  expect(news.some(({ status }) => status === 2)).toBe(true);
  expect(after.teams.some(({ city }, army) => city !== before.teams[army].city)).toBe(true);
  for (const { camp } of camps) {
    expect(after.points[camp]).toBeGreaterThan(before.points[camp]);
    // Bases can't be captured.
    expect(
      Object.entries(after.cities).some(([city, state]) => isBase(Number(city)) && state.camp === camp),
    ).toBe(true);
  }
  // The log stores seconds, the clock milliseconds.
  expect(after.log[0].time * 1000).toBeGreaterThan(clock.now - 10 * minute);
});

it('viewers are notified of changes one by one', () => {
  client.ask('CmdCityInfoCSReqMsg');
  let moments = 0;
  for (let second = 0; second < 120; second++) {
    clock.now += 1000;
    client.batches.length = 0;
    // Calls the connection's timer directly, as no request is sent in these two minutes.
    player.connection!.onSecond();
    moments += client.batches.length;
  }
  // More often than with heartbeats, which are sent every 15 seconds.
  expect(moments).toBeGreaterThan(120 / 15);
});

it('players can view the fights of a siege', () => {
  const city = Object.entries(warAt(world).season.cities).find(([, { fights }]) => fights.length)!;
  const pages = {
    atkPageNum: 1,
    atkPageSize: 4,
    defPageNum: 1,
    defPageSize: 4,
    recordPageNum: 1,
    recordSize: 3,
  };
  const { cmdCityBattleRecord: fights } = client.ask('CmdCityPlayerListCSReqMsg', {
    cityRefId: Number(city[0]),
    ...pages,
  });
  const { report } = client.ask('CmdGetBattleReportReqMsg', { battleId: fights[0].battleId });
  expect(report.leftBattleInfo.playerInfo.name).toBe(fights[0].atkPlayerName);
});

it('the war ends on Sunday evening with rewards, and a new one begins on Monday', () => {
  const { season } = warAt(world);
  // This many kills should put the player first, which the mail's text confirms below.
  season.fame[player.id] = { kills: 10_000, damage: 1 };
  const army = season.teams.find(team => team.player === player.id)!;
  // Pride above zero shows that the pause resets it. `army` stays valid, because the reset changes
  // the same team object.
  army.pride = 3;
  clock.now = at('17T22:00');
  // The first request after 22:00 also settles the war, before the checks below.
  expect(client.ask('CmdCityInfoCSReqMsg').cmdCityActivity!.endTime).toBe(-1);
  expect(() => client.ask('CmdCityMarchToCSReqMsg', { cityRefId: 9, formationType: 36, route: [9] })).toThrow(
    '攻城战准备中',
  );
  // Refuses purchases that would be lost on Monday.
  expect(() => client.ask('CmdCityWallCSReqMsg', { cityRefId: 14, times: 1 })).toThrow('攻城战准备中');
  expect(army.pride).toBe(0);
  const mails = mailsOf(player).filter(({ title }) => title.startsWith('攻城'));
  expect(mails.map(({ title }) => title)).toEqual(['攻城阵营奖励', '攻城击杀奖励', '攻城伤害奖励']);
  expect(mails[1].content).toContain('第1名');
  clock.now = at('18T00:00');
  expect(client.ask('CmdCityInfoCSReqMsg').cmdCityActivity!.endTime * 1000).toBe(at('24T22:00'));
  expect(warAt(world).season.fame[player.id]).toBeUndefined();
});

it('players can enter the war after many weeks without players', () => {
  // Fifty days are seven weeks and one day, so this is a Tuesday, when a war is running and has an
  // end time.
  clock.now = at('18T00:00') + 50 * day;
  const { cmdCityActivity } = client.ask('CmdCityInfoCSReqMsg');
  expect(cmdCityActivity!.endTime * 1000).toBeGreaterThan(clock.now);
});
