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

/** Asks the server to raise beasts and to change their looks. Each request gives whether it was carried out. */
export class BeastGrowth extends ModelBehavior {
  async CmdMagicCubeSkillLevelUpReqMsg(): Promise<boolean> {
    return done(await sendOnce(new RequestMagicCubeSkillLevelUp()), '升级成功', REFRESH_PET_MAIN);
  }

  /** Gives whether an automatic step may follow. */
  async CmdMagicCubeLevelUpReqMsg(auto: boolean): Promise<boolean> {
    const answer = await sendOnce(new RequestMagicCubeLevelUp({ auto }));
    return done(answer, '升级成功', REFRESH_PET_MAIN) && auto && !!answer?.canContinue;
  }

  /** Calls an illusion with mana; without its id, beasts that are awake join the player, who is shown `beastRefId`. */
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
    // Its record changes: that is enough for its screen.
    return done(await sendOnce(new RequestMagicCubeIllusionLevelUp({ refId })), '升级成功');
  }

  /** @param magicCubeIllusionRefId - 0 takes off what the beast wears */
  async CmdMagicCubeIllusionReplaceReqMsg(
    magicCubeRefId: number,
    magicCubeIllusionRefId: number,
  ): Promise<boolean> {
    const request = new RequestMagicCubeIllusionReplace({ magicCubeRefId, magicCubeIllusionRefId });
    const tip = magicCubeIllusionRefId ? '幻化成功' : '操作成功';
    return done(await sendOnce(request), tip, REFRESH_PET_MAGIC_MAIN);
  }

  /** Melts items into mana, and shows the player `shownNumber` of what they give. */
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

/** Tells the player and the screens of what was carried out. */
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
