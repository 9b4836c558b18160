import { modelOf } from '#app/base/model-of';
import { DI } from '#app/controller/di';
import { TimeUtil } from '#app/utils/time-util';
import { LordAssist } from './lord-assist';

/** The lord's mansion: what he forges for himself, and who helps him. */
export class ModelLord extends modelOf({ assist: LordAssist }) {
  static override __cname = 'ModelLord';
  declare static readonly instance: ModelLord;

  override readonly tables = ['compomentLevelRef'] as const;

  /** Whether the smithy can be raised to its next level now. */
  canUpForgeLevel(): boolean {
    const { level = 1, levelEndTime = 0 } = DI.CacheMgr.getCmdLordVO() ?? {};
    const next = DI.Ref.RefMgrcompomentLevelRef.getRef('id', level + 1);
    if (!next || levelEndTime > TimeUtil.nowSec()) return false;
    return DI.ModelMgr.ModelBag.checkGoodsEnough(next.needGoods);
  }
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelLord: ModelLord;
  }
}
