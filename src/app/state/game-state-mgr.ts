import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { LayerLogin } from '#app/game/login/login';
import { AsyncFSM } from '#framework/async-fsm';
import { FW } from '#framework/fw';
import { NetSocket } from '#framework/net-socket';
import { hasNewerClient } from '#platform/host/newer-client';
import { restartClient } from '#platform/host/restart';
import type { GameState } from './game-state';
import { GameStateLogin } from './game-state-login';
import { GameStateRunning } from './game-state-running';
import { GameStateStart } from './game-state-start';

declare module '#framework/net-socket' {
  interface SocketEvents {
    /** The connection to the player's own server is lost. */
    disconnect: [];
  }
}

/**
 * Where the player is: at the start, at the login or in the game. Reached as `DI.GameStateMgr`.
 *
 * ```ts
 * await DI.GameStateMgr.switchToLoginByMyself(); // the player wants another account
 * ```
 *
 * It also shows him when his connection is lost and comes back.
 */
export class GameStateMgr extends AsyncFSM<GameState> {
  private static current: GameStateMgr | undefined;

  static get instance(): GameStateMgr {
    GameStateMgr.current ??= new GameStateMgr();
    return GameStateMgr.current;
  }

  private constructor() {
    super();
    for (const type of [GameStateStart, GameStateLogin, GameStateRunning]) this.addState(type);
    const { msgEventProxy } = NetSocket;
    msgEventProxy.addListener('disconnect', this, this.disconnect);
    msgEventProxy.addListener('connectFail', this, this.connectFail);
    msgEventProxy.addListener('reconnectOK', this, this.reconnectOK);
    FW.FWEvent.addOnShow(this, this.restartIfOutdated);
  }

  // ---- Changing the state

  startup(): Promise<void> {
    return this.switchTo(GameStateStart);
  }

  /** Ends play, if somebody plays: no server counts him as present any longer. The channel stays logged in. */
  switchToLogin(): Promise<void> {
    void DI.Net.netMgr.onClose();
    return this.switchTo(GameStateLogin);
  }

  /** An account has logged in and chosen its server. */
  swtichToRunning(params?: Parameters<GameStateRunning['enter']>[0]): Promise<void> {
    DI.CtrlMgr.CtrlLogin.login.unload();
    return this.switchTo(GameStateRunning, params);
  }

  /** Lets a role into the game that was just made. Gives whether it is in. */
  entenGame(): Promise<boolean> {
    return GameStateRunning.entenGame();
  }

  /** Ends the play of this account. The login begins anew by itself, for this or another one. */
  switchToLoginByMyself(logsOut = true): Promise<void> {
    LayerLogin.FirstOpen = true;
    DI.ModelMgr.ModelAccount.setUserInfo(null);
    if (logsOut) DI.SDKMgr.getSDK().loginOut();
    return this.switchToLogin();
  }

  /** Lets a newer client take over while nobody plays: nothing is lost then, and nobody has to be asked. */
  async restartIfOutdated(): Promise<void> {
    const isAtLogin = () => this.getRunning() instanceof GameStateLogin;
    if (isAtLogin() && (await hasNewerClient()) && isAtLogin()) restartClient();
  }

  // ---- What happens around the client

  onGameHide(): void {
    this.log('------------ onGameHide');
    DI.DIEvent.dispatchEvent(DIEventType.ON_GAME_HIDE);
  }

  onGameShow(): void {
    this.log('------------ onGameShow');
    DI.DIEvent.dispatchEvent(DIEventType.ON_GAME_SHOW);
  }

  private disconnect(): void {
    this.log('网络断线');
    FW.showLoading('net');
    this.getRunning()?.disconnect();
  }

  private connectFail(): void {
    this.log('重连失败');
    this.getRunning()?.reconnectFail();
    FW.removeLoading('', true);
  }

  private reconnectOK(): void {
    this.log('重连成功');
    this.getRunning()?.reconnectSuc();
    FW.removeLoading('', true);
  }
}
