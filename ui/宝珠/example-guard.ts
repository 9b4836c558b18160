/*
 * Prepares a player with beads on an in-process server while the module loads, and exports the ids
 * that the bead examples need. Top-level awaits make importers wait until everything is in place.
 * New beads come from gained, enhance raises them by client requests, and the first hero then
 * wears them.
 */
import { DI } from '#app/controller/di';
import { Currency } from '#app/enum/goods';
import { CmdPreciousBeadOperateType } from '#app/generated/enums';
import { rulesOf } from '#sandbox/core/rules-of';
import { updateHero } from '#sandbox/hero/heroes';
import { InProcessServer } from '#test/net/in-process-server';

const server = await InProcessServer.open({ rules: await rulesOf('jewel') });
const { client } = server;
const { player } = client;

const [charm, powder, flame, gauze, pack] = [200_520, 200_521, 200_522, 200_523, 200_524];
/**
 * Order 5 and type 1 give 2_300_000 + 50_000 + 1000 = 2_351_000. A type of 10 or more would run
 * into the ids of the next order.
 */
const beadId = (order: number, type: number): number => 2_300_000 + order * 10_000 + type * 1000;

/** A player whose heroes have beads, with many more in the bag. */
player.role.level = 80;
player.gain([charm, powder, flame, gauze, pack].map(refId => ({ refId, number: 600 })));
player.gain({ refId: Currency.gold, number: 68_000_000 });
const heroes = player.records.CmdMonsterVO.all();
for (const hero of heroes) updateHero(Object.assign(hero, { level: 120, star: 12, caste: 5 }), player);
const [{ monsterUniqueId: guardedHero }] = heroes;

/** Returns the unique ids of new beads. */
const gained = (order: number, type: number, number = 1): number[] =>
  (player.gain({ refId: beadId(order, type), number }).tlCmdGoods ?? []).map(({ id }) => Number(id));

/**
 * The worn beads fall in order from 5 to 3 and have three different types; spareBead below takes
 * the remaining type 3.
 */
const [best] = gained(5, 1);
const [second] = gained(4, 2);
const [third] = gained(3, 4);

/** Enhances a bead several times with newly created material. */
function enhance(beadUniqueId: number, stages: number): void {
  for (let stage = 0; stage < stages; stage++) {
    // Read the record again at each stage, so that the cost follows the beadRefId left by the
    // previous request.
    const { beadRefId } = player.records.CmdPreciousBeadVO.get(beadUniqueId);
    const kind = DI.Ref.RefMgrpreciousBeadRef.getRef('refId', beadRefId)!;
    // Material has the type of the enhanced bead. An entry with num 2 yields two ids, and flatMap
    // joins the ids of all entries into one flat list.
    const beadCost = kind.beadCost.flatMap(({ order, num }) => gained(order, kind.type, num));
    client.ask('CmdPreciousBeadEnhanceReqMsg', { beadUniqueId, beadCost });
  }
}

await DI.ModelMgr.ModelJewel.enter();
// entries() counts from 0 but slots from 1, so best goes to slot 1 after 8 stages and third to
// slot 3 after 3.
for (const [place, [beadUniqueId, stages]] of [
  [best, 8],
  [second, 6],
  [third, 3],
].entries()) {
  enhance(beadUniqueId, stages);
  client.ask('CmdPreciousBeadOperateReqMsg', {
    type: CmdPreciousBeadOperateType.BEAD_LOAD,
    monsterUniqueId: guardedHero,
    slot: place + 1,
    beadUniqueId,
  });
}
// Fills the bag with 44 beads: four of each type for orders 1 and 2, which makes 32, and one of
// each type for orders 3 to 5, which makes 12.
for (const order of [1, 2, 3, 4, 5]) for (const type of [1, 2, 3, 4]) gained(order, type, order < 3 ? 4 : 1);
const spareBead = gained(5, 3)[0];
for (let time = 0; time < 3; time++) client.ask('CmdPreciousBeadStartExploreReqMsg', { type: 2, buy: false });

server.activate();

/** Logs the client in as this player. */
export const prepareBeads = (): void => server.activate();

/** A hero with three beads, the best of them, and one from the bag. */
export { best as guardedBead, guardedHero, pack as perfectPack, spareBead };
