/*
 * Sends the requests that train or reset beauties or save a team, and reduces each answer to a
 * boolean. A missing answer counts as failure and shows no tip here. Some successes have a further
 * effect: new beauties and returned goods are shown as rewards, and a saved team is announced by
 * an event.
 */
import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { CmdMaidTeamVO } from '#app/generated/messages';
import {
  RequestMaidGradeUp,
  RequestMaidLevelExpUp,
  RequestMaidReset,
  RequestMaidSkillUp,
  RequestMaidStarUp,
  RequestMaidTeam,
} from '#app/generated/requests';
import { sendOnce } from '#app/net/send-once';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    /** A team of beauties was saved. */
    [DIEventType.WIFE_SELECT_ON_HEAT_SUCCESS]: [];
  }
}

/** Requests for training beauties. Each returns whether it succeeded. */
export class Courting extends ModelBehavior {
  async cmdMaidLevelExpUpReqMsg(refId: number): Promise<boolean> {
    return done(await sendOnce(new RequestMaidLevelExpUp({ refId })), '幽会成功');
  }

  /** Gifts can unlock another beauty. */
  async cmdMaidGradeUpReqMsg(refId: number, number: number): Promise<boolean> {
    // The ids must be collected before the request, because the comparison below needs the state
    // without new arrivals. If 1 and 2 were known and the cache then holds 1, 2 and 7, only 7 is
    // shown.
    const known = DI.CacheMgr.getTlCmdMaidVO().map(beauty => beauty.refId);
    if (!done(await sendOnce(new RequestMaidGradeUp({ refId, number })), '赏赐成功')) return false;
    const arrived = DI.CacheMgr.getTlCmdMaidVO().filter(beauty => !known.includes(beauty.refId));
    if (arrived.length) {
      DI.CtrlMgr.CtrlTip.showRewardGet(arrived.map(beauty => ({ refId: beauty.refId, number: 1 })));
    }
    return true;
  }

  async cmdMaidStarUpReqMsg(refId: number): Promise<boolean> {
    return done(await sendOnce(new RequestMaidStarUp({ refId })), '宠幸成功');
  }

  async cmdMaidSkillUpReqMsg(refId: number): Promise<boolean> {
    return done(await sendOnce(new RequestMaidSkillUp({ refId })), '技能升级成功');
  }

  async cmdMaidResetReqMsg(refId: number): Promise<boolean> {
    const answer = await sendOnce(new RequestMaidReset({ refId }));
    // A reset without returned goods still succeeds; it just shows no reward.
    if (answer?.cmdGoodsList) DI.CtrlMgr.CtrlTip.showRewardGet(answer.cmdGoodsList.tlCmdGoods);
    return !!answer;
  }

  async cmdMaidTeamReqMsg(cmdMaidTeamVO: CmdMaidTeamVO): Promise<boolean> {
    const isSaved = done(await sendOnce(new RequestMaidTeam({ cmdMaidTeamVO })), '保存成功');
    // Listeners drop their unsaved team on this event, so a failed save must not send it.
    if (isSaved) DI.DIEvent.dispatchEvent(DIEventType.WIFE_SELECT_ON_HEAT_SUCCESS);
    return isSaved;
  }
}

function done(answer: object | undefined, tip: string): boolean {
  if (answer) DI.showTipFW(tip);
  return !!answer;
}
