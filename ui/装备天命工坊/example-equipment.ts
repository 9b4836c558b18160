import { DI } from '#app/controller/di';
import { EquipComposeType, EquipPutOnOrTakeOffType } from '#app/enum/equip';
import { Currency } from '#app/enum/goods';
import type { Equip } from '#app/game/equip/equip';
import { CmdEquipmentType } from '#app/generated/enums';
import { smithyGoods } from '#ref/shared/equip-goods';
import { rulesOf } from '#sandbox/core/rules-of';
import { InProcessServer } from '#test/net/in-process-server';

const server = await InProcessServer.open({ rules: await rulesOf('equip') });
const { player } = server.client;
const [hero, other] = player.records.CmdMonsterVO.all();
const { PutOn } = EquipPutOnOrTakeOffType;

/** Equipment that fills every list: common pieces to combine, and rare ones for a hero to wear. */
const composed = [600_101, 600_102, 600_103, 600_104, 600_201, 600_202, 600_203, 600_301];
const wardrobe = [600_711, 600_703, 600_704, 600_601, 600_501, 600_501, 600_401, 600_301, 600_201, 600_631];

player.gain({ refId: Currency.gold, number: 1e8 });
player.gain([smithyGoods.tempering, smithyGoods.recasting].map(refId => ({ refId, number: 35 })));
for (const refId of composed) {
  player.gain({ refId, number: 9 });
  for (let type = CmdEquipmentType.Weapon; type <= CmdEquipmentType.Ring; type++) {
    if (refId % 10 === type) {
      server.client.ask('CmdEquipmentForgeReqMsg', {
        composeRefId: refId + 100,
        count: 0,
        operatorType: EquipComposeType.ALL_FORGE_TYPE,
        equipmentType: type,
      });
    }
  }
}
player.gain(wardrobe.map(refId => ({ refId, number: 1 })));
for (const { monsterUniqueId } of [hero, other]) {
  server.client.ask('CmdEquipmentOncePutOnOrTakeOffReqMsg', { operatorType: PutOn, monsterUniqueId });
}

/** Makes this player the client's current one. */
export const prepareEquipment = (): void => server.activate();

prepareEquipment();

/** A hero with equipment in all slots. */
export const armedHero = DI.CacheMgr.getCmdMonsterVO(hero.monsterUniqueId)!;

/** The player's first piece with this table id. */
export const pieceOf = (refId: number): Equip =>
  DI.ModelMgr.ModelEquip.equips.find(({ itemRefId }) => itemRefId === refId)!;
