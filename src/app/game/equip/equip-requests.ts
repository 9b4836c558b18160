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
    /** A piece was taken off: what told about it closes. */
    [DIEventType.EQUIP_CLOSE_INFO]: [];
    [DIEventType.EQUIP_SELL]: [];
  }
}

/** What the server is asked to do with equipment. Records change by themselves. */
export class EquipRequests extends ModelBehavior {
  /** Has the server send the equipment anew. */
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

  /** Lets a hero wear the best of everything, or nothing. */
  async CmdEquipmentOncePutOnOrTakeOffReqMsg(
    operatorType: EquipPutOnOrTakeOffType,
    monsterUniqueId: Int64,
  ): Promise<Done> {
    const request = new RequestEquipmentOncePutOnOrTakeOff({ operatorType, monsterUniqueId });
    return (await sendOnce(request)) && true;
  }

  /** Sells pieces for some goods. */
  async CmdEquipSaleReqMsg(idList: readonly Int64[], goods: readonly Goods[]): Promise<Done> {
    if (!(await sendOnce(new RequestEquipSale({ idList: [...idList] })))) return undefined;
    DI.DIEvent.dispatchEvent(DIEventType.EQUIP_SELL);
    DI.CtrlMgr.CtrlTip.showRewardGet(goods);
    return true;
  }

  /** Gives a piece another star. */
  async CmdEquipmentGradeReqMsg(id: Int64, refId: number): Promise<Done> {
    return (await sendOnce(new RequestEquipmentGrade({ id, refId }))) && true;
  }

  /** Makes a piece one of another suit. */
  async CmdEquipmentRecastReqMsg(id: Int64, refId: number): Promise<Done> {
    return (await sendOnce(new RequestEquipmentRecast({ id, refId }))) && true;
  }
}
