/*
 * Builds one player for the sky book screens on an in-process server, once, when the module is
 * loaded. Levels and stars are written straight into the records, while bonds, robes and
 * placements go through client requests. The order matters: goods are gained before their ids are
 * read, and ids are read before the requests that name them. `prepareScholar` then logs in as this
 * shared player, and the exported ids let examples point at particular heroes and stratagems.
 */
import { DI } from '#app/controller/di';
import { FormationType } from '#app/enum/formation';
import { Currency } from '#app/enum/goods';
import { HeroId } from '#app/enum/hero-id';
import type { CmdPloyInfo } from '#app/generated/messages';
import type { Body } from '#framework/proto/messages';
import { rulesOf } from '#sandbox/core/rules-of';
import { refreshHeroes } from '#sandbox/hero/handlers-growth';
import { bookOf, gainsUpTo } from '#sandbox/sky-book/books';
import { InProcessServer } from '#test/net/in-process-server';

const server = await InProcessServer.open({ rules: await rulesOf('sky-book') });
const { client } = server;
const { player, world } = client;
const { records } = player;
const { zhaoYun, diaoChan, guanYu, zhangFei, zhugeLiang, liaoHua, huangYueying } = HeroId;
const [silver, heroic, moon] = [2_700_001, 2_700_003, 2_700_004];
const [zhouCang, guanPing, maDai, xiangChong] = [2_000_001, 2_000_002, 2_000_006, 2_000_007];
/**
 * The first number comes twice, which makes 13 entries: 2_200_001 two times, then 2_200_002 up to
 * 2_200_012.
 */
const ploys = [1, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12].map(number => 2_200_000 + number);

/** A player with an upgraded sky book, and heroes with robes, vice generals and bonds. */
player.role.level = 70;
player.role.vipLevel = 6;
player.gain(
  [
    ...[zhaoYun, diaoChan, guanYu, guanYu, zhangFei, zhugeLiang, liaoHua, huangYueying],
    ...[silver, silver, heroic, moon],
    ...[zhouCang, zhouCang, zhouCang, zhouCang, guanPing, maDai, xiangChong, xiangChong],
    ...ploys,
  ].map(refId => ({ refId, number: 1 })),
);
// The last five kinds come in falling numbers: 12, 10, 8, 6 and 4.
player.gain([
  { refId: Currency.gold, number: 86_000_000 },
  { refId: Currency.diamonds, number: 36_800 },
  ...[200_410, 200_411, 200_427, 200_428, 200_429].map(refId => ({ refId, number: 1380 })),
  ...[200_420, 200_421, 200_422, 200_424, 200_425].map((refId, at) => ({ refId, number: 12 - 2 * at })),
]);
const heroes = records.CmdMonsterVO.all();
// Level and stars fall with the position: the first hero gets level 120 and 12 stars, the fourth
// level 108 and 9 stars. From the seventh on, the stars stay at 6.
for (const [at, hero] of heroes.entries()) {
  Object.assign(hero, { level: 120 - 4 * at, star: Math.max(12 - at, 6), caste: 5 });
}

/**
 * Takes the last record of a kind, which matters for `guanYu`, gained twice. A kind that the
 * player lacks throws here.
 */
const own = (kind: number) => heroes.findLast(({ monsterRefId }) => monsterRefId === kind)!.monsterUniqueId;
const [rider, dancer, beard] = [zhaoYun, diaoChan, guanYu].map(own);
const team = [rider, dancer, beard, ...heroes.slice(0, 2).map(({ monsterUniqueId }) => monsterUniqueId)];
Object.assign(records.CmdFormationVO.get(FormationType.main), {
  monsters: team.map((monsterUniqueId, at) => ({
    monsterUniqueId,
    playerId: player.id,
    location: at + 1,
    self: true,
  })),
});
// Has to follow the loop above, which gave out stars by position and would overwrite these.
records.CmdMonsterVO.get(rider).star = 12;
for (const id of [dancer, beard]) records.CmdMonsterVO.get(id).star = 9;

const book = bookOf(player);
Object.assign(book, { step: 3, level: 26, magicStep: 2, magicLevel: 24, appreciateLevel: 3 });
// Reads the level that the line above has just set, so the gains match level 26.
book.skyBookPanelConfigInfo = gainsUpTo(book.level);
world.flush();

const ids = (record: 'CmdSkyBookPloyVO') => records[record].all().map(({ uniqueId }) => uniqueId);
/**
 * Skips the second and third records: `flood` is the fourth, `arrows` the fifth, and `others`
 * starts with the sixth.
 */
const [fire, , , flood, arrows, ...others] = ids('CmdSkyBookPloyVO');
/**
 * Serves as a callback for `map`, so positions count from 1 in the order of the list: `[fire,
 * flood]` takes 1 and 2.
 */
const place = (ployUniqueId: number, at: number): Body<CmdPloyInfo> => ({
  position: at + 1,
  ployUniqueId,
});
// Sends one request per entry, three for `fire` and two for `flood`.
for (const id of [fire, fire, fire, flood, flood]) {
  client.ask('CmdSkyBookPloyLevelUpReqMsg', { ployUniqueId: id });
}
records.CmdSkyBookPloyVO.get(others[1]).star = 5;
client.ask('CmdSkyBookUpdatePloyReqMsg', { ployInfo: [fire, flood].map(place) });
client.ask('CmdSkyBookMagicUpdatePloyReqMsg', { ployInfo: [arrows, others[0]].map(place) });
client.ask('CmdPloyAppreciateReqMsg', { position: 1, quality: 5 });
client.ask('CmdPloyAppreciateSpeedUpReqMsg', { position: 1, speedType: 2 });

client.ask('CmdSkinUpOrDownReqMsg', { operatorType: 1, skinRefId: silver, monsterRefId: zhaoYun });
/**
 * Keeps the first record, whose level is set directly below. It is undefined unless vice generals
 * have been gained before.
 */
const [vice] = records.CmdAssistantMonsterVO.all();
client.ask('CmdAssistantMonsterBattleReqMsg', {
  assistantMonsterUniqueId: vice.assistantMonsterUniqueId,
  monsterUniqueId: rider,
});
vice.level = 3;
const friend = (star: number, kind: number) =>
  client.ask('CmdMonsterFetterReqMsg', { monsterUniqueId: rider, star, monsterId: own(kind) });
friend(6, liaoHua);
friend(7, zhangFei);
friend(9, huangYueying);
// Comes after the last change to levels, stars, robes and bonds, so that it takes in all of them.
refreshHeroes(player);
world.flush();

server.activate();
const models = [DI.ModelMgr.ModelAssistantMonster, DI.ModelMgr.ModelHero, DI.ModelMgr.ModelSkyBook];
// Enters the models one after the other, each waiting for the one before.
for (const model of models) await model.enter();
await DI.ModelMgr.ModelSkyBook.afterEnterGame();
// Registers the sky book's tab, which the main screen of heroes opens.
await import('#features/skyBook/index');

/**
 * Logs the client in as this player.
 *
 * @param isReading - whether a chapter is being read
 */
export function prepareScholar({ isReading = true } = {}): void {
  // The player is shared by all examples, so the flag is written on each call. Otherwise an
  // example without a chapter would leave its state to the next one.
  bookOf(player).appreciateMessage[0].use = isReading;
  server.activate();
  DI.ModelMgr.ModelSkyBook.cmdSkyBookPloyListReqMsg();
}

/**
 * Looks in the client's cache instead of the server's records, so it has to stay below the login.
 */
const heroOf = (id: number) => DI.CacheMgr.getCmdMonsterVO(id)!;
/** A hero with all kinds of gear, and one with none but a robe to equip. */
export const [fittedOut, plain] = [rider, dancer].map(heroOf);
/**
 * Stands at position 1 of the book.
 */
export const inBook = fire;
/** A stratagem with the maximum number of stars. */
export const full = others[1];
export const viceGeneral = vice.assistantMonsterUniqueId;
