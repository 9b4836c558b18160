import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { EquipComposeType, equipmentRecipe } from '#app/enum/equip';
import type { CmdEquipmentType } from '#app/generated/enums';
import type { CmdEquipmentForgeRecordRspMsg, CmdEquipmentForgeRspMsg } from '#app/generated/messages';
import { RequestEquipmentForge, RequestEquipmentForgeRecord } from '#app/generated/requests';
import { FW } from '#framework/fw';

/** Materials to compose a piece, and whether they suffice. */
export interface ForgeReadiness {
  /** Owned and needed number of material pieces. Equipped ones don't count. */
  equipHas: number;
  equipNeed: number;
  /** Gold for each composed piece. */
  otherCostPer: number;
  /** Reason why it can't be composed. Empty if it can. */
  tipLabel: string;
  /** Number of pieces that can be composed now. */
  totalNum: number;
}

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    [DIEventType.EQUIP_COMPOSE_PREVIEW]: [preview: CmdEquipmentForgeRspMsg];
    /** Equipment was composed. */
    [DIEventType.EQUIP_COMPOUND]: [];
    [DIEventType.EQUIP_COMPOSE_RECORD]: [records: CmdEquipmentForgeRecordRspMsg];
  }
}

/** Requests to compose equipment. */
export class EquipForge extends ModelBehavior {
  getCanCompose(refId: number): ForgeReadiness {
    const recipe = DI.Ref.RefMgrcomposeRef.getTlRef('type', equipmentRecipe).find(({ targetGoods = [] }) =>
      targetGoods.some(target => target.refId === refId),
    );
    const [material, gold] = recipe?.consumeGoods ?? [];
    if (!material) {
      return { equipHas: 0, equipNeed: 0, otherCostPer: 0, tipLabel: '该装备无法合成', totalNum: 0 };
    }
    const equipHas = DI.CacheMgr.getTlCmdEquipmentVO().filter(
      ({ equipmentRefId, monsterUniqueId }) => equipmentRefId === material.refId && !monsterUniqueId,
    ).length;
    const otherCostPer = gold?.number ?? 0;
    const byPieces = Math.floor(equipHas / material.number);
    const byGold = gold
      ? Math.floor(DI.ModelMgr.ModelBag.getBagItemNum(gold.refId) / otherCostPer)
      : byPieces;
    const tipLabel = byPieces < 1 ? '装备不足' : byGold < 1 ? '铜币不足' : '';
    const totalNum = Math.min(byPieces, byGold);
    return { equipHas, equipNeed: material.number, otherCostPer, tipLabel: FW.G_W(tipLabel), totalNum };
  }

  /** @param count - number of pieces to compose. 0 for previews and for composing all pieces of a type. */
  async CmdEquipmentForgeReqMsg(
    composeRefId: number,
    count: number,
    operatorType: EquipComposeType,
    equipmentType: CmdEquipmentType,
  ): Promise<true | undefined> {
    const request = { composeRefId, count, operatorType, equipmentType };
    const answer = await DI.Net.send(new RequestEquipmentForge(request));
    if (!answer) return undefined;
    if (operatorType === EquipComposeType.PREVIEW) {
      DI.DIEvent.dispatchEvent(DIEventType.EQUIP_COMPOSE_PREVIEW, answer);
    } else {
      DI.DIEvent.dispatchEvent(DIEventType.EQUIP_COMPOUND);
      DI.CtrlMgr.CtrlTip.showRewardGet(answer.reward?.tlCmdGoods);
    }
    return true;
  }

  async CmdEquipmentForgeRecordReqMsg(): Promise<void> {
    const answer = await DI.Net.send(new RequestEquipmentForgeRecord());
    if (answer) DI.DIEvent.dispatchEvent(DIEventType.EQUIP_COMPOSE_RECORD, answer);
  }
}
