import { DI } from '#app/controller/di';
import { EquipPutOnOrTakeOffType } from '#app/enum/equip';
import { FormationType } from '#app/enum/formation';
import { Currency, Item } from '#app/enum/goods';
import { HeroId } from '#app/enum/hero-id';
import { smithyGoods } from '#ref/shared/equip-goods';
import { rulesOf } from '#sandbox/core/rules-of';
import { updateHero } from '#sandbox/hero/heroes';
import { InProcessServer } from '#test/net/in-process-server';

const { zhaoYun, zhugeLiang, guanYu, zhangFei, huangYueying } = HeroId;

const server = await InProcessServer.open({ rules: await rulesOf('equip') });
const { client } = server;
const { player, world } = client;
const { records } = player;
const { gold, diamonds } = Currency;
const { soul, fire } = smithyGoods;
const charms = [
  Item.refiningStone,
  smithyGoods.certain,
  Item.luckyCharm,
  smithyGoods.guarding,
  smithyGoods.washing,
];
const [weapon, seal, armour, bracelet] = [1, 2, 3, 4];

/** A player whose team has refined equipment. */
player.role.level = 90;
player.gain([zhaoYun, zhugeLiang, guanYu, zhangFei, huangYueying].map(refId => ({ refId, number: 1 })));
player.gain([gold, diamonds].map(refId => ({ refId, number: 1e9 })));
player.gain([soul, fire, ...charms].map(refId => ({ refId, number: 3000 })));
const heroes = records.CmdMonsterVO.all().slice(-5).reverse();
for (const [at, hero] of heroes.entries()) {
  updateHero(Object.assign(hero, { level: 190 - at, star: 13 - at, caste: 6 }), player);
}
const monsters = heroes.map(({ monsterUniqueId }, at) => ({
  monsterUniqueId,
  playerId: player.id,
  location: at + 1,
}));
Object.assign(records.CmdFormationVO.get(FormationType.main), { monsters });
// Heroes that are used up to unlock slots.
player.gain([zhaoYun, zhugeLiang, guanYu, zhugeLiang].map(refId => ({ refId, number: 1 })));
const fodder = records.CmdMonsterVO.all().slice(-4);
player.gain(
  [600_711, 600_712, 600_713, 600_704, 600_621, 600_502, 600_503].map(refId => ({ refId, number: 1 })),
);
world.flush();

const [veteran, apprentice] = heroes.map(({ monsterUniqueId }) => monsterUniqueId);
for (const monsterUniqueId of [veteran, apprentice]) {
  const operatorType = EquipPutOnOrTakeOffType.PutOn;
  client.ask('CmdEquipmentOncePutOnOrTakeOffReqMsg', { operatorType, monsterUniqueId });
}

const smelt = (type: number, used: readonly number[], levels: number) => {
  const monsterUniqueId = veteran;
  const stuff = [{ index: 0, monsterUniqueId: used.map(at => fodder[at].monsterUniqueId) }];
  client.ask('CmdMonsterEquipmentCastingUnlockReqMsg', { monsterUniqueId, type, stuff });
  for (let level = 0; level < levels; level++) {
    client.ask('CmdMonsterEquipmentCastingLevelUpReqMsg', { monsterUniqueId, type });
  }
};
smelt(weapon, [0], 3);
smelt(seal, [1], 5);

const refine = (monsterUniqueId: typeof veteran, type: number, levels: number) => {
  for (let level = 0; level < levels; level++) {
    client.ask('CmdMonsterEquipRefineLvUpReqMsg', { monsterUniqueId, type, lucky: 1 });
  }
};
refine(veteran, weapon, 12);
refine(veteran, seal, 15);
refine(veteran, armour, 6);
refine(veteran, bracelet, 3);
refine(apprentice, weapon, 5);
for (const level of [1, 2]) {
  client.ask('CmdMonsterEquipRefineSkillReqMsg', { monsterUniqueId: veteran, level });
}
const wash = { monsterUniqueId: veteran, type: weapon, tempPropertyIndex: [0, 1] };
client.ask('CmdMonsterEquipRefineAttrReforgeReqMsg', wash);
const { returnCoreId } = client.ask('CmdMonsterEquipRefineResetReqMsg', {
  monsterUniqueId: apprentice,
  type: weapon,
});

/** Makes this player the client's current one. */
export function prepareForge(): void {
  server.activate();
}

prepareForge();
await DI.ModelMgr.ModelEquip.enter();

export { apprentice, seal, veteran, weapon };
export const refinedPiece = 600_711;
export const core = { refId: 3_100_105, number: 1, id: returnCoreId! };
