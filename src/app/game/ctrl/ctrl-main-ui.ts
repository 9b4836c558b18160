import { CtrlBehavior } from '../ctrl-behavior';
import { HomeBar } from '../main-city/home-bar';
import { SoldierAni } from '../unit-ani/soldier-ani';

/** Holds the bars around the city. */
export class CtrlMainUI extends CtrlBehavior {
  static override __cname = 'CtrlMainUI';
  declare static readonly instance: CtrlMainUI;

  private readonly homeBar = this.createUI(HomeBar);

  loadMainCityUI(): void {
    this.homeBar.load();
  }

  /** Shows the bars that belong to the marching team, too, and hides the others. */
  loadStageUI(): void {
    this.homeBar.setVisible(true);
  }

  /** @param _withBottom - whether the lower bar goes with the others */
  setMainUIVisible(visible: boolean, _withBottom = true): void {
    this.homeBar.setVisible(visible);
    if (visible) SoldierAni.removeBattleSoldierRes();
  }
}

declare module '../../controller/ctrl-mgr' {
  interface Controllers {
    CtrlMainUI: CtrlMainUI;
  }
}
