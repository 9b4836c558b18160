/*
 * Gathers the screens of the silk road in one controller, through which other code opens them.
 * Loading the module creates the link to the controller manager: the call near the end registers
 * the class, and the declaration after it makes the name known to the type checker.
 */
import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { DI } from '#app/controller/di';
import { SilkRoadTowerTips, SlikRoadTower } from './altars';
import { SRCamelUp } from './caravans/camel-up';
import { SilkRoadCamelInfo } from './caravans/caravan-info';
import { SilkRoadFriends } from './caravans/escort-friends';
import { SRselectCamel } from './caravans/select-camel';
import { SilkDamageReward } from './damage-reward';
import { SCgoldCamel } from './gold-camel';
import { SilkRoadAtkList } from './intercept-list';
import { type RankParams, SilkRoadRankMain } from './rankings';
import { SilkRecord } from './records';
import { SilkRoadMain } from './silk-road-main';

/** Silk road: players of all servers send caravans and rob each other. */
export class CtrlsilkRoad extends CtrlBehavior {
  /**
   * `declare` only narrows the type for TypeScript. It emits no field that could hide an inherited
   * one.
   */
  declare static readonly instance: CtrlsilkRoad;

  /**
   * The proxies are created together with the controller. A screen opens only when `load` is
   * called on its proxy.
   */
  readonly silkRoadMain = this.createUI(SilkRoadMain);
  readonly sRselectCamel = this.createUI(SRselectCamel);
  readonly sRCamelUp = this.createUI(SRCamelUp);
  readonly sCgoldCamel = this.createUI(SCgoldCamel);
  readonly slikRoadTower = this.createUI(SlikRoadTower);
  readonly silkRoadTowerTips = this.createUI(SilkRoadTowerTips);
  readonly silkRoadAtkList = this.createUI(SilkRoadAtkList);
  readonly SilkRecord = this.createUI(SilkRecord);
  readonly silkRoadFriends = this.createUI(SilkRoadFriends);
  readonly silkRoadCamelInfo = this.createUI(SilkRoadCamelInfo);
  readonly silkRoadRankMain = this.createUI(SilkRoadRankMain);
  readonly silkDamageReward = this.createUI(SilkDamageReward);

  /** @param toHunt - whether to open the gold camel, if it is there */
  openMainPanel(toHunt = false): void {
    this.silkRoadMain.load(toHunt);
  }

  /** Closes all screens of the silk road. */
  closeMainPanel(): void {
    this.closeScreens();
  }

  /**
   * `params` choose the ranking to open; the gold camel's screen passes a `type` and an `index`.
   */
  openRank(params: RankParams): void {
    this.silkRoadRankMain.load(params);
  }

  openDamageReward(): void {
    this.silkDamageReward.load();
  }
}

// Runs as a side effect of the import, so the module has to be imported before the controller is
// used.
DI.CtrlMgr.initCtrl(CtrlsilkRoad);

/**
 * Merges with the manager's own interface, so that `DI.CtrlMgr.CtrlsilkRoad` has the right type.
 * It has no effect at run time.
 */
declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlsilkRoad: CtrlsilkRoad;
  }
}
