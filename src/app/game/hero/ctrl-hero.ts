import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { HeroInfo } from './detail/hero-info';
import { CampRestraint } from './formation/camp-restraint';
import { HeroFormation } from './formation/hero-formation';
import { HeroGirl, type ReliefChoice } from './formation/hero-girl';
import { HeroDetailsAttribute } from './hero-details-attribute';
import { HeroUpRank } from './hero-up-rank';
import { HeroUpStarRes } from './hero-up-star-res';
import { HeroMain } from './hub/hero-main';
import { namesToCome } from './names-to-come';

/**
 * Opens the screens about heroes, and the editor of teams that every battle begins with.
 *
 * ```ts
 * const { CtrlHero } = DI.CtrlMgr;
 * CtrlHero.heroFormation.load({ refId: FormationType.main, lockType: true });
 * CtrlHero.openLayerHeroSkin(hero);
 * ```
 */
export class CtrlHero extends CtrlBehavior {
  static override __cname = 'CtrlHero';
  declare static readonly instance: CtrlHero;

  readonly heroMain = this.createUI(HeroMain);
  readonly heroInfo = this.createUI(HeroInfo);
  readonly heroUpRank = this.createUI(HeroUpRank);
  readonly heroUpStarRes = this.createUI(HeroUpStarRes);
  readonly HeroDetailsAttribute = this.createUI(HeroDetailsAttribute);
  readonly heroFormation = this.createUI(HeroFormation);
  readonly campRestraint = this.createUI(CampRestraint);
  private readonly _heroGirl = this.createUI(HeroGirl);

  override readonly toCome = namesToCome;

  /** Opens the hub. False when it was open already. */
  clickHero(): boolean {
    if (this.heroMain.isLoad) return false;
    this.heroMain.load();
    return this.heroMain.isLoad;
  }

  /** Lets the player pick the relief of a team. */
  showHeroHelp(choice: ReliefChoice): void {
    this._heroGirl.load(choice);
  }

  closeHeroHelp(): void {
    this._heroGirl.unload();
  }
}

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlHero: CtrlHero;
  }
}
