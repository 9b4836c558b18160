import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { effectHeadType } from '#app/enum/reward-heading';
import type { CmdRuneComposeRspMsg, CmdRuneSplitRspMsg } from '#app/generated/messages';
import {
  RequestRuneCompose,
  RequestRuneFuse,
  RequestRuneOrderLevelUp,
  RequestRunePutOnOrTakeOff,
  RequestRuneRefine,
  RequestRuneRefineConfirm,
  RequestRuneSplit,
} from '#app/generated/requests';
import { type Done, sendOnce } from '#app/net/send-once';
import type { Int64 } from '#framework/proto/int64';
import type { Rune } from './rune';
import type { RunePutOnOrTakeOffType } from './rune-operations';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    /** A rune was equipped or taken off: its details close. */
    [DIEventType.RUNE_CLOSE_INFO]: [];
    /** A recast result is ready to be saved. */
    [DIEventType.RUNE_WASH]: [rune: Rune | undefined];
    [DIEventType.RUNE_WASH_CONFIRM]: [rune: Rune | undefined];
    [DIEventType.RUNE_ORDERLEVELUP_CB]: [runeUniqueId: Int64];
    [DIEventType.RUNE_SPLIT_CB]: [answer: CmdRuneSplitRspMsg];
    [DIEventType.RUNE_COMPOSE_CB]: [answer: CmdRuneComposeRspMsg];
    /** The reward for luck was claimed. */
    [DIEventType.RUNE_COMPOSE_REWARD]: [];
  }
}

/** Requests for runes. The records in the cache are updated by the server's messages. */
export class RuneRequests extends ModelBehavior {
  /** @param leftOrRight - slot of the hero: a `CmdLeftOrRightVO` */
  async CmdRunePutOnOrTakeOffReqMsg(
    operatorType: RunePutOnOrTakeOffType,
    runeUniqueId: Int64,
    leftOrRight: number,
    monsterUniqueId: Int64,
  ): Promise<Done> {
    const request = { operatorType, runeUniqueId, leftOrRight, monsterUniqueId };
    if (!(await sendOnce(new RequestRunePutOnOrTakeOff(request)))) return undefined;
    DI.DIEvent.dispatchEvent(DIEventType.RUNE_CLOSE_INFO);
    DI.CtrlMgr.CtrlAudio.playSound('sound_ui_wear');
    return true;
  }

  /** Recasts a rune, except for the skills and attributes at the locked indices. The result has to be saved. */
  async CmdRuneRefineReqMsg(
    runeUniqueId: Int64,
    tempSkillIndex: number[],
    tempPropertyIndex: number[],
  ): Promise<Done> {
    const request = new RequestRuneRefine({ runeUniqueId, tempSkillIndex, tempPropertyIndex });
    if (!(await sendOnce(request))) return undefined;
    DI.DIEvent.dispatchEvent(DIEventType.RUNE_WASH, DI.ModelMgr.ModelRune.getRuneVo(runeUniqueId));
    return true;
  }

  async CmdRuneRefineConfirmReqMsg(runeUniqueId: Int64): Promise<Done> {
    if (!(await sendOnce(new RequestRuneRefineConfirm({ runeUniqueId })))) return undefined;
    DI.DIEvent.dispatchEvent(DIEventType.RUNE_WASH_CONFIRM, DI.ModelMgr.ModelRune.getRuneVo(runeUniqueId));
    return true;
  }

  /** Refines a rune by one step. */
  async CmdRuneOrderLevelUpReqMsg(runeUniqueId: Int64): Promise<Done> {
    const answer = await sendOnce(new RequestRuneOrderLevelUp({ runeUniqueId }));
    if (!answer) return undefined;
    DI.DIEvent.dispatchEvent(DIEventType.RUNE_ORDERLEVELUP_CB, runeUniqueId);
    DI.CtrlMgr.CtrlTip.showRewardGet(answer.reward?.tlCmdGoods);
    return true;
  }

  async CmdRuneSplitReqMsg(runeUniqueId: Int64): Promise<Done> {
    const answer = await sendOnce(new RequestRuneSplit({ runeUniqueId }));
    if (!answer) return undefined;
    DI.CtrlMgr.CtrlTip.showRewardGet(answer.reward?.tlCmdGoods, effectHeadType.duanzao);
    DI.DIEvent.dispatchEvent(DIEventType.RUNE_SPLIT_CB, answer);
    return true;
  }

  /** Fuses runes of one order. If that fails, they are lost. */
  async CmdRuneComposeReqMsg(runeUniqueId: Int64[]): Promise<Done> {
    const answer = await sendOnce(new RequestRuneCompose({ runeUniqueId }));
    if (!answer) return undefined;
    DI.CtrlMgr.CtrlTip.showRewardGet(answer.reward?.tlCmdGoods, effectHeadType.duanzao);
    DI.DIEvent.dispatchEvent(DIEventType.RUNE_COMPOSE_CB, answer);
    DI.showTipFW(answer.success ? '合成成功!' : '合成失败!');
    return true;
  }

  /** Claims the reward for luck collected by fusing. */
  async CmdRuneFuseReqMsg(): Promise<Done> {
    if (!(await sendOnce(new RequestRuneFuse()))) return undefined;
    DI.DIEvent.dispatchEvent(DIEventType.RUNE_COMPOSE_REWARD);
    return true;
  }
}
