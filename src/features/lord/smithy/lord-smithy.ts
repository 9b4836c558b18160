/*
 * Tells whether the forge can be upgraded now, and sends the requests that start or shorten an
 * upgrade. The check reads cached data, and the requests don't repeat it.
 */
import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { RequestCompomentLevelUp, RequestCompomentLevelUpSpeedUp } from '#app/generated/requests';
import { sendOnce } from '#app/net/send-once';
import { TimeUtil } from '#app/utils/time-util';

/** Level of the forge. Higher levels make better gear; upgrades take time. */
export class LordSmithy extends ModelBehavior {
  override readonly tables = ['compomentLevelRef'] as const;

  canUpForgeLevel(): boolean {
    const { level = 1, levelEndTime = 0 } = DI.CacheMgr.getCmdLordVO() ?? {};
    const next = DI.Ref.RefMgrcompomentLevelRef.getRef('id', level + 1);
    // Without a next row the forge is at its top level. At second 1000, an end time of 1001 still
    // blocks, 1000 doesn't.
    if (!next || levelEndTime > TimeUtil.nowSec()) return false;
    return DI.ModelMgr.ModelBag.checkGoodsEnough(next.needGoods);
  }

  async reqMakeLevelUp(): Promise<void> {
    await sendOnce(new RequestCompomentLevelUp());
  }

  async reqMakeUpSpeed(useTimes: number): Promise<boolean> {
    return !!(await DI.Net.send(new RequestCompomentLevelUpSpeedUp({ useTimes })));
  }
}
