import type { Screens } from '#app/controller/added-screens';
import { DI } from '#app/controller/di';
import type { Int64 } from '#framework/proto/int64';
import { HeroAwake } from './hero-awake';
import { type AwakeSelectParams, HeroAwakeHeroSelect } from './hero-awake-hero-select';

const screens = {
  _LayerHeroAwake: HeroAwake,
  _LayerHeroAwakeHeroSelect: HeroAwakeHeroSelect,
  openLayerHeroAwake: (heroId: Int64) => DI.CtrlMgr.CtrlHero._LayerHeroAwake.load(heroId),
  openLayerHeroAwakeHeroSelect: (params: AwakeSelectParams) =>
    DI.CtrlMgr.CtrlHero._LayerHeroAwakeHeroSelect.load(params),
};

export default { CtrlHero: screens };

declare module '../ctrl-hero' {
  interface CtrlHero extends Screens<typeof screens> {}
}
