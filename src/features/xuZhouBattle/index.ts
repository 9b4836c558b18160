/*
 * Creates the controller of this feature with one UI proxy for each of its screens, and opens them
 * on request. Opening the feature loads the run from the server first and picks a screen from the
 * answer; the other methods call `load` on a proxy straight away and pass on what the screen
 * needs. Panels of events go through one switch, which turns the kind of an event into a proxy and
 * its arguments. Importing the module registers the controller as a side effect.
 */
import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { DI } from '#app/controller/di';
import { XZ_enent } from './event-kinds';
import { XZgift } from './finds/xz-gift';
import { Bottle, XZmedicine } from './finds/xz-medicine';
import { XZquestionsMany } from './finds/xz-questions-many';
import { XZquestionsOne } from './finds/xz-questions-one';
import { XZroll } from './finds/xz-roll';
import { Seller, XZshop } from './finds/xz-shop';
import type { MapEvent } from './model-xu-zhoubattle';
import { XuZhouAddPanel } from './xu-zhou-add-panel';
import { XuZhouChooseLevel } from './xu-zhou-choose-level';
import { XuZhouFormation } from './xu-zhou-formation';
import { XuZhouLevelReward } from './xu-zhou-level-reward';
import { XuZhouMain } from './xu-zhou-main';
import { XuZhouRankMain } from './xu-zhou-rank';

export { XZ_enent };

/** Xuzhou: runs over several floors with a fixed group of heroes, who keep their wounds. */
export class CtrlXuZhouBattle extends CtrlBehavior {
  declare static readonly instance: CtrlXuZhouBattle;

  readonly XuZhouMain = this.createUI(XuZhouMain);
  readonly XuZhouFormation = this.createUI(XuZhouFormation);
  readonly XuZhouChooseLevel = this.createUI(XuZhouChooseLevel);
  readonly XuZhouLevelReward = this.createUI(XuZhouLevelReward);
  readonly XuZhouRankMain = this.createUI(XuZhouRankMain);
  readonly XuZhouAddPanel = this.createUI(XuZhouAddPanel);
  readonly XZgift = this.createUI(XZgift);
  readonly XZmedicine = this.createUI(XZmedicine);
  readonly XZquestionsOne = this.createUI(XZquestionsOne);
  readonly XZquestionsMany = this.createUI(XZquestionsMany);
  readonly XZroll = this.createUI(XZroll);
  readonly XZshop = this.createUI(XZshop);

  /** Opens the map, or the selection of heroes at the start of a run. */
  async onclickOpen(): Promise<void> {
    // The answer is `undefined` when the feature is locked or the server sends nothing, and then
    // neither screen opens. A run without heroes hasn't started, so it leads to the selection.
    const info = await DI.ModelMgr.ModelXuZhoubattle.CmdXuzhouBattleInfoReqMsg();
    if (info?.selfMonsters.length) this.XuZhouMain.load();
    else if (info) this.XuZhouFormation.load();
  }

  openChooseLevel(stageRefId: number): void {
    this.XuZhouChooseLevel.load(stageRefId);
  }

  openRank(): void {
    this.XuZhouRankMain.load();
  }

  openAddPanel(): void {
    this.XuZhouAddPanel.load();
  }

  openXuZhouLevelReward(): void {
    this.XuZhouLevelReward.load();
  }

  /** Opens the panel of an event, whether it is on the map or stored by the player. */
  openPanelByEventId(event: XZ_enent, info: MapEvent): void {
    // Kinds without a case open nothing, such as `yaoshi` and `junzi`.
    switch (event) {
      case XZ_enent.jinchuangyao:
        // Both bottles share a panel, so the first element of the tuple tells it which one to use.
        this.XZmedicine.load([Bottle.medicine, info]);
        break;
      case XZ_enent.duyao:
        this.XZmedicine.load([Bottle.poison, info]);
        break;
      case XZ_enent.yunyoushangren:
        // The two sellers share a panel in the same way as the bottles.
        this.XZshop.load([Seller.merchant, info]);
        break;
      case XZ_enent.qiyushangdian:
        this.XZshop.load([Seller.encounter, info]);
        break;
      case XZ_enent.baoxiang:
        this.XZgift.load(info);
        break;
      case XZ_enent.xueshitiaozhan1:
        this.XZquestionsOne.load(info);
        break;
      case XZ_enent.xueshitiaozhan2:
        this.XZquestionsMany.load(info);
        break;
      case XZ_enent.changlefang:
        this.XZroll.load(info);
        break;
    }
  }
}

// Runs on import. Code that reads `DI.CtrlMgr.CtrlXuZhouBattle` needs this module to be loaded
// first.
DI.CtrlMgr.initCtrl(CtrlXuZhouBattle);

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlXuZhouBattle: CtrlXuZhouBattle;
  }
}
