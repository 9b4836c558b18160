import { DI } from '#app/controller/di';
import { Currency } from '#app/enum/goods';
import { rulesOf } from '#sandbox/core/rules-of';
import { updateHero } from '#sandbox/hero/heroes';
import { InProcessServer } from '#test/net/in-process-server';

const server = await InProcessServer.open({ rules: await rulesOf('catilla') });
const { client } = server;
const { player } = client;

const [bronze, jade] = [200_360, 200_361];
const [blue, purple, orange, red] = [2_400_001, 2_400_011, 2_400_021, 2_400_031];

/** A player with tallies of all qualities, the best one worn by a hero. */
player.role.level = 80;
player.gain([bronze, jade].map(refId => ({ refId, number: 8600 })));
player.gain({ refId: Currency.gold, number: 68_000_000 });
const [hero] = player.records.CmdMonsterVO.all();
updateHero(Object.assign(hero, { level: 120, star: 12, caste: 5 }), player);

/** Adds tallies and returns their unique ids. */
const gained = (...refIds: number[]): number[] =>
  (player.gain(refIds.map(refId => ({ refId, number: 1 }))).tlCmdGoods ?? []).map(({ id }) => Number(id));
const [best, washed, common] = gained(red, orange, purple);
gained(red + 1, orange + 2, purple, purple, blue, blue + 1, blue + 2, blue);

for (const [catillaId, levels] of [
  [best, 18],
  [washed, 25],
  [common, 3],
]) {
  for (let level = 0; level < levels; level++) client.ask('CmdCatillaIntensifyReqMsg', { catillaId });
}
client.ask('CmdCatillaUpOrDownReqMsg', { catillaId: best, monsterUniqueId: hero.monsterUniqueId });
client.ask('CmdCatillaRefineReqMsg', { catillaId: washed });

server.activate();
await DI.ModelMgr.ModelCatilla.enter();

/** Makes this player the client's current one. */
export const prepareTallies = (): void => server.activate();

export const tallyBearer = hero.monsterUniqueId;

/** A worn tally, one with unsaved new attributes, a common one, and the table id of a red one. */
export { best as carriedTally, common as commonTally, red as redTally, washed as washedTally };
