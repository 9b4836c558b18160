import { CtrlBehavior } from '#app/base/ctrl-behavior';
import type { CmdMonsterVO } from '#app/generated/messages';
import { HeroChangeCamp } from './detail/hero-change-camp';
import { HeroDetailsAttribute } from './detail/hero-details-attribute';
import { HeroInfo } from './detail/hero-info';
import { HeroUpRank } from './detail/hero-up-rank';
import { CampRestraint } from './formation/camp-restraint';
import { HeroFormation } from './formation/hero-formation';
import { HeroGirl, type ReliefChoice } from './formation/hero-girl';
import { HeroBoxAdd } from './hub/hero-box-add';
import { HeroMain } from './hub/hero-main';
import { HeroUpStarRes } from './materials/hero-up-star-res';

/**
 * Opens the screens for heroes, and the formation editor that precedes every battle.
 *
 * ```ts
 * const { CtrlHero } = DI.CtrlMgr;
 * CtrlHero.heroFormation.load({ refId: FormationType.main, lockType: true });
 * CtrlHero.openLayerHeroSkin(hero);
 * ```
 */
export class CtrlHero extends CtrlBehavior {
  declare static readonly instance: CtrlHero;

  readonly heroMain = this.createUI(HeroMain);
  readonly heroInfo = this.createUI(HeroInfo);
  readonly heroUpRank = this.createUI(HeroUpRank);
  readonly heroUpStarRes = this.createUI(HeroUpStarRes);
  readonly HeroDetailsAttribute = this.createUI(HeroDetailsAttribute);
  readonly heroFormation = this.createUI(HeroFormation);
  readonly campRestraint = this.createUI(CampRestraint);
  readonly heroAddBox = this.createUI(HeroBoxAdd);
  private readonly _heroChangeCamp = this.createUI(HeroChangeCamp);
  private readonly _heroGirl = this.createUI(HeroGirl);

  /** Opens the main screen for heroes. Returns false if it was open already. */
  clickHero(): boolean {
    if (this.heroMain.isLoad) return false;
    this.heroMain.load();
    return this.heroMain.isLoad;
  }

  /** Lets the player select the relief of a team. */
  showHeroHelp(choice: ReliefChoice): void {
    this._heroGirl.load(choice);
  }

  closeHeroHelp(): void {
    this._heroGirl.unload();
  }

  showChangeCamp(hero: CmdMonsterVO): void {
    this._heroChangeCamp.load(hero);
  }
}

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlHero: CtrlHero;
  }
}
