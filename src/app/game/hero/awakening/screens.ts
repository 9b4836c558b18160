/*
 * Adds the awakening screens to the hero controller. The default export groups the layer classes
 * with functions that open them, under the key of the controller they belong to. An opener doesn't
 * use the class listed here directly: it looks the layer up on `CtrlHero` when called and hands
 * its arguments to `load`.
 */
import type { Screens } from '#app/controller/added-screens';
import { DI } from '#app/controller/di';
import type { Int64 } from '#framework/proto/int64';
import { HeroAwake } from './hero-awake';
import { HeroAwakeAttr } from './hero-awake-attr';
import { HeroAwakeAttrDetail } from './hero-awake-attr-detail';
import { type AwakeSelectParams, HeroAwakeHeroSelect } from './hero-awake-hero-select';
import { HeroAwakeRefine } from './hero-awake-refine';
import { HeroAwakeSkill } from './hero-awake-skill';

const screens = {
  _LayerHeroAwake: HeroAwake,
  _LayerHeroAwakeAttr: HeroAwakeAttr,
  _LayerHeroAwakeSkill: HeroAwakeSkill,
  _LayerHeroAwakeRefine: HeroAwakeRefine,
  _LayerHeroAwakeHeroSelect: HeroAwakeHeroSelect,
  _LayerHeroAwakeAttrDetail: HeroAwakeAttrDetail,
  // The property after `CtrlHero` must stay equal to the key of the layer above.
  openLayerHeroAwake: (heroId: Int64) => DI.CtrlMgr.CtrlHero._LayerHeroAwake.load(heroId),
  openLayerHeroAwakeAttr: (heroId: Int64) => DI.CtrlMgr.CtrlHero._LayerHeroAwakeAttr.load(heroId),
  openLayerHeroAwakeSkill: () => DI.CtrlMgr.CtrlHero._LayerHeroAwakeSkill.load(),
  openLayerHeroAwakeRefine: (mId: Int64, type: number) =>
    DI.CtrlMgr.CtrlHero._LayerHeroAwakeRefine.load({ mId, type }),
  openLayerHeroAwakeHeroSelect: (params: AwakeSelectParams) =>
    DI.CtrlMgr.CtrlHero._LayerHeroAwakeHeroSelect.load(params),
  openLayerHeroAwakeAttrDetail: (type: number) => DI.CtrlMgr.CtrlHero._LayerHeroAwakeAttrDetail.load(type),
};

export default { CtrlHero: screens };

declare module '../ctrl-hero' {
  // Makes the entries above visible to the type checker on `CtrlHero`.
  interface CtrlHero extends Screens<typeof screens> {}
}
