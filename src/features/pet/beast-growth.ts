import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import {
  RequestMagicCubeActive,
  RequestMagicCubeIllusionExp,
  RequestMagicCubeIllusionLevelUp,
  RequestMagicCubeIllusionReplace,
  RequestMagicCubeLevelUp,
  RequestMagicCubeRefine,
  RequestMagicCubeSkillLevelUp,
  RequestMagicCubeSoulLevelUp,
} from '#app/generated/requests';
import { sendOnce } from '#app/net/send-once';

const { REFRESH_PET_MAIN, REFRESH_PET_MAGIC_MAIN } = DIEventType;

/** Requests that raise beasts or change their looks. Each returns whether it succeeded. */
export class BeastGrowth extends ModelBehavior {
  async CmdMagicCubeSkillLevelUpReqMsg(): Promise<boolean> {
    return done(await sendOnce(new RequestMagicCubeSkillLevelUp()), '升级成功', REFRESH_PET_MAIN);
  }

  /** Returns whether automatic levelling may continue. */
  async CmdMagicCubeLevelUpReqMsg(auto: boolean): Promise<boolean> {
    const answer = await sendOnce(new RequestMagicCubeLevelUp({ auto }));
    return done(answer, '升级成功', REFRESH_PET_MAIN) && auto && !!answer?.canContinue;
  }

  /**
   * Activates an illusion with mana. Without `refId`, activates all awake beasts and places `beastRefId` in the open
   * formation.
   */
  async CmdMagicCubeActiveReqMsg(refId = 0, beastRefId = 0): Promise<boolean> {
    const answer = await sendOnce(new RequestMagicCubeActive({ refId }));
    if (answer && !refId) DI.DIEvent.dispatchEvent(DIEventType.PET_AUTO_UP, beastRefId);
    return done(answer, refId ? '激活成功' : '', REFRESH_PET_MAIN);
  }

  async CmdMagicCubeRefineReqMsg(): Promise<boolean> {
    return done(await sendOnce(new RequestMagicCubeRefine()), '精炼成功', REFRESH_PET_MAIN);
  }

  async CmdMagicCubeSoulLevelUpReqMsg(times = 1): Promise<boolean> {
    return done(await sendOnce(new RequestMagicCubeSoulLevelUp({ times })), '铸魂成功', REFRESH_PET_MAIN);
  }

  async CmdMagicCubeIllusionLevelUpReqMsg(refId: number): Promise<boolean> {
    // Its screen already listens to the changed record.
    return done(await sendOnce(new RequestMagicCubeIllusionLevelUp({ refId })), '升级成功');
  }

  /** @param magicCubeIllusionRefId - 0 removes the beast's illusion */
  async CmdMagicCubeIllusionReplaceReqMsg(
    magicCubeRefId: number,
    magicCubeIllusionRefId: number,
  ): Promise<boolean> {
    const request = new RequestMagicCubeIllusionReplace({ magicCubeRefId, magicCubeIllusionRefId });
    const tip = magicCubeIllusionRefId ? '幻化成功' : '操作成功';
    return done(await sendOnce(request), tip, REFRESH_PET_MAGIC_MAIN);
  }

  /** Melts items into mana, then shows `shownNumber` of `shownRefId` as the reward. */
  async CmdMagicCubeIllusionExpReqMsg(
    magicCubeRefId: number,
    refId = 200256,
    number = 500,
    shownRefId = 0,
    shownNumber = 0,
  ): Promise<boolean> {
    const answer = await sendOnce(new RequestMagicCubeIllusionExp({ magicCubeRefId, refId, number }));
    if (answer) DI.CtrlMgr.CtrlTip.showRewardGet([{ refId: shownRefId, number: shownNumber }]);
    return !!answer;
  }
}

/** Shows a tip and sends an event if the request succeeded. Returns whether it did. */
function done(
  answer: object | undefined,
  tip: string,
  event?: typeof REFRESH_PET_MAIN | typeof REFRESH_PET_MAGIC_MAIN,
): boolean {
  if (!answer) return false;
  if (tip) DI.showTipFW(tip);
  if (event !== undefined) DI.DIEvent.dispatchEvent(event);
  return true;
}
