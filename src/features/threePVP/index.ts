/*
 * Registers the controller of the 3v3 contest and creates the proxies of its screens. Other code
 * reaches a screen through `DI.CtrlMgr.Ctrl3v3` and calls `load` on one of the fields, so it
 * needn't import the screen's file.
 */
import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { DI } from '#app/controller/di';
import { Proxy3v3ChallengeReward } from './challenge-reward';
import { Proxy3v3ChallengeCompared } from './fights/challenge-compared';
import { Porxy3v3BattleFormation } from './fights/fighting-order';
import { Proxy3v3BattleRecord } from './fights/past-fights';
import { Proxy3v3SelectRival } from './fights/select-rival';
import { Proxy3v3AddPalyerMain } from './hall/add-player';
import { Proxy3v3AllianceHall } from './hall/alliance-hall';
import { Proxy3v3Main } from './main';
import { Proxy3v3RankMain } from './ranking';

/** 3v3 contest: teams of three players fight teams of all servers. */
export class Ctrl3v3 extends CtrlBehavior {
  /**
   * `declare` states the type and creates no field, so the value has to be set elsewhere.
   */
  declare static readonly instance: Ctrl3v3;

  readonly Proxy3v3Main = this.createUI(Proxy3v3Main);
  readonly Proxy3v3AllianceHall = this.createUI(Proxy3v3AllianceHall);
  readonly Proxy3v3AddPalyerMain = this.createUI(Proxy3v3AddPalyerMain);
  readonly Proxy3v3SelectRival = this.createUI(Proxy3v3SelectRival);
  readonly Proxy3v3ChallengeCompared = this.createUI(Proxy3v3ChallengeCompared);
  readonly Proxy3v3BattleFormation = this.createUI(Porxy3v3BattleFormation);
  readonly Proxy3v3BattleRecord = this.createUI(Proxy3v3BattleRecord);
  readonly Proxy3v3ChallengeReward = this.createUI(Proxy3v3ChallengeReward);
  readonly Proxy3v3RankMain = this.createUI(Proxy3v3RankMain);
}

// Runs when this module is imported; without that import the controller isn't registered here.
DI.CtrlMgr.initCtrl(Ctrl3v3);

/**
 * Adds the type of the entry to the manager. It has no effect at run time, where `initCtrl` does
 * the registering.
 */
declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    Ctrl3v3: Ctrl3v3;
  }
}
