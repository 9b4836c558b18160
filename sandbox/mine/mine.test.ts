/*
 * Tests the mine through a test client whose clock the tests set themselves. A test moves `now`
 * and sends a request, and the bots then act up to that moment; fights, occupations and incomes
 * are also called directly. Each test starts with a new world, so nothing carries over. The clock
 * runs in milliseconds, while the mine's functions take seconds.
 */
import { beforeEach, expect, it } from 'vitest';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { numbers } from '#ref/shared/curves';
import { eligiblePlayers } from '#sandbox/contests/rivals';
import { hour, secondsPerHour } from '#sandbox/core/durations';
import type { Player } from '#sandbox/core/player';
import { rulesOf } from '#sandbox/core/rules-of';
import { getRow } from '#sandbox/core/tables';
import { enterAsNewRole, type TestClient } from '#sandbox/core/test-client';
import { strengthen } from '#test/net/strengthen';
import { occupy } from './captures';
import { attack } from './fights';
import { incomeOf, updateIncomes } from './incomes';
import { minerOf } from './miners';
import { holdsOf, isSpecial, minesOf, ownMine, siteOf } from './mines';
import { mine } from './season';

const coins = 1_502_350;
/**
 * Takes a day and time in January at UTC+8, so results don't depend on the machine's time zone.
 * The 11th is a Monday, the day on which a season starts.
 */
const at = (date: string) => Date.parse(`2027-01-${date}+08:00`);

const rules = await rulesOf('mine', 'people', 'mail');
let now: number;
let client: TestClient;
let player: Player;

beforeEach(() => {
  now = at('11T10:00');
  // The clock is passed as a function, so that assigning `now` later also moves the time of the
  // world that exists already.
  client = enterAsNewRole({ rules, now: () => now });
  player = client.player;
  player.role.level = 60;
  client.ask('CmdMineInfoReqMsg');
});

/**
 * Read anew at each call, because beforeEach replaces the player and the world.
 */
const season = () => mine.at(player.world).season;
/**
 * The tests rely on the order of this list: the strongest bot comes first, the weakest last.
 */
const bots = () =>
  eligiblePlayers(player.world, eCARD_FUNCTION_TYPE.baoshikuangchang).filter(each => each !== player);

it('Bots spread over the levels by power, and none holds two mines', () => {
  now = at('14T10:00');
  client.ask('CmdMineInfoReqMsg');
  const holds = holdsOf(season());
  const owners = holds.map(({ hold }) => hold.owner);
  // The set drops repeated owners, so equal sizes mean that none holds two mines. The minimum of
  // 20 keeps this from passing with hardly any mines held.
  expect([new Set(owners).size, owners.length > 20]).toEqual([owners.length, true]);
  const [strongest] = bots();
  const levels = holds.map(({ id }) => siteOf(id).level);
  expect([Math.min(...levels) <= 3, Math.max(...levels) >= 13]).toEqual([true, true]);
  expect(siteOf(ownMine(season(), strongest)?.id ?? holds[0].id).level).toBeGreaterThan(10);
});

it('The weakest bot with access can defeat guards of the first level, but not of the last', () => {
  const weakest = bots().at(-1)!;
  // Attacks up to three mines of zone 3 that nobody holds, so the opponents are guards and not
  // other bots. The filter runs over the whole list before the first attack.
  const tries = (level: number) =>
    minesOf(3, level)
      .slice(0, 3)
      .filter(id => !season().holds[id])
      .map(id => attack(weakest, season(), id)?.winPlayerId === weakest.id);
  expect(tries(1)).toContain(true);
  expect(tries(15)).not.toContain(true);
});

it.each([
  ['on a common day', '12T08:00', false, 1],
  ['in the carnival', '15T08:00', false, 1.5],
  ['at a special level', '12T08:00', true, 1.3],
])('The income of a mine %s is what the table says, times a factor', (_when, start, special, share) => {
  now = at(start);
  client.ask('CmdMineInfoReqMsg');
  const level = numbers(1, 15).find(each => isSpecial(season(), { zone: 1, level: each }) === special)!;
  occupy(player, season(), minesOf(1, level)[0], now / 1000);
  // The expected amount is the table's full reward, so nine hours have to reach the collection
  // limit: then the shares of all steps add up to 1, and only the bonus factor remains.
  updateIncomes(player.world, season(), now / 1000 + 9 * secondsPerHour);
  const income = incomeOf(season(), player.id).find(({ refId }) => refId === coins)!;
  const promised = getRow('mineLevelRef', level).tipsReward.find(({ refId }) => refId === coins)!;
  // Rounds in the same way as incomeOf. Adding many fractions can end just below a whole number,
  // as ten times 0.1 gives 0.9999999999999999, and the small addition keeps that from losing a
  // coin.
  expect(income.number).toBe(Math.floor(promised.number * share + 1e-6));
});

it('A player who loses a mine moves one level down; from the first level, the player has to leave', () => {
  const robber = bots()[0];
  // Makes the player so weak that the robber wins both fights.
  strengthen(player, 1e-4);
  occupy(player, season(), minesOf(3, 2)[0], player.world.seconds);
  attack(robber, season(), minesOf(3, 2)[0]);
  const refuge = ownMine(season(), player)!;
  expect(siteOf(refuge.id)).toMatchObject({ zone: 3, level: 1 });
  // There is no level below the first, so this second defeat leaves the player without a mine.
  attack(robber, season(), refuge.id);
  expect(ownMine(season(), player)).toBeUndefined();
  const words = minerOf(player).notes.map(({ text }) => text);
  expect(words).toEqual([
    expect.stringContaining('退到【1级矿脉】中继续采集!'),
    expect.stringContaining('本次采集获得'),
  ]);
});

it('A bot that lost a mine to the player takes revenge', () => {
  const robbed = bots().at(-1)!;
  const id = minesOf(1, 1)[0];
  occupy(robbed, season(), id, player.world.seconds);
  strengthen(player, 1e4);
  attack(player, season(), id);
  expect(season().grudges).toMatchObject([{ by: robbed.id, against: player.id }]);
  now += 2 * hour;
  // This request doesn't enter the mine itself; the bots act in afterRequest, which carries out
  // the planned revenge and removes the grudge.
  client.ask('CmdMineInfoReqMsg');
  expect(season().grudges).toEqual([]);
  const revenge = minerOf(player).notes.find(({ link }) => link?.targetPlayerId === robbed.id);
  expect(revenge?.text).toContain('【防守成功】');
});
