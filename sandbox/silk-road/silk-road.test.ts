/*
 * Tests the caravan road through a simulated client, whose world reads its time from the shared
 * variable `now`. A test moves time by changing `now`, and a heartbeat request then lets the world
 * act on it. Some tests call the road functions directly, to control the start of a caravan or the
 * moment of its arrival. `beforeEach` builds a new world, client and log, so no state passes from
 * one test to the next.
 */
import { beforeEach, expect, it } from 'vitest';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { Currency } from '#app/enum/goods';
import type { CmdSilkFriendSelectBC } from '#app/generated/messages';
import { eligiblePlayers } from '#sandbox/contests/rivals';
import { minute } from '#sandbox/core/durations';
import { rulesOf } from '#sandbox/core/rules-of';
import { enterAsNewRole, messagesOf, type TestClient, testWorld } from '#sandbox/core/test-client';
import { mailsOf } from '#sandbox/mail/mails';
import { befriend } from '#sandbox/people/friends';
import { rob, sendCaravan, targetsOf, unloadArrived } from './caravans';
import { type Caravan, road } from './road';
import { silk } from './season';
import { leastCrowdedTrack } from './tracks';
import { traderOf, walksLeft } from './traders';

const rules = await rulesOf('silk-road', 'people', 'mail');
const { gold, diamonds } = Currency;

/**
 * The world gets this through a closure, so an assignment takes effect at once, without a new
 * client.
 */
let now: number;
let client: TestClient;
let logged: unknown[];

beforeEach(() => {
  // Half past seven in the evening, UTC+8. The gold camel is still closed at this time, which one
  // refusal below relies on, but opens within the following 75 minutes.
  now = Date.parse('2027-01-15T19:30:00+08:00');
  logged = [];
  // The callback keeps only the first argument of a log call, so `logged` holds the message
  // without any details passed after it.
  client = enterAsNewRole({ rules, now: () => now, log: text => logged.push(text) });
  // The road is locked at a new role's level, as the test with the quiet client shows, so this
  // comes before the first request.
  client.player.role.level = 60;
  client.player.gain({ refId: diamonds, number: 1000 });
  client.ask('CmdHeartBeatReqMsg');
});

/** Advances the time minute by minute, with a request in each. */
function pass(minutes: number): void {
  // Single steps give the world a chance to act in each minute. One big jump would skip the
  // moments in between.
  for (let passed = 0; passed < minutes; passed++) {
    now += minute;
    client.ask('CmdHeartBeatReqMsg');
  }
}

it('Bots send and rob caravans and defeat a gold camel within an hour', () => {
  const { world } = client.player;
  expect(eligiblePlayers(world, eCARD_FUNCTION_TYPE.silkroad).length).toBeGreaterThan(35);
  const { season } = silk.at(world);
  // Caravans leave the road when they arrive, so each quarter's snapshot is collected here. The id
  // as key counts a caravan once, even if it is seen in two quarters.
  const seen = new Map<number, Caravan>();
  for (let quarter = 0; quarter < 5; quarter++) {
    pass(15);
    const { caravans } = road(world);
    expect(caravans.length).toBeGreaterThan(15);
    for (const caravan of caravans) seen.set(caravan.id, caravan);
    // Caravans have times in seconds, `now` is in milliseconds. The end is exclusive: a caravan
    // that ends at this very second must already be unloaded.
    expect(caravans.every(({ start, end }) => start <= now / 1000 && now / 1000 < end)).toBe(true);
  }
  const all = [...seen.values()];
  const robbed = all.filter(({ isRobbed }) => isRobbed);
  expect([new Set(all.map(({ owner }) => owner)).size > 15, robbed.length > 0]).toEqual([true, true]);
  expect([season.hunt.kills > 0, Object.keys(season.transported).length > 10]).toEqual([true, true]);
});

it('The suggested caravans belong to players of similar power', () => {
  const { player, world } = client;
  const powerOf = (id: number) => world.findPlayer(id)!.role.power;
  const [weakest] = targetsOf(player).toSorted((one, other) => powerOf(one.owner) - powerOf(other.owner));
  // Puts the player at the lower end of the power range, so a list by similar power has to leave
  // out the strongest owner.
  player.role.power = powerOf(weakest.owner);
  const { camel } = client.ask('CmdSilkCamelListCSReqMsg');
  const strongest = Math.max(...targetsOf(player).map(({ owner }) => powerOf(owner)));
  expect(camel.every(({ playerId }) => powerOf(playerId) < strongest)).toBe(true);
});

it('A caravan takes the track without slower ones ahead', () => {
  // The new journey starts at 1000, when a slow caravan is 0.11 of the way ahead, and ends 0.69
  // ahead of it. The distance is below 0.1 during 0.2 / 0.8 of 1800 seconds, so each slow track
  // has an overlap of 450 seconds. The quick one keeps a lead of 500 / 1800 = 0.28, so track 8 has
  // no overlap.
  const slow = [1, 2, 3, 4, 5, 6, 7].map(line => ({ line, start: 0, end: 9000 }));
  const quick = { line: 8, start: 500, end: 2300 };
  const caravans = [...slow, quick] as Caravan[];
  expect(leastCrowdedTrack(caravans, { start: 1000, end: 2800 })).toBe(8);
});

it('The road stays empty until the player has unlocked it', () => {
  // A second client with its own world. Its role keeps the starting level.
  const quiet = enterAsNewRole({ rules, now: () => now });
  quiet.ask('CmdHeartBeatReqMsg');
  expect(road(quiet.world).caravans).toEqual([]);
  expect(() => quiet.ask('CmdSilkCamelWalkCSReqMsg')).toThrow('功能未开启');
});

it('Goods are delivered to an offline player, even after a restart of the server', () => {
  const { player } = client;
  Object.assign(traderOf(player), { level: 3 });
  client.ask('CmdSilkCamelWalkCSReqMsg');
  const before = player.count(gold);
  // The round trip through JSON keeps plain data only, as a saved game would.
  const saved = JSON.parse(JSON.stringify(player.world));
  // The caravan's arrival falls between the two worlds: the old one gets no more requests, and the
  // new one is created after it.
  now += 61 * minute;
  const world = testWorld({ rules, now: () => now, saved });
  // The new world has its own player object, so the gold has to be read from this one. `player`
  // still belongs to the old world.
  const again = world.findPlayer(player.id)!;
  unloadArrived(world, silk.at(world).season, world.seconds);
  expect(again.count(gold) - before).toBeGreaterThanOrEqual(45_000);
  expect(traderOf(again).notes[0].text).toContain('三品商队');
});

it("A failed delivery doesn't stop the others", () => {
  const { player, world } = client;
  const [broken, sound] = [sendCaravan(player, 1), sendCaravan(player, 1)];
  // The grade is spoiled after sending, so the caravan starts normally and only its delivery
  // fails. It was sent before the sound one.
  broken.level = 99;
  const before = player.count(gold);
  unloadArrived(world, silk.at(world).season, sound.end);
  expect(player.count(gold)).toBeGreaterThan(before);
  expect(logged).toEqual([`Something is wrong with caravan ${broken.id}:`]);
});

it('A robbed caravan loses a tenth of its goods, and the log has a link for revenge', () => {
  const { player, world } = client;
  const { season } = silk.at(world);
  // Started 700 seconds ago, so the caravan is well on its way when it is robbed.
  const caravan = sendCaravan(player, 2, { start: world.seconds - 700 });
  const robber = eligiblePlayers(world, eCARD_FUNCTION_TYPE.silkroad)[0];
  rob(robber, caravan, season);
  expect(caravan.isRobbed).toBe(true);
  const [{ refId, extra }] = client.ask('CmdSilkRecordListReqMsg').record;
  // The 1 is `RoadEvent.robbed`.
  expect([refId, !!extra]).toEqual([1, true]);
  const before = player.count(gold);
  unloadArrived(world, season, caravan.end);
  // Nine tenths of 30,000. The count before was taken after the robbery, so the difference is the
  // delivery alone.
  expect(player.count(gold) - before).toBe(27_000);
  // Without caravans of the robber on the road, the challenge with id 0 can only be meant for the
  // robber himself.
  road(world).caravans = road(world).caravans.filter(({ owner }) => owner !== robber.id);
  expect(client.ask('CmdSilkCamelChallengeCSReqMsg', { targetPlayerId: robber.id, id: 0 }).status).toBe(1);
});

it.each([
  [
    'more transports than there are',
    () => {
      // The limit is three transports, so the first three must succeed and the fourth is refused.
      for (let times = 0; times < 4; times++) client.ask('CmdSilkCamelWalkCSReqMsg');
    },
    '运输剩余次数不足，请等待恢复',
  ],
  [
    'a better grade than the best',
    () => {
      traderOf(client.player).level = 6;
      client.ask('CmdSilkCamelLevelUpReqMsg');
    },
    '已达最高品质',
  ],
  [
    'his own caravan',
    () => {
      const { id } = sendCaravan(client.player, 1, { start: client.world.seconds - 700 });
      client.ask('CmdSilkCamelChallengeCSReqMsg', { targetPlayerId: client.player.id, id });
    },
    '不能拦截自己的商队',
  ],
  [
    'a caravan that he escorts',
    () => {
      const { player, world } = client;
      const [owner] = eligiblePlayers(world, eCARD_FUNCTION_TYPE.silkroad);
      const caravan = sendCaravan(owner, 6, { start: world.seconds - 700, guard: player.id });
      // The list already hides the caravan, but a client can still send its id, so the request
      // must refuse it too.
      expect(targetsOf(player)).not.toContain(caravan);
      client.ask('CmdSilkCamelChallengeCSReqMsg', { targetPlayerId: owner.id, id: caravan.id });
    },
    '不能拦截自己护送的商队',
  ],
  [
    'a caravan that is gone',
    () => {
      client.ask('CmdSilkCamelChallengeCSReqMsg', { targetPlayerId: 1, id: 1 });
    },
    '商队已消失,请刷新',
  ],
  [
    'more robberies than he has',
    () => {
      for (let times = 0; times < 6; times++) {
        // Reads the targets anew in each round, as a robbery may change them.
        const [{ id, owner }] = targetsOf(client.player);
        client.ask('CmdSilkCamelChallengeCSReqMsg', { targetPlayerId: owner, id });
      }
    },
    '拦截次数不足',
  ],
  ['the gold camel by day', () => client.ask('CmdSilkBossChallengeCSReqMsg'), '黄金骆驼未开启'],
  [
    'a stranger as his guard',
    () => {
      client.ask('CmdSilkFriendSelectReqMsg', {
        friendPlayerId: eligiblePlayers(client.world, eCARD_FUNCTION_TYPE.silkroad)[0].id,
      });
    },
    '对方不是您的好友',
  ],
])('refuses %s', (_what, action, text) => {
  // The table is built before `beforeEach` runs, so its actions may use `client` only inside their
  // functions.
  expect(action).toThrow(text);
});

it('Bots ask befriended players for escorts', () => {
  const { player, world } = client;
  // Any bot may be the one that asks, so all of them become friends.
  for (const friend of eligiblePlayers(world, eCARD_FUNCTION_TYPE.silkroad)) {
    if (friend !== player) befriend(player, friend);
  }
  // `splice(0)` empties the batches, so each call searches only what has arrived since the last
  // one.
  const asked = () =>
    client.batches
      .splice(0)
      .flatMap(messagesOf)
      .find(({ name }) => name === 'CmdSilkFriendSelectBC');
  let request = asked();
  for (let minutes = 0; !request && minutes < 120; minutes++) {
    pass(1);
    request = asked();
  }
  const { friendPlayerId } = request!.message as CmdSilkFriendSelectBC;
  client.ask('CmdSilkFriendSelectOperateReqMsg', { friendPlayerId, agree: true });
  expect(road(world).caravans.find(({ guard }) => guard === player.id)?.owner).toBe(friendPlayerId);
});

it('A transport is restored every two hours, and the week ends with rewards by mail', () => {
  const { player } = client;
  client.ask('CmdSilkCamelWalkCSReqMsg');
  client.ask('CmdSilkCamelWalkCSReqMsg');
  // No request is needed here, because `walksLeft` works out the restoration when it is called.
  // Two of three transports are used, so one is left until the full 120 minutes have passed.
  now += 119 * minute;
  expect(walksLeft(player)).toBe(1);
  now += minute;
  expect(walksLeft(player)).toBe(2);
  // One minute into Monday. The heartbeat after it makes the world close the week.
  now = Date.parse('2027-01-18T00:01:00+08:00');
  client.ask('CmdHeartBeatReqMsg');
  expect(mailsOf(player).map(({ title }) => title)).toContain('丝路运输排名奖励');
});
