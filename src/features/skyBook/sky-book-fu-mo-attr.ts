/*
 * Gathers the effects of the constellation's level and of the stratagems placed in it, sums them
 * and lists the result. This happens once, in `init`.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { summedEffects } from '#app/game/hero/gear/gear-gain';
import { List } from '#platform/ui/list';
import { baseEffects } from './base-effects';
import { showAttributes } from './show-attributes';

/** All attributes from the constellation, including its stratagems. */
export class SkyBookFuMoAttr extends GameLayerProxy {
  override getUIClass = () => LayerSkyBookFuMoAttr;
  override getUrl = () => 'ui://天书/组件_天书_附魔加成';
}

class LayerSkyBookFuMoAttr extends GameLayer<SkyBookFuMoAttr> {
  override readonly closesForOthers = true;

  override init(): void {
    const book = DI.CacheMgr.getCmdSkyBook();
    const level = DI.Ref.RefMgrskyBookMagicLevelRef.getRef('level', book?.magicLevel ?? 0);
    const shining = (book?.magicPloyInfo ?? []).flatMap(({ ployUniqueId }) => {
      const ploy = DI.ModelMgr.ModelSkyBook.getSkyBookPloy(ployUniqueId);
      // The star is the index: a stratagem with 2 stars adds entry 2 alone, not the entries below
      // it. A stratagem that isn't found, or a star without an entry, adds nothing.
      return ploy?.skyBookPloyRef.magicEffect[ploy.star] ?? [];
    });
    const own = level ? [...baseEffects(level), ...level.effect] : [];
    showAttributes(this.com.tm('list_attr', List), summedEffects([...own, ...shining]));
  }
}
