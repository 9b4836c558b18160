/*
 * Opens a server in the same process, builds up one player through direct gains and client
 * requests, and logs the client in with the result. All of it runs on import, through top-level
 * await, and the order counts: goods are gained before the requests that name them, with
 * `world.flush()` in between where a request needs ids of new goods. Importers then get a hero
 * read from the client's cache and three of the weapon ids.
 */
import { DI } from '#app/controller/di';
import { Currency, Item } from '#app/enum/goods';
import { HeroId } from '#app/enum/hero-id';
import { WeaponOperation } from '#app/game/hero/weapons/weapon-rules';
import { smithyGoods } from '#ref/shared/equip-goods';
import { rulesOf } from '#sandbox/core/rules-of';
import { updateHero } from '#sandbox/hero/heroes';
import { InProcessServer } from '#test/net/in-process-server';

const server = await InProcessServer.open({ rules: await rulesOf('hero') });
const { client } = server;
const { player, world } = client;
const pages = 200_467;

/** A player whose first hero has many skills, weapons and talents. */
player.role.level = 90;
player.gain([HeroId.zhaoYun, HeroId.zhugeLiang].map(refId => ({ refId, number: 1 })));
player.gain({ refId: Currency.gold, number: 1e9 });
player.gain({ refId: pages, number: 320 });
player.gain(
  [1_300_013, 1_300_023, 1_300_032, 1_300_041, 1_300_052, 1_300_061, 1_300_011, 1_300_022].map(refId => ({
    refId,
    number: 2,
  })),
);
/**
 * Takes the second to last hero record: `slice(-2)` gives the last two, and the destructuring
 * keeps the first of them.
 */
const [hero] = player.records.CmdMonsterVO.all().slice(-2);
updateHero(Object.assign(hero, { level: 190, star: 14, caste: 6 }), player);
world.flush();
const monsterId = hero.monsterUniqueId;
client.ask('CmdMonsterTacticsOnReqMsg', { monsterId, site: 0, tacticsRefId: 1_300_013 });
client.ask('CmdMonsterTacticsOnReqMsg', { monsterId, site: 1, tacticsRefId: 1_300_032 });
// Counting starts at level 1, so this asks for two upgrades of site 0, and the next loop for four
// of site 1.
for (let level = 1; level < 3; level++) client.ask('CmdMonsterTacticsLevelUpReqMsg', { monsterId, site: 0 });
for (let level = 1; level < 5; level++) client.ask('CmdMonsterTacticsLevelUpReqMsg', { monsterId, site: 1 });

const weapons = [2_900_003, 2_900_011, 2_900_012, 2_900_013, 2_900_014, 2_900_022, 2_900_021];
/**
 * The ids follow the order of the goods that `gain` returns. Later code relies on it: the first
 * two weapons are worn, the first one gets stars, and the first three are exported.
 */
const ids = (player.gain(weapons.map(refId => ({ refId, number: 1 }))).tlCmdGoods ?? []).map(({ id }) => id!);
player.gain([3_000_003, 3_000_011, Item.ironEssence].map(refId => ({ refId, number: 400 })));
world.flush();
for (const immortalsUniqueId of ids.slice(0, 2)) {
  const operatorType = WeaponOperation.bear;
  client.ask('CmdImmortalsUpOrDownReqMsg', { operatorType, immortalsUniqueId, monsterUniqueId: monsterId });
}
for (let star = 1; star < 4; star++) client.ask('CmdImmortalsStarUpReqMsg', { immortalsUniqueId: ids[0] });

player.gain({ refId: 200_468, number: 2000 });
// Each row holds a site, a number of level requests and a talent. Site 1 gets one request, the
// unlocking of 757001, and three more requests. Site 2 still gets one request, as the first stands
// outside the inner loop, but a talent of 0 skips the unlocking.
for (const [site, levels, talentRefId] of [
  [1, 4, 757_001],
  [2, 0, 0],
] as const) {
  client.ask('CmdMonsterTalentLevelUpReqMsg', { monsterId, site });
  if (talentRefId) client.ask('CmdMonsterTalentUnlockReqMsg', { monsterId, site, talentRefId });
  for (let level = 1; level < levels; level++) {
    client.ask('CmdMonsterTalentLevelUpReqMsg', { monsterId, site });
  }
}

/** Raises the hero's stars of fate. The second one gets all levels, and new attributes that aren't confirmed yet. */
for (const [type, heroes] of [
  [1, 1],
  [1, 1],
  [1, 2],
  [2, 1],
  [2, 1],
  [2, 2],
  [2, 2],
  [2, 3],
  [3, 1],
]) {
  // Gains the heroes that this step consumes and passes all their ids in one entry, so the row [2,
  // 3] sends three ids.
  const used = player.gain({ refId: HeroId.zhugeLiang, number: heroes }).tlCmdGoods!;
  world.flush();
  const stuff = [{ index: 0, monsterUniqueId: used.map(({ id }) => id!) }];
  client.ask('CmdMonsterAwakeReqMsg', { monsterUniqueId: monsterId, type, stuff });
}
player.gain({ refId: smithyGoods.washing, number: 86 });
client.ask('CmdMonsterAwakeAttrReforgeReqMsg', { monsterUniqueId: monsterId, type: 2 });

/** Logs the client in as this player. */
export function prepareArts(): void {
  server.activate();
}

prepareArts();
/**
 * Has to come after `prepareArts()`, since it reads the client's cache and not the server's
 * records.
 */
export const scholar = DI.CacheMgr.getCmdMonsterVO(monsterId)!;

await DI.ModelMgr.ModelHeroImmortals.enter();
await DI.ModelMgr.ModelHeroAwake.enter();

export const [lance, sword, spareWeapon] = ids;
