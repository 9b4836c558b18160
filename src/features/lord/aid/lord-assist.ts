import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import type { CmdCompomentRecordRspMsg } from '#app/generated/messages';
import { RequestCompomentAssistLevelUp, RequestCompomentRecord } from '#app/generated/requests';
import { sendOnce } from '#app/net/send-once';
import type { RefRow } from '#app/ref/ref-rows';

/** Logs that the server keeps. Sent as `type` of the request for one. */
export enum LordRecordType {
  forging = 1,
  assist = 2,
}

/** Sundries in which the server stores the adviser's level and experience. */
const levelRefId = 1500022;
export const experienceRefId = 1500023;

/** The lord's adviser, who levels up with experience from tasks and gifts. */
export class LordAssist extends ModelBehavior {
  override readonly tables = ['compomentAssistLevelRef'] as const;

  getAssistLevel(): number {
    return DI.CacheMgr.getCmdSundriesVO(levelRefId)?.number || 1;
  }

  getAssistExperience(): number {
    return DI.CacheMgr.getCmdSundriesVO(experienceRefId)?.number ?? 0;
  }

  /** Returns `undefined` at the highest level. */
  getNextAssistLevel(): RefRow<'compomentAssistLevelRef'> | undefined {
    return DI.Ref.RefMgrcompomentAssistLevelRef.getRef('id', this.getAssistLevel() + 1);
  }

  canUpHelpLevel(): boolean {
    const next = this.getNextAssistLevel();
    return !!next && this.getAssistExperience() >= next.needExp;
  }

  /** Raises the adviser's level and shows the reward for it. */
  async reqAssistLevelUp(): Promise<boolean> {
    const next = this.getNextAssistLevel();
    const answer = await sendOnce(new RequestCompomentAssistLevelUp());
    if (answer) DI.CtrlMgr.CtrlTip.showRewardGet(next?.reward);
    return !!answer;
  }

  reqRecord(type: LordRecordType): Promise<CmdCompomentRecordRspMsg | undefined> {
    return DI.Net.send(new RequestCompomentRecord({ type }));
  }
}
