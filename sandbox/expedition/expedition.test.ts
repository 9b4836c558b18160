/*
 * Sends expedition requests through a test client and checks the replies, refusals and weekly
 * refill. Each test gets a fresh role that has already entered land 1. The tests move the clock by
 * adding to `now`. Helpers write to `journey.done` directly, so that walking and battles can be
 * skipped while the click itself still goes through the real handlers.
 */
import { beforeEach, expect, it } from 'vitest';
import { ExpeditionGridEvent } from '#app/enum/expedition';
import { HeroId } from '#app/enum/hero-id';
import { day, hour, minute } from '#sandbox/core/durations';
import { rulesOf } from '#sandbox/core/rules-of';
import { enterAsNewRole, type TestClient } from '#sandbox/core/test-client';
import { expeditionOf, expeditionTeam } from './journey';
import { landOf } from './land';

const { liaoHua, dianWei } = HeroId;

const land = 1;
const badge = 1_700_001;
const rules = await rulesOf('expedition', 'hero-badge');

/**
 * The refill is due on a Monday, which is three days after this date.
 */
const friday = Date.parse('2027-01-15T16:00+08:00');
let now: number;
let client: TestClient;

beforeEach(() => {
  now = friday;
  client = enterAsNewRole({ rules, now: () => now });
  // Must precede the select request, because `startJourney` checks the land's opening conditions.
  client.player.role.level = 60;
  client.ask('CmdEpicSelectReqMsg', { refId: land });
});

const { itemBox, buff, wuguan, monster } = ExpeditionGridEvent;
/**
 * Reads the land's fixed events, not the player's progress, so completed events are still listed.
 */
const eventsOf = (kind: number) => landOf(land).events.filter(({ event }) => event.model === kind);

type LandEvent = ReturnType<typeof eventsOf>[0];

const dealWith = ({ place: position, event }: LandEvent, id?: number) =>
  client.ask('CmdEpicEventClickReqMsg', {
    position,
    item: { eventRefId: event.refId, status: 1, index: 0 },
    id,
  });

/** Clicks the first event of a kind on the player's way. */
const click = (kind: number, id?: number) =>
  dealWith(eventsOf(kind).toSorted((one, other) => other.place.y - one.place.y)[0], id);

/** Opens all chests, regardless of how the player reaches them. */
function emptyLand() {
  const { journey } = expeditionOf(client.player);
  const chests = eventsOf(itemBox);
  const isChest = (id: number) => chests.some(({ event }) => event.refId === id);
  // Everything but the chests counts as completed, so neither enemies nor gates bar the way.
  // `flatMap` drops the chests by returning an empty array for them.
  journey.done = landOf(land).events.flatMap(({ event }) => (isChest(event.refId) ? [] : event.refId));
  // The land's completion reward is added to the reply for the last chest, so only that reply's
  // goods are returned.
  return chests.map(chest => dealWith(chest).reward!.tlCmdGoods.map(({ refId }) => refId)).at(-1);
}

it("refills a land's chests on the Monday after all were opened", () => {
  const progress = () => client.ask('CmdEpicInfoReqMsg').info.stages[0];
  now += hour;
  expect(emptyLand()).toContain(badge);
  expect(progress()).toMatchObject({ complete: true, itemBox: { length: 7 } });
  now += 3 * day;
  // `isPassed` outlives the refill, so the land stays complete while its list of opened chests is
  // empty.
  expect(progress()).toEqual({ refId: land, complete: true, itemBox: [] });
  // Not refused as a second journey, because the refill has sent the player home.
  client.ask('CmdEpicSelectReqMsg', { refId: land });
  now += minute;
  expect(emptyLand()).toContain(badge);
  const { passNumber, myPass } = client.ask('CmdEpicStageInfoReqMsg', { stageRefId: land });
  // Both completions belong to one player and count once. The first took an hour and the second a
  // minute, since the refill also resets the start time.
  expect([passNumber, myPass!.timeConsuming]).toEqual([1, minute]);
});

/** Removes all enemies. */
function clearWay(): void {
  const { journey } = expeditionOf(client.player);
  journey.done.push(...eventsOf(monster).map(({ event }) => event.refId));
}

it('chests can only be opened once, even on another journey', () => {
  expect(click(itemBox).reward?.tlCmdGoods).toHaveLength(2);
  // `click` picks the same chest again, because it sorts the land's fixed events.
  expect(() => click(itemBox)).toThrow('事件已结束');
  client.ask('CmdEpicExitReqMsg');
  const { info } = client.ask('CmdEpicSelectReqMsg', { refId: land });
  expect(info.stages).toEqual([{ refId: land, complete: false, itemBox: [expect.anything()] }]);
  // The new journey starts with the chests found earlier in its `done` list.
  expect(() => click(itemBox)).toThrow('事件已结束');
});

// The requests are wrapped in functions because `client` is not set until `beforeEach` runs, after
// this table is built.
it.each([
  ['a second journey', () => client.ask('CmdEpicSelectReqMsg', { refId: land }), '请先退出当前关卡'],
  ['an event behind enemies', () => click(wuguan, liaoHua), '距离太远'],
  [
    'a step into the water',
    () => client.ask('CmdEpicMoveReqMsg', { position: { x: 1, y: 31 } }),
    '此处无法通行',
  ],
])('refuses %s', (_case, ask, reason) => {
  expect(ask).toThrow(reason);
});

it.each([
  ['a gift that nobody offers', buff, 99, '请先选择一项赐福'],
  ['a guest who is not there', wuguan, dianWei, '请先选择1名武将'],
])('refuses %s', (_case, kind, id, reason) => {
  // Without this, the distance check would refuse the click before the choice is examined.
  clearWay();
  expect(() => click(kind, id)).toThrow(reason);
});

it("guest heroes can fight like the player's own, but only on the journey", () => {
  clearWay();
  click(wuguan, liaoHua);
  const [guest] = client.ask('CmdEpicPlayerMonsterReqMsg').friendSupport;
  expect([guest.monsterRefId, guest.playerId]).toEqual([liaoHua, client.player.id]);
  const line = (teamRefId: number) => ({
    teamRefId,
    monsters: [
      { monsterUniqueId: guest.monsterUniqueId, playerId: client.player.id, location: 1, self: false },
    ],
  });
  const save = (team: number) =>
    client.ask('CmdMonsterFormationReqMsg', { info: line(team), power: 0, type: 0 });
  save(expeditionTeam);
  // A guest is accepted in the expedition team but unknown to other teams.
  expect(() => save(1)).toThrow('武将不存在');
  client.ask('CmdEpicExitReqMsg');
  expect(client.ask('CmdEpicPlayerMonsterReqMsg').friendSupport).toEqual([]);
});
