import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { EquipPutOnOrTakeOffType } from '#app/enum/equip';
import {
  RequestEquipmentGrade,
  RequestEquipmentList,
  RequestEquipmentOncePutOnOrTakeOff,
  RequestEquipmentPutOnOrTakeOff,
  RequestEquipmentRecast,
  RequestEquipSale,
} from '#app/generated/requests';
import { type Done, sendOnce } from '#app/net/send-once';
import type { Goods } from '#app/ref/row-shapes';
import type { Int64 } from '#framework/proto/int64';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    /** A piece was taken off. Closes its details. */
    [DIEventType.EQUIP_CLOSE_INFO]: [];
    [DIEventType.EQUIP_SELL]: [];
  }
}

/** Requests for equipment. The server updates the records in the cache by itself. */
export class EquipRequests extends ModelBehavior {
  /** Reloads all equipment. */
  async CmdEquipmentListReqMsg(): Promise<void> {
    if (await DI.Net.send(new RequestEquipmentList())) DI.DIEvent.dispatchEvent(DIEventType.UPDATE_EQUIP);
  }

  async CmdEquipmentPutOnOrTakeOffReqMsg(
    operatorType: EquipPutOnOrTakeOffType,
    equipmentUniqueId: Int64,
    monsterUniqueId: Int64,
  ): Promise<Done> {
    const request = { operatorType, equipmentUniqueId, monsterUniqueId };
    if (!(await sendOnce(new RequestEquipmentPutOnOrTakeOff(request)))) return undefined;
    if (operatorType === EquipPutOnOrTakeOffType.TakeOff) {
      DI.DIEvent.dispatchEvent(DIEventType.EQUIP_CLOSE_INFO);
    }
    return true;
  }

  /** Equips a hero with the best pieces, or takes off all. */
  async CmdEquipmentOncePutOnOrTakeOffReqMsg(
    operatorType: EquipPutOnOrTakeOffType,
    monsterUniqueId: Int64,
  ): Promise<Done> {
    const request = new RequestEquipmentOncePutOnOrTakeOff({ operatorType, monsterUniqueId });
    return (await sendOnce(request)) && true;
  }

  /** Sells pieces and shows `goods` as the reward. */
  async CmdEquipSaleReqMsg(idList: readonly Int64[], goods: readonly Goods[]): Promise<Done> {
    if (!(await sendOnce(new RequestEquipSale({ idList: [...idList] })))) return undefined;
    DI.DIEvent.dispatchEvent(DIEventType.EQUIP_SELL);
    DI.CtrlMgr.CtrlTip.showRewardGet(goods);
    return true;
  }

  /** Raises a piece's stars. */
  async CmdEquipmentGradeReqMsg(id: Int64, refId: number): Promise<Done> {
    return (await sendOnce(new RequestEquipmentGrade({ id, refId }))) && true;
  }

  /** Changes a piece into one of another suit. */
  async CmdEquipmentRecastReqMsg(id: Int64, refId: number): Promise<Done> {
    return (await sendOnce(new RequestEquipmentRecast({ id, refId }))) && true;
  }
}
