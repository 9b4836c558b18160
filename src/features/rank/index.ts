import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { DI } from '#app/controller/di';
import type { Int64 } from '#framework/proto/int64';
import { type Challenge, RoleInfo } from './role-info';

/** Shows who leads, and who somebody is. */
export class CtrlRank extends CtrlBehavior {
  static override __cname = 'CtrlRank';
  declare static readonly instance: CtrlRank;

  override readonly toCome = ['showLayerRankMain', 'showLayerRank'] as const;

  readonly RoleInfo = this.createUI(RoleInfo);

  /**
   * Opens a player's card.
   *
   * @param viewType - how he is looked at, see `cardViews`: 0 on the own server, −1 on another one
   * @param data - for those who can be challenged from there
   */
  showLayerRoleInfo(playerId: Int64, viewType = 0, data?: Challenge): void {
    this.RoleInfo.load([playerId, viewType, data]);
  }

  /** Closes all its screens. */
  unload(): void {
    for (const screen of this.tmUI.values()) if (screen.isLoad) screen.unload();
  }
}

DI.CtrlMgr.initCtrl(CtrlRank);

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlRank: CtrlRank;
  }
}
