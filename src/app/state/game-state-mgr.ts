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
    /** The connection to the player's own server was lost. */
    disconnect: [];
  }
}

/**
 * State machine with the client's states: start, login and game. Available as `DI.GameStateMgr`.
 *
 * ```ts
 * await DI.GameStateMgr.switchToLoginByMyself(); // the player wants another account
 * ```
 *
 * It also shows when the connection is lost and restored.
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

  // ---- State changes

  startup(): Promise<void> {
    return this.switchTo(GameStateStart);
  }

  /** Ends the session and returns to the login. The player stays logged in to the channel's SDK. */
  switchToLogin(): Promise<void> {
    void DI.Net.netMgr.onClose();
    return this.switchTo(GameStateLogin);
  }

  /** Starts a session. The player must have logged in to an account and chosen a server. */
  swtichToRunning(params?: Parameters<GameStateRunning['enter']>[0]): Promise<void> {
    DI.CtrlMgr.CtrlLogin.login.unload();
    return this.switchTo(GameStateRunning, params);
  }

  /** Enters the game with a role that was just created. Returns whether that succeeded. */
  entenGame(): Promise<boolean> {
    return GameStateRunning.entenGame();
  }

  /** Ends the session and logs out of the account. The login then starts again. */
  switchToLoginByMyself(logsOut = true): Promise<void> {
    LayerLogin.FirstOpen = true;
    DI.ModelMgr.ModelAccount.setUserInfo(null);
    if (logsOut) DI.SDKMgr.getSDK().loginOut();
    return this.switchToLogin();
  }

  /** Restarts an outdated client while the login is open. The player would lose nothing, so he isn't asked. */
  async restartIfOutdated(): Promise<void> {
    const isAtLogin = () => this.getRunning() instanceof GameStateLogin;
    if (isAtLogin() && (await hasNewerClient()) && isAtLogin()) restartClient();
  }

  // ---- Events of the host and the connection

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
