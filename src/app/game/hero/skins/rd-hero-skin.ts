import { DI } from '#app/controller/di';
import { RedDotBase } from '#app/game/red-dot/red-dot-base';

/** Badge with the number of skins that can be upgraded. The player needs a hero to whom they belong. */
export class RDHeroSkin extends RedDotBase {
  override getNumber(): number {
    const kinds = new Set(DI.CacheMgr.getTlCmdHero().map(({ monsterRefId }) => monsterRefId));
    return [...kinds].reduce((sum, kind) => sum + this.getNumByRefId(kind), 0);
  }

  /** Returns the number of such skins for a hero. */
  getNumByRefId(monsterRefId: number): number {
    return DI.ModelMgr.ModelHero.getTlRefSkin(monsterRefId).filter(({ refId }) => canRaise(refId)).length;
  }

  /** Returns 1 if the skin can be upgraded, and 0 otherwise. */
  getSkinRedByRefId(skinId = 0): number {
    return Number(canRaise(skinId));
  }
}

/** Returns whether the player has enough copies of the skin, or enough other goods. */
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
