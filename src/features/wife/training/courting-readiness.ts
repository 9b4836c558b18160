import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';

/** Checks which trainings of a beauty are possible now, for badges. */
export class CourtingReadiness extends ModelBehavior {
  override readonly tables = ['maidLevelRef', 'maidGradeRef', 'maidStarRef', 'maidSkillRef'] as const;

  /** `true` until the first call of `checkShowRP(true)`. */
  firstLogin = true;
  /** Whether the player has tapped the reminder on the home screen. */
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

  /** Number of gifts that the player can afford; each raises her grade by one. */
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

  /** @param onlyAtFirst - return `true` at most for the first such call */
  checkShowRP(onlyAtFirst = false): boolean {
    if (onlyAtFirst) {
      if (!this.firstLogin) return false;
      this.firstLogin = false;
    }
    if (!DI.ModelMgr.ModelTask.checkOpen(eCARD_FUNCTION_TYPE.ningxiangge, false)) return false;
    return DI.CacheMgr.getTlCmdMaidVO().some(({ refId }) => this.checkShowRPById(refId));
  }
}
