import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { DI } from '#app/controller/di';
import { ElementPlaneMap } from './map';
import { ElementPlaneRankMain } from './ranking';
import { ElementPlannChallenge } from './site';

/** The ruins of gods and demons: a court with five gates, and what waits behind them. */
export class CtrlElementPlane extends CtrlBehavior {
  declare static readonly instance: CtrlElementPlane;

  readonly ElementPlaneMap = this.createUI(ElementPlaneMap);
  readonly ElementPlaneRankMain = this.createUI(ElementPlaneRankMain);
  readonly ElementPlannChallenge = this.createUI(ElementPlannChallenge);

  showElementPlaneMap(): void {
    this.ElementPlaneMap.load();
  }

  showElementPlaneRankMain(): void {
    this.ElementPlaneRankMain.load();
  }

  /** @param refId - a row of `elementPlaneRef` */
  showElementPlannChallenge(refId: number): void {
    this.ElementPlannChallenge.load(refId);
  }

  /** Leaves the ruins with all that was opened there. */
  unload(): void {
    this.closeScreens();
  }
}

DI.CtrlMgr.initCtrl(CtrlElementPlane);

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlElementPlane: CtrlElementPlane;
  }
}
