import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { SendInfoType } from '#app/game/sdk/sdk-interface';
import { loadPackage } from '#app/load-package';
import { DelayUtil } from '#framework/delay-util';
import { FW } from '#framework/fw';
import { Pool } from '#framework/pool';
import { UIMgr } from '#framework/ui/ui-mgr';
import { ModuleMgr } from '#main/module-mgr';
import { loadAllCharacters, loadGameFonts, loadLettering } from '#platform/look/load-fonts';
import { closeAllScreens } from './close-all-screens';
import { GameSession, type Step } from './game-session';
import { GameState } from './game-state';

interface RunningParams {
  /** Whether the loading screen is open already. */
  isreconnect?: boolean;
}

/** Class names of the mini-games that new players may play before they see the city. */
const firstGames = ['DefendZombie', 'ZombieGame', 'GunMaster'];

const notLoaded = '加载失败，请检查网络后重试';
const notConnected = '进入游戏连接失败';

/** Maximum milliseconds to wait for fonts. Texts are drawn again when their font arrives later. */
const fontTimeout = 5000;

/**
 * A session runs: an account is in the game or creates its role. `enter` loads everything that the game needs, in a
 * fixed order. `exit` removes all of it, so that the next account starts clean.
 */
export class GameStateRunning extends GameState {
  static readonly loadPackage = loadPackage;

  override async enter({ isreconnect = false }: RunningParams = {}): Promise<void> {
    const steps = [
      () => DI.Ref.RefMgrloadingRef.preloadRef(),
      () => isreconnect || showLoadingView(50, 1, 96),
      pauseGuide,
      reported('init_model', () => DI.ModelMgr.enter()),
      reported('init_ctrl', () => DI.CtrlMgr.enter()),
      () => DI.CtrlMgr.CtrlAudio.stopMusic(),
      reported('load_proto', loadProtocol),
      reported('init_cache', () => DI.CacheMgr.init()),
      connect,
    ];
    if (await GameSession.current.runSteps(steps, 40)) await GameStateRunning.loginGame();
  }

  /** Logs the role in. A player without a role on this server creates one first. */
  static async loginGame(): Promise<void> {
    const session = GameSession.current;
    DI.submitCollect('account_login');
    await DI.ModelMgr.ModelLogin.playerLogin();
    // A connection that breaks meanwhile is restored by itself, including the login.
    const isBroken = DI.Net.isReconnecting;
    if (isBroken) await session.waitUntil(() => !DI.Net.isReconnecting);
    if (session.isOver) return;
    const { roleLogin } = DI.ModelMgr.ModelLogin;
    if (!roleLogin) {
      await (isBroken ? session.giveUp(notConnected) : leaveAfterFailure());
    } else if (!roleLogin.playerId) {
      DI.CtrlMgr.CtrlLoading.closeLoadingView();
      await openRoleCreation(session);
    } else if (await GameStateRunning.entenGame()) {
      DI.submitCollect('account_login_ok');
      console.log('角色登入成功');
      DI.SDKMgr.getSDK().upDateUserInfo(SendInfoType.EnterServer);
    }
  }

  /**
   * Loads the game for a role that is logged in, and shows the city. Returns whether that succeeded; otherwise the
   * player is back at the login.
   */
  static entenGame(): Promise<boolean> {
    const session = GameSession.current;
    const { CtrlLoading, CtrlMainCity } = DI.CtrlMgr;
    return session.runSteps([
      () => CtrlLoading.hasLoadingView() || showLoadingView(30, 1, 98),
      loadPlayer,
      // Drawings with text are only drawn once, so they need the fonts.
      waitForFonts,
      () => loadPackage('主界面'),
      reported('load_ref', loadTables),
      () => DI.ModelMgr.ModelServer.saveServerId(),
      () => DI.ModelMgr.afterEnterGame(),
      () => DI.CtrlMgr.afterEnterGame(),
      () => CtrlMainCity.try2EnterGame(),
      waitForCity,
      () => CtrlMainCity.showTransformationView(true),
      () => DI.ModelMgr.Modelbattle.cmdGetBattleReqMsg(),
      () => CtrlLoading.closeLoadingView(),
      () => void loadLettering().then(loadAllCharacters),
    ]);
  }

  /** Can be called twice. */
  override async exit(): Promise<void> {
    GameSession.current.end();
    showLoadingView(30, 0.5, 96);
    pauseGuide();
    DI.DIEvent.dispatchEvent(DIEventType.SERVER_CLOSE);
    await closeAllScreens();
    await DI.ModelMgr.exit();
    await DI.CtrlMgr.exit();
    Pool.clearAllPool();
    DI.CacheMgr.clearAll();
    DI.CtrlMgr.CtrlLoading.closeLoadingView();
  }

  /** The server may have confirmed a purchase meanwhile: make the screens with offers refresh. */
  override reconnectSuc(): void {
    const lookAgain = () => DI.Net.eventProxy.execute('CmdPayBC');
    DelayUtil.addDelayCallFunc(lookAgain, 'ReconnectSucCmdPayBC', this, 1000);
  }

  override reconnectFail(): void {
    DI.CtrlMgr.CtrlTip.showReconnectFail(FW.G_W('请重新登录游戏'), this.returnToLogin, this);
  }

  private async returnToLogin(): Promise<void> {
    DI.SDKMgr.getSDK().loginOut();
    await this.exit().catch(error => this.error('reconnectFail exit Error', error));
    showLoadingView(30, 1, 96);
    await DI.GameStateMgr.switchToLogin();
    DI.CtrlMgr.CtrlLoading.closeLoadingView();
  }
}

/** Wraps a step so that its start and end are reported as milestones. */
function reported(name: string, step: Step): Step {
  return async session => {
    DI.submitCollect(`start_${name}`);
    await step(session);
    DI.submitCollect(`end_${name}`);
  };
}

async function loadProtocol(session: GameSession): Promise<void> {
  const { protoCoder } = DI.Net.protoMgr;
  const isReady = (await ModuleMgr.inst.loadModuleProto()) && (await protoCoder.init());
  if (!isReady) await session.giveUp(notLoaded);
}

async function connect(session: GameSession): Promise<void> {
  DI.submitCollect('start_connect_server');
  const isConnected = await DI.Net.connectServer();
  DI.submitCollect('end_connect_server');
  DI.submitCollect(isConnected ? 'connect_server_success' : 'connect_server_fail');
  if (!isConnected) await session.giveUp(notConnected);
}

async function loadPlayer(session: GameSession): Promise<void> {
  const isAnswered = await DI.ModelMgr.ModelLogin.enterGame();
  if (session.isOver || (isAnswered && DI.CacheMgr.getCmdPlayer())) return;
  if (isAnswered) FW.Log.error('CmdPlayerDataReqMsg: the answer lacks the player, a push of CmdPlayerVO');
  FW.showTip(FW.G_W('角色登入失败'));
  await leaveAfterFailure();
}

async function leaveAfterFailure(): Promise<void> {
  DI.submitCollect('account_login_fail');
  await DI.GameStateMgr.switchToLoginByMyself();
}

/** If the guide is on, a new account sees the intro first and creates the role there. */
function openRoleCreation(session: GameSession): Promise<void> {
  const { CtrlGuide, CtrlLogin } = DI.CtrlMgr;
  const { hideGuideOpenAni } = DI.ModelMgr.ModelPublicData.serverBackstageData.serverGameConfig;
  const isGuided = CtrlGuide.debugGuide && !hideGuideOpenAni;
  const screen = isGuided ? CtrlGuide.guideStart : CtrlLogin.regist;
  screen.load();
  return session.waitForScreen(screen);
}

/** Resolves when the city or a mini-game before it is open. */
function waitForCity(session: GameSession): Promise<void> {
  const { CtrlMainCity } = DI.CtrlMgr;
  const isThere = () => CtrlMainCity.isEnterMainCity || isInFirstGame();
  return CtrlMainCity.mainCity.isLoad
    ? session.waitForScreen(CtrlMainCity.mainCity, isThere)
    : session.waitUntil(isThere);
}

async function waitForFonts(): Promise<void> {
  let areLoaded = false;
  void loadGameFonts().then(() => {
    areLoaded = true;
  });
  await FW.Task.waitUntil(() => areLoaded, undefined, 0, fontTimeout);
}

async function loadTables(session: GameSession): Promise<void> {
  const start = performance.now();
  const isReady = await DI.Ref.initAsync();
  console.log('加载ref：', `${Math.round(performance.now() - start)}ms`);
  if (!isReady) await session.giveUp(notLoaded);
}

function isInFirstGame(): boolean {
  return UIMgr.instance.getAllRunning().some(({ className }) => firstGames.includes(className));
}

/** Shows the loading screen. Its bar grows by `percent` every `interval` milliseconds, up to `limit`. */
function showLoadingView(interval: number, percent: number, limit: number): void {
  const { CtrlLoading } = DI.CtrlMgr;
  CtrlLoading.showLoadingView();
  CtrlLoading.autoUpdateLoadingView(interval, percent, limit);
}

function pauseGuide(): void {
  DI.CtrlMgr.CtrlGuide.isEnable = false;
}
