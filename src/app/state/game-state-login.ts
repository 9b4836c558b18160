import { DI } from '#app/controller/di';
import { FW } from '#framework/fw';
import { hasNewerClient } from '#platform/host/newer-client';
import { restartClient } from '#platform/host/restart';
import { GameState } from './game-state';

/** Nobody plays. The login screen leads on. */
export class GameStateLogin extends GameState {
  /** A client that has just started never looks for a newer one: servers that differ can't make it start again and again. */
  private isBack = false;

  override async enter(): Promise<void> {
    DI.CtrlMgr.CtrlLogin.login.load();
    if (this.isBack) void this.giveWay();
    this.isBack = true;
    FW.FWEvent.addOnShow(this, this.giveWay);
  }

  override async exit(): Promise<void> {
    FW.FWEvent.eventProxy.removeCallerListener(this);
  }

  /** Nothing is lost here when a newer client takes over, and nobody has to be asked. */
  private async giveWay(): Promise<void> {
    if ((await hasNewerClient()) && DI.GameStateMgr.getRunning() === this) restartClient();
  }
}
