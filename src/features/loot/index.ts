import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { DI } from '#app/controller/di';
import type { CmdTreasureStartReqMsg } from '#app/generated/messages';
import type { Goods } from '#app/ref/row-shapes';
import { Loot } from './loot';
import { ProxyLootRewardGet } from './loot-reward-get';
import { TreasureCType } from './pools';
import { SuperTreasureRank } from './super-treasure-rank';
import { SuperTreasureRankReward } from './super-treasure-rank-reward';

/** Controller of the treasure wheels, and of the ranking for the best wheel. */
export class CtrlLoot extends CtrlBehavior {
  declare static readonly instance: CtrlLoot;

  readonly loot = this.createUI(Loot);
  readonly _showRewardGet = this.createUI(ProxyLootRewardGet);

  openLayer(pool = TreasureCType.LuckyTreasure): void {
    this.loot.load(pool);
  }

  /** Shows the reward of a draw. Does nothing if the reward is empty. */
  showRewardGet(tlCmdGoods: readonly Goods[], prams: CmdTreasureStartReqMsg): void {
    if (tlCmdGoods.length) this._showRewardGet.load({ tlCmdGoods, prams });
  }

  openLayerSuperTreasureRank(): void {
    this.createUI(SuperTreasureRank).load();
  }

  openLayerSuperTreasureRankReward(): void {
    this.createUI(SuperTreasureRankReward).load();
  }
}

DI.CtrlMgr.initCtrl(CtrlLoot);

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlLoot: CtrlLoot;
  }
}
