import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { DI } from '#app/controller/di';
import { ElementPlaneMap } from './map';
import { ElementPlaneRankMain } from './ranking';
import { ElementPlannChallenge } from './site';

/** Controller of the ruins: the map with five gates, the site behind each gate, and the ranking. */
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

  /** @param refId - id of a site in `elementPlaneRef` */
  showElementPlannChallenge(refId: number): void {
    this.ElementPlannChallenge.load(refId);
  }

  /** Closes all screens of the ruins. */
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
