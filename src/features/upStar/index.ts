import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { DI } from '#app/controller/di';
import { placeholder } from '#app/controller/placeholder';
import { UpStarCasteUpTip } from './up-star-caste-up-tip';
import { UpStarGetNewSkillTip } from './up-star-get-new-skill-tip';
import { UpStarStarUpTip } from './up-star-star-up-tip';

/** Shows what has become of heroes who got another star or rank. */
export class CtrlUpStar extends CtrlBehavior {
  static override __cname = 'CtrlUpStar';
  declare static readonly instance: CtrlUpStar;

  /** The hall in which heroes of all kinds are raised. */
  readonly UpStarMain = placeholder();
  readonly UpStarStarUpTip = this.createUI(UpStarStarUpTip);
  readonly UpStarCasteUpTip = this.createUI(UpStarCasteUpTip);
  readonly UpStarGetNewSkillTip = this.createUI(UpStarGetNewSkillTip);
}

DI.CtrlMgr.initCtrl(CtrlUpStar);

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlUpStar: CtrlUpStar;
  }
}
