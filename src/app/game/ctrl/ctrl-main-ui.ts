import { CtrlBehavior } from '../ctrl-behavior';
import { HomeBar } from '../main-city/home-bar';

/** Holds the bars around the city. */
export class CtrlMainUI extends CtrlBehavior {
  static override __cname = 'CtrlMainUI';
  declare static readonly instance: CtrlMainUI;

  private readonly homeBar = this.createUI(HomeBar);

  loadMainCityUI(): void {
    this.homeBar.load();
  }

  setMainUIVisible(visible: boolean): void {
    this.homeBar.setVisible(visible);
  }
}

declare module '../../controller/ctrl-mgr' {
  interface Controllers {
    CtrlMainUI: CtrlMainUI;
  }
}
