/*
 * Creates the six screens of the star hall and of hero upgrades under one controller, which other
 * code reaches as `DI.CtrlMgr.CtrlUpStar`. Importing the module is enough, because registering the
 * class is a side effect of loading it.
 */
import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { DI } from '#app/controller/di';
import { ChooseUpStarHero } from './choose-up-star-hero';
import { UpStarCasteUpTip } from './up-star-caste-up-tip';
import { UpStarGetNewSkillTip } from './up-star-get-new-skill-tip';
import { UpStarHeroInfo } from './up-star-hero-info';
import { UpStarMain } from './up-star-main';
import { UpStarStarUpTip } from './up-star-star-up-tip';

/** Star hall, and the screens after an upgrade of stars or rank. */
export class CtrlUpStar extends CtrlBehavior {
  /**
   * `declare` gives this static a type without creating a field.
   */
  declare static readonly instance: CtrlUpStar;

  readonly UpStarMain = this.createUI(UpStarMain);
  readonly ChooseUpStarHero = this.createUI(ChooseUpStarHero);
  readonly UpStarHeroInfo = this.createUI(UpStarHeroInfo);
  readonly UpStarStarUpTip = this.createUI(UpStarStarUpTip);
  readonly UpStarCasteUpTip = this.createUI(UpStarCasteUpTip);
  readonly UpStarGetNewSkillTip = this.createUI(UpStarGetNewSkillTip);
}

DI.CtrlMgr.initCtrl(CtrlUpStar);

/**
 * Affects types only; the controller itself comes from the call above.
 */
declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlUpStar: CtrlUpStar;
  }
}
