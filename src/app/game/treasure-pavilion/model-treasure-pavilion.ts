import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { altarPoolId } from '#app/enum/summon';
import type { CmdSummonPoolInfo, CmdSummonRecordVO } from '#app/generated/messages';
import {
  RequestSummonDragonSoulRecord,
  RequestSummonDragonSoulTakeReward,
  RequestSummonInfo,
} from '#app/generated/requests';
import { sendOnce } from '#app/net/send-once';
import { type RecordKind, recordKinds } from './record-kind';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    [DIEventType.DRAGONSOUL_INFO_RETURN]: [altar: CmdSummonPoolInfo];
    [DIEventType.DRAGONSOUL_RECORD_RETURN]: [kind: RecordKind];
  }
}

/** State and records of the dragon soul altar. `ModelSummon` sends the draws. */
export class ModelTreasurePavilion extends ModelBehavior {
  declare static readonly instance: ModelTreasurePavilion;

  /** The player's records, the latest first. */
  myRecord: readonly CmdSummonRecordVO[] = [];
  /** Records of all players. */
  serverRecord: readonly CmdSummonRecordVO[] = [];

  override async exit(): Promise<void> {
    await super.exit();
    this.clearDate();
  }

  clearDate(): void {
    this.myRecord = [];
    this.serverRecord = [];
  }

  async CmdSummonInfoReqMsg(): Promise<void> {
    const answer = await DI.Net.send(new RequestSummonInfo());
    if (!answer) return;
    const altar = answer.info.findLast(({ poolRefId }) => poolRefId === altarPoolId);
    if (altar) DI.DIEvent.dispatchEvent(DIEventType.DRAGONSOUL_INFO_RETURN, altar);
    else DI.showTipFW('没有龙魂祭坛信息');
  }

  async CmdSummonDragonSoulRecordReqMsg(type: RecordKind): Promise<void> {
    const answer = await DI.Net.send(new RequestSummonDragonSoulRecord({ type }));
    if (!answer) return;
    if (type === recordKinds.own) this.myRecord = answer.record;
    else this.serverRecord = answer.record;
    DI.DIEvent.dispatchEvent(DIEventType.DRAGONSOUL_RECORD_RETURN, type);
  }

  /** Claims a chest, identified by the number of draws that unlocks it. */
  async CmdSummonDragonSoulTakeRewardReqMsg(count: number): Promise<void> {
    const answer = await sendOnce(new RequestSummonDragonSoulTakeReward({ count }));
    if (!answer) return;
    // The reward covers the chest, which looks full until its state is loaded.
    DI.CtrlMgr.CtrlTip.showRewardGet(answer.reward?.tlCmdGoods);
    await this.CmdSummonInfoReqMsg();
  }
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelTreasurePavilion: ModelTreasurePavilion;
  }
}
