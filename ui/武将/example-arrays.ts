/*
 * Sets up an in-process server while the module loads, so importers wait until its player has
 * heroes, a main formation, tacticals and goods. `prepareArrays` only activates this server and
 * doesn't reset its data.
 */
import { DI } from '#app/controller/di';
import { FormationType } from '#app/enum/formation';
import { Currency } from '#app/enum/goods';
import { HeroId } from '#app/enum/hero-id';
import { rulesOf } from '#sandbox/core/rules-of';
import { refreshHeroes } from '#sandbox/hero/handlers-growth';
import { InProcessServer } from '#test/net/in-process-server';

const { guanYu, zhangFei, zhugeLiang, zhaoYun, huangYueying } = HeroId;

const server = await InProcessServer.open({ rules: await rulesOf('hero-other') });
await DI.ModelMgr.enter();
const { player, world } = server.client;
const { CmdFormationVO, CmdMonsterVO, CmdTacticalVO } = player.records;

/** A player with several arrays, one of which his team uses. */
player.role.level = 80;
player.gain([guanYu, zhangFei, zhugeLiang, zhaoYun, huangYueying].map(refId => ({ refId, number: 1 })));
/**
 * Relies on `all()` ending with the five heroes gained above.
 */
const team = CmdMonsterVO.all().slice(-5);
for (const hero of team) Object.assign(hero, { star: 9, level: 100, caste: 5 });
const monsters = team.map(({ monsterUniqueId }, at) => {
  return { monsterUniqueId, playerId: player.id, location: at + 1 };
});
// Ids are index + 1, so the second entry gives tactical 2 level 38 and grade ceil(38 / 12) = 4.
for (const [at, level] of [1, 38, 24, 12, 7, 1].entries()) {
  CmdTacticalVO.put({ refId: at + 1, level, grade: Math.max(Math.ceil(level / 12), 1) });
}
Object.assign(CmdFormationVO.get(FormationType.main), { monsters, tacticalRefId: 2 });
// Index 0 is falsy, so gold gets 860,000 and the other two goods 320 each.
player.gain([Currency.gold, 200_486, 200_487].map((refId, at) => ({ refId, number: at ? 320 : 860_000 })));
refreshHeroes(player);
world.flush();
server.receive();

export const prepareArrays = (): void => server.activate();
