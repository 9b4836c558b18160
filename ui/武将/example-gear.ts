/*
 * Builds a player whose heroes wear different amounts of ornaments and gems, then logs the client
 * in and enters the two models for that gear. Helpers send the requests, and they name a hero by
 * his index in `team`, which also decides the exports: index 0 gets full gear, index 1 some, and
 * index 2 none. Goods are gained first, since the requests need their unique ids.
 */
import { DI } from '#app/controller/di';
import { FormationType } from '#app/enum/formation';
import { Currency } from '#app/enum/goods';
import { HeroId } from '#app/enum/hero-id';
import { GemOperation } from '#app/game/hero/gems/gem-operations';
import { gemGoods } from '#ref/shared/hero-gem-goods';
import { ornamentGoods } from '#ref/shared/hero-ornament-goods';
import { rulesOf } from '#sandbox/core/rules-of';
import { updateHero } from '#sandbox/hero/heroes';
import { InProcessServer } from '#test/net/in-process-server';

const { guanYu, zhangFei, zhugeLiang, ganNing } = HeroId;

const server = await InProcessServer.open({ rules: await rulesOf('hero', 'shop') });
const { client } = server;
const { player, world } = client;
const { records } = player;

const { gold, diamonds } = Currency;
const { whetstone, jade, charm } = ornamentGoods;
const { essence } = gemGoods;

/** A player who has unlocked all kinds of gear. */
player.role.level = 80;
player.gain([guanYu, zhangFei, zhugeLiang, ganNing].map(refId => ({ refId, number: 1 })));
const heroes = records.CmdMonsterVO.all();
// Levels fall by one for each record: the first hero gets 120, the second 119.
for (const [at, hero] of heroes.entries()) {
  updateHero(Object.assign(hero, { level: 120 - at, star: 9, caste: 5 }), player);
}
/**
 * The last six records in reverse, so the last record becomes `team[0]`. The first five take
 * locations 1 to 5 of the main formation, and a sixth stays outside it.
 */
const team = heroes.slice(-6).reverse();
const monsters = team.slice(0, 5).map(({ monsterUniqueId }, at) => {
  return { monsterUniqueId, playerId: player.id, location: at + 1 };
});
Object.assign(records.CmdFormationVO.get(FormationType.main), { monsters });
player.gain([gold, diamonds].map(refId => ({ refId, number: 1e8 })));
player.gain([ornamentGoods.coin, whetstone, jade, charm, essence].map(refId => ({ refId, number: 86_000 })));

/** Returns the unique ids of new goods. */
const gained = (...refIds: number[]): number[] =>
  (player.gain(refIds.map(refId => ({ refId, number: 1 }))).tlCmdGoods ?? []).map(({ id }) => Number(id));

// ---- Ornaments

/** A complete suit, and two pieces each of two others. */
const whole = gained(1907015, 1907025, 1907035, 1907045);
const pairs = gained(1902013, 1902023, 1911034, 1911044);
/**
 * `hero` is an index in `team`, not a unique id. One request is sent for each piece.
 */
const dressed = (hero: number, pieces: readonly number[]) =>
  pieces.map(decorationId =>
    client.ask('CmdDecorationUpOrDownReqMsg', { monsterUniqueId: team[hero].monsterUniqueId, decorationId }),
  );
world.flush();
dressed(0, whole);
dressed(1, pairs);
/**
 * Asks for `times` refinements, with the first item locked and the second one free. Without
 * `saves`, the last result stays unconfirmed.
 */
const refined = (decorationId: number, times: number, saves: boolean): void => {
  for (let time = 0; time < times; time++) {
    client.ask('CmdDecorationRefineReqMsg', { decorationId, items: [{ lock: true }, { lock: false }] });
  }
  if (saves) client.ask('CmdDecorationRefineSaveReqMsg', { decorationId });
};
for (const piece of [...whole, ...pairs]) refined(piece, 24, true);
// Runs after the saved refinements of all pieces, so `whole[0]` ends with a result that is still
// open. It is exported as `rolledPiece`, and `whole[1]`, which has none, as `settledPiece`.
refined(whole[0], 1, false);
for (const decorationId of whole) client.ask('CmdDecorationIntensifyReqMsg', { decorationId, item: true });
// Spare pieces that nobody wears. Their ids aren't needed, so the result is dropped.
gained(1901015, 1903014, 1902013, 1906113, 1904112, 1908211, 1901025, 1912043, 1910034);

// ---- Gems

const gems = gained(1800005, 1800104, 1800203, 1800014);
/**
 * Sends one upgrade request per level: 40 for the first hero and 14 for the second.
 */
const raise = (hero: number, levels: number): void => {
  const { monsterUniqueId } = team[hero];
  for (let level = 0; level < levels; level++) {
    client.ask('CmdGemstoneSystemUpgradeReqMsg', { monsterUniqueId });
  }
};
raise(0, 40);
raise(1, 14);
const set = (hero: number, gem: number, location: number) =>
  client.ask('CmdGemstonePutOnOrTakeOffReqMsg', {
    operatorType: GemOperation.putOn,
    gemstoneUniqueId: gem,
    monsterUniqueId: team[hero].monsterUniqueId,
    location,
  });
// Locations count from 1, so the four gems go to locations 1 to 4.
for (const [at, gem] of gems.entries()) set(0, gem, at + 1);
client.ask('CmdGemstoneRecastingReqMsg', { monsterUniqueId: team[0].monsterUniqueId, number: 2 });
set(1, gained(1800004)[0], 1);
gained(1800003, 1800003, 1800003, 1800013, 1800002, 1800001, 1800105, 1800114, 1800205, 1800213);

// The client must be logged in before the models are entered, so this can't wait for a caller of
// `prepareGear`.
server.activate();
await DI.ModelMgr.ModelDecoration.enter();
await DI.ModelMgr.ModelGem.enter();

/** Logs the client in as this player. */
export const prepareGear = (): void => server.activate();

/** Heroes with all, some and no gear. */
export const [armed, halfArmed, bare] = team.map(({ monsterUniqueId }) => monsterUniqueId);

/** Ornaments with and without new attributes that aren't confirmed yet. */
export const [rolledPiece, settledPiece] = whole;

/** Gem that the first hero wears. */
export const [wornGem] = gems;
