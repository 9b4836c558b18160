/*
 * Prepares a player with horses on an in-process server and exports what the examples of the
 * stable show. It runs once, on import, and its order matters: records are filled first, then
 * requests are sent as a client would, then the client's models are loaded, and last the exports
 * are read from the client's cache. The examples share this one player, so a change here shows in
 * all of them.
 */
import { DI } from '#app/controller/di';
import { FormationType } from '#app/enum/formation';
import { Currency } from '#app/enum/goods';
import { HeroId } from '#app/enum/hero-id';
import { racecoursePoolId } from '#app/enum/summon';
import { horseGoods } from '#ref/shared/battle-horse-goods';
import { changed, createHorse } from '#sandbox/battle-horse/handlers-stable';
import { rulesOf } from '#sandbox/core/rules-of';
import { updateHero } from '#sandbox/hero/heroes';
import { InProcessServer } from '#test/net/in-process-server';

/**
 * Rules are loaded for these areas alone; a request from another area needs its name added here.
 */
const server = await InProcessServer.open({ rules: await rulesOf('battle-horse', 'summon', 'people') });
const { player, world } = server.client;
const { records } = player;

const [redHare, whiteMoon, shadow, yellowHoof] = [2500001, 2500005, 2500003, 2500006];
const { fodder, grain, lasso, spirit } = horseGoods;

/** A player whose team has horses, with more in the stable. */
player.role.level = 60;
player.gain([HeroId.guanYu, HeroId.zhangFei].map(refId => ({ refId, number: 1 })));
/**
 * Must yield at least six heroes: the first five form the team, and heroes[5] becomes `walker`.
 */
const heroes = records.CmdMonsterVO.all();
for (const [at, hero] of heroes.entries()) {
  // Object.assign changes the record itself and returns it. Levels fall from 90 by one per hero,
  // so no two are equal.
  updateHero(Object.assign(hero, { level: 90 - at, star: 8, caste: 4 }), player);
}
/**
 * Locations count from 1, array positions from 0.
 */
const team = heroes.slice(0, 5).map(({ monsterUniqueId }, at) => {
  return { monsterUniqueId, playerId: player.id, location: at + 1 };
});
Object.assign(records.CmdFormationVO.get(FormationType.main), { monsters: team });
player.gain([
  { refId: Currency.diamonds, number: 26_800 },
  { refId: fodder, number: 3260 },
  { refId: grain, number: 320 },
  { refId: lasso, number: 12 },
  { refId: spirit, number: 14 },
]);
const ridden = createHorse(player, redHare, [760153, 760242, 760353, 760532]);
// The fields are written directly, so `changed` has to follow with the same horse.
Object.assign(ridden, { level: 35, exp: 160, cultivation: 1240 });
changed(player, ridden);
// 2500008 occurs twice, which gives the stable two horses of the same kind.
for (const refId of [whiteMoon, shadow, yellowHoof, 2500008, 2500009, 2500010, 2500008]) {
  createHorse(player, refId);
}
/**
 * Asks the server to assign a horse to a hero, both given by their unique ids rather than their
 * refIds.
 */
const ask = (horse: number, hero: number) =>
  server.client.ask('CmdBattleHorseBattleReqMsg', {
    battleHorseUniqueId: horse,
    monsterUniqueId: hero,
    battle: true,
  });
world.flush();
ask(ridden.uniqueId, team[0].monsterUniqueId);
// The second horse in the records goes to the fourth member of the team, so the team has riders as
// well as heroes without a horse.
ask(records.CmdBattleHorseVO.all()[1].uniqueId, team[3].monsterUniqueId);
/** The player has drawn horses and claimed the first chest. */
player.gain({ refId: lasso, number: 41 });
world.flush();
// Four times ten and two single draws make 42. They must precede the request for the chest, which
// asks for a count of 10.
for (let draws = 0; draws < 4; draws++) {
  server.client.ask('CmdSummonTenTimesReqMsg', { poolRefId: racecoursePoolId });
}
for (let draws = 0; draws < 2; draws++) {
  server.client.ask('CmdSummonOnceReqMsg', { poolRefId: racecoursePoolId });
}
server.client.ask('CmdSummonBattleHorseFarmTakeRewardReqMsg', { count: 10 });
server.activate();
// Both steps are awaited, because the exports below read the cache synchronously.
await DI.ModelMgr.ModelBattleHorse.enter();
await DI.ModelMgr.ModelBattleHorse.afterEnterGame();

/** Logs the client in as this player. */
export const prepareStable = (): void => server.activate();

/**
 * The hero who got `ridden` above, as the client sees him.
 */
export const rider = DI.CacheMgr.getCmdMonsterVO(team[0].monsterUniqueId)!;
/** A hero without a horse. */
export const walker = DI.CacheMgr.getCmdMonsterVO(heroes[5].monsterUniqueId)!;
/**
 * Looked up by id in the client's cache, so it is the client's object and not the server's record
 * `ridden`.
 */
export const horse = DI.CacheMgr.getCmdBattleHorseVO(ridden.uniqueId)!;
