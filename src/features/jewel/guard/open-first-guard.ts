import { DI } from '#app/controller/di';
import { openForFirstHero } from '#app/game/hero/gear/open-gear';
import { unlocks } from '#app/game/hero/gear/unlocks';

/** Opens the beads of the first hero who can have some. Returns whether there is one. */
export function openFirstGuard(): boolean {
  return openForFirstHero(unlocks.beads(), heroId =>
    DI.CtrlMgr.getCtrlJewel(jewel => jewel.openLayerJewelHero(heroId)),
  );
}
