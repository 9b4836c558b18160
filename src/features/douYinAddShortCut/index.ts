import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { DI } from '#app/controller/di';
import { DouYinAddShortCut } from './dou-yin-add-short-cut';
import { DouYinScene } from './dou-yin-scene';

/** Controller of the gifts for adding a shortcut and for opening the game from the host's sidebar. */
export class CtrlDouYinAddShortCut extends CtrlBehavior {
  declare static readonly instance: CtrlDouYinAddShortCut;

  readonly shortcut = this.createUI(DouYinAddShortCut);
  readonly scene = this.createUI(DouYinScene);

  openLayerMain(): void {
    this.shortcut.load();
  }

  openDouyinScene(): void {
    this.scene.load();
  }
}

DI.CtrlMgr.initCtrl(CtrlDouYinAddShortCut);

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlDouYinAddShortCut: CtrlDouYinAddShortCut;
  }
}
