/*
 * Creates a high-level player partly by requests and partly by writing server records directly,
 * then replays the collected batches into the client's cache. The schema, message coder, services
 * and reference data are set up first, because entering the role and receiving batches build on
 * them. Records refer to each other by id, so the ids written here have to match.
 */
import { DI } from '#app/controller/di';
import { EquipPutOnOrTakeOffType } from '#app/enum/equip';
import { FormationType } from '#app/enum/formation';
import { HeroId } from '#app/enum/hero-id';
import { receiveBatch } from '#app/net/receive-batch';
import { ProtoMgr } from '#framework/proto/proto-mgr';
import { Schema } from '#framework/proto/schema';
import { rulesOf } from '#sandbox/core/rules-of';
import { enterAsNewRole } from '#sandbox/core/test-client';
import { schema } from '#sandbox/core/wire';
import { updateHero } from '#sandbox/hero/heroes';
import { createServices } from '#test/headless/create-services';

const { xiangYu, zhangLiao, guanYu, zhouYu, diaoChan } = HeroId;

// Keeps a schema that is already set, for example by another module that was imported earlier.
Schema.current ??= schema;
await ProtoMgr.get().protoCoder.init();
createServices();
await DI.Ref.initAsync();
await DI.Ref.preload('skyBookPloyRef');

const newHeroes = [xiangYu, zhangLiao, guanYu, zhouYu, diaoChan];
const [tiger, beauty, array, stratagem] = [1100001, 1600001, 1, 2200001];

/** A player with a high level, for whom all features are unlocked and all slots of the main team are filled. */
export const veteran = enterAsNewRole({ rules: await rulesOf('equip') });
const { role, records, id: playerId } = veteran.player;
role.level = 99;
veteran.player.gain(newHeroes.map(refId => ({ refId, number: 1 })));
const wardrobe = [600_711, 600_712, 600_713, 600_704, 600_601, 600_502, 600_503, 600_304, 600_401];
veteran.player.gain(wardrobe.map(refId => ({ refId, number: 2 })));
// The first hero gets level 112, star 12 and caste 5, the second level 108, star 11 and caste 4.
// `Math.max` keeps the caste at 4 for all later ones.
for (const [at, hero] of records.CmdMonsterVO.all().entries()) {
  updateHero(Object.assign(hero, { level: 112 - 4 * at, star: 12 - at, caste: Math.max(5 - at, 4) }));
}
// The hero at index 7 dresses before the one at index 4, so he has first choice of the wardrobe.
// The list must hold at least eight heroes.
for (const { monsterUniqueId } of [records.CmdMonsterVO.all()[7], records.CmdMonsterVO.all()[4]]) {
  const operatorType = EquipPutOnOrTakeOffType.PutOn;
  veteran.ask('CmdEquipmentOncePutOnOrTakeOffReqMsg', { operatorType, monsterUniqueId });
}
for (const refId of [340_001, 340_003, 340_004, 340_005, 340_007]) {
  records.CmdOrnamentVO.put({ refId, level: 1 });
}
records.CmdMonsterVO.all()[4].titleRefId = 340_005;
// The id 9 links this record to the first hero, whose `catillaId` is set to it on the next line.
records.CmdCatillaVO.put({ id: 9, refId: 2_400_001, intensify: 3, monsterId: 0 });
records.CmdMonsterVO.all()[0].catilla = { catillaId: 9 };
const monster = { monsterUniqueId: records.CmdMonsterVO.all()[5].monsterUniqueId, playerId, self: true };
// Spreads the existing main formation first, so its other fields survive and the ones listed after
// it win.
records.CmdFormationVO.put({
  ...records.CmdFormationVO.get(FormationType.main),
  relief: { monster: { ...monster, location: 0 }, battle: true, camp: 3 },
  magicCubeRefId: tiger,
  maid: { maidRefId: beauty },
  tacticalRefId: array,
});
records.CmdMagicCubeInfoVO.put({ refId: tiger, status: 3 });
records.CmdMaidVO.put({ refId: beauty, skillLevel: 3 });
records.CmdMaidVO.put({ refId: beauty + 1, skillLevel: 1 });
records.CmdTacticalVO.put({ refId: array, level: 12, grade: 1 });
// The unique id 7 and the `refId` come back in `ployInfo`, which places this record at position 1.
records.CmdSkyBookPloyVO.put({ uniqueId: 7, refId: stratagem, star: 3 });
const ployInfo = [{ position: 1, ployUniqueId: 7, ployRefId: stratagem }];
records.CmdSkyBookVO.put({ playerId, step: 2, ployInfo });
// Must follow the direct writes to the records, so that `prepareVeteran` has them among the
// batches it replays.
veteran.world.flush();

/** Logs the client in as this player. */
export function prepareVeteran(): void {
  // Starts from an empty cache, so that repeated calls don't mix with what an earlier login or
  // test left there.
  DI.CacheMgr.clearAll();
  for (const batch of veteran.batches) receiveBatch(batch);
}

prepareVeteran();
export const ownHeroes = DI.CacheMgr.getTlCmdHero();
