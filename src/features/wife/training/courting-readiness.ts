import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';

/** Whether the player can please a beauty now: by a walk, by gifts, by favour or by a lesson. */
export class CourtingReadiness extends ModelBehavior {
  override readonly tables = ['maidLevelRef', 'maidGradeRef', 'maidStarRef', 'maidSkillRef'] as const;

  /** Until somebody has asked for the badge of the first look. */
  firstLogin = true;
  /** Whether the player has followed the reminder on the home view. */
  alreadyWifeLeftUI = false;

  redPointForYH(refId: number): boolean {
    const beauty = DI.CacheMgr.getCmdMaidVO(refId);
    const next = beauty && DI.Ref.RefMgrmaidLevelRef.getRef('level', beauty.level + 1);
    return !!next && DI.ModelMgr.ModelBag.checkGoodsEnough(next.cost);
  }

  redPointForSC(refId: number): boolean {
    return this.giftsFor(refId) > 0;
  }

  redPointForCX(refId: number): boolean {
    const beauty = DI.CacheMgr.getCmdMaidVO(refId);
    const next = beauty && DI.Ref.RefMgrmaidStarRef.getRef('star', beauty.star + 1);
    return !!next && DI.ModelMgr.ModelBag.checkGoodsEnough(next.cost);
  }

  redPointForJN(refId: number): boolean {
    const beauty = DI.CacheMgr.getCmdMaidVO(refId);
    const keys = ['refId', 'skillLevel'] as const;
    const next = beauty && DI.Ref.RefMgrmaidSkillRef.getRef(keys, refId, beauty.skillLevel + 1);
    return !!next && beauty.level >= next.needLevel && DI.ModelMgr.ModelBag.checkGoodsEnough(next.cost);
  }

  /** How many gifts the player could make her at once: each raises her by a grade. */
  giftsFor(refId: number): number {
    const beauty = DI.CacheMgr.getCmdMaidVO(refId);
    const grades = DI.Ref.RefMgrmaidGradeRef.getRefAll();
    const gift = grades.find(({ grade }) => grade === (beauty?.grade ?? Number.NaN) + 1)?.cost[0];
    if (!beauty || !gift) return 0;
    return Math.min(DI.ModelMgr.ModelBag.getBagItemNum(gift.refId), grades.length - beauty.grade - 1);
  }

  checkShowRPById(refId: number): boolean {
    return (
      this.redPointForYH(refId) ||
      this.redPointForSC(refId) ||
      this.redPointForCX(refId) ||
      this.redPointForJN(refId)
    );
  }

  /** @param onlyAtFirst - answers yes only to the first who asks so */
  checkShowRP(onlyAtFirst = false): boolean {
    if (onlyAtFirst) {
      if (!this.firstLogin) return false;
      this.firstLogin = false;
    }
    if (!DI.ModelMgr.ModelTask.checkOpen(eCARD_FUNCTION_TYPE.ningxiangge, false)) return false;
    return DI.CacheMgr.getTlCmdMaidVO().some(({ refId }) => this.checkShowRPById(refId));
  }
}
