import { DI } from '#app/controller/di';
import { RedDotBase } from '#app/game/red-dot/red-dot-base';

/** Counts the skins whose level can be raised now. That is done with a hero who has them, so he must be there. */
export class RDHeroSkin extends RedDotBase {
  override getNumber(): number {
    const kinds = new Set(DI.CacheMgr.getTlCmdHero().map(({ monsterRefId }) => monsterRefId));
    return [...kinds].reduce((sum, kind) => sum + this.getNumByRefId(kind), 0);
  }

  /** Those of one kind of hero. */
  getNumByRefId(monsterRefId: number): number {
    return DI.ModelMgr.ModelHero.getTlRefSkin(monsterRefId).filter(({ refId }) => canRaise(refId)).length;
  }

  /** 1 for a skin that can be raised. */
  getSkinRedByRefId(skinId = 0): number {
    return Number(canRaise(skinId));
  }
}

/** A skin is raised with more of the same, or with something else. */
function canRaise(skinId: number): boolean {
  const { ModelBag, ModelHero } = DI.ModelMgr;
  const level = ModelHero.getSkinLevel(skinId);
  const next = level && DI.Ref.RefMgrskinLevelRef.getRef(['refId', 'level'], skinId, level + 1);
  if (!next) return false;
  const [skins] = next.levelUpConsume;
  const [other] = next.levelUpOtherConsume;
  return (
    (!!skins && ModelHero.getSkinNum(skinId) >= skins.number) ||
    (!!other && ModelBag.checkGoodsEnough([other]))
  );
}
