/*
 * Owns the screens of the gem mine and registers their controller. Five screens can be opened by
 * key, so other modules need not import their classes. The log, ranking and shop have no key and
 * are reached through their fields.
 */
import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { DI } from '#app/controller/di';
import type { CmdMine } from '#app/generated/messages';
import { type MineBonus, MineBuffTips } from './mine-buff-tips';
import { MineInfo } from './mine-info';
import { MineLog } from './mine-log';
import { MineMain } from './mine-main';
import { MineMyInfo } from './mine-my-info';
import { MineRankMain } from './mine-rank-main';
import { MineRewards } from './mine-rewards';
import { MineShop } from './mine-shop';

/** Parameters of the screens that `openPanelByKey` opens. */
interface Panels {
  main: undefined;
  info: CmdMine;
  myInfo: CmdMine;
  reward: number;
  buff: MineBonus;
}

export class CtrlMine extends CtrlBehavior {
  declare static readonly instance: CtrlMine;

  readonly mineMain = this.createUI(MineMain);
  readonly mineLog = this.createUI(MineLog);
  readonly mineRankMain = this.createUI(MineRankMain);
  readonly mineRewards = this.createUI(MineRewards);
  readonly mineInfo = this.createUI(MineInfo);
  readonly mineMyInfo = this.createUI(MineMyInfo);
  readonly mineShop = this.createUI(MineShop);
  readonly mineBuffTips = this.createUI(MineBuffTips);

  /**
   * `Key` ties the data to the screen: `reward` accepts a level, `info` a mine. `data` is optional
   * for all keys, so the compiler does not notice when it is left out.
   */
  openPanelByKey<Key extends keyof Panels>(key: Key, data?: Panels[Key]): void {
    const panels = {
      main: this.mineMain,
      info: this.mineInfo,
      myInfo: this.mineMyInfo,
      reward: this.mineRewards,
      buff: this.mineBuffTips,
    };
    // The compiler cannot match the chosen screen with its parameter type here, so the cast
    // switches that check off. The signature makes it for callers.
    panels[key]?.load(data as never);
  }

  closeAllMine(): void {
    this.closeScreens();
  }
}

DI.CtrlMgr.initCtrl(CtrlMine);

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlMine: CtrlMine;
  }
}
