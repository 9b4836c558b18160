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
import { GameState } from './game-state';
import { Play, type Step } from './play';

interface RunningParams {
  /** The loading page is shown already. */
  isreconnect?: boolean;
}

/** The small games that a new player may meet before the city, by the class names of their screens. */
const firstGames = ['DefendZombie', 'ZombieGame', 'GunMaster'];

const notLoaded = '加载失败，请检查网络后重试';
const notConnected = '进入游戏连接失败';

/** Milliseconds to wait for fonts. The texts that need them are drawn again when they arrive. */
const fontTimeout = 5000;

/**
 * An account plays, with its role or about to make one. Entering brings up all that play needs, in a fixed order;
 * leaving takes it down again, so that whoever logs in next begins clean.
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
    if (await Play.current.take(steps, 40)) await GameStateRunning.loginGame();
  }

  /** Logs the role in. Who has none on this server makes one first, and enters from there. */
  static async loginGame(): Promise<void> {
    const play = Play.current;
    DI.submitCollect('account_login');
    await DI.ModelMgr.ModelLogin.playerLogin();
    // A line that breaks on the way comes back by itself, with the role logged in.
    const isBroken = DI.Net.isReconnecting;
    if (isBroken) await play.waitUntil(() => !DI.Net.isReconnecting);
    if (play.isOver) return;
    const { roleLogin } = DI.ModelMgr.ModelLogin;
    if (!roleLogin) {
      await (isBroken ? play.giveUp(notConnected) : leaveAfterFailure());
    } else if (!roleLogin.playerId) {
      DI.CtrlMgr.CtrlLoading.closeLoadingView();
      await openRoleCreation(play);
    } else if (await GameStateRunning.entenGame()) {
      DI.submitCollect('account_login_ok');
      console.log('角色登入成功');
      DI.SDKMgr.getSDK().upDateUserInfo(SendInfoType.EnterServer);
    }
  }

  /** Takes a role that is logged in into the city. Gives whether it got there; else the player is back at the login. */
  static entenGame(): Promise<boolean> {
    const play = Play.current;
    const { CtrlLoading, CtrlMainCity } = DI.CtrlMgr;
    return play.take([
      () => CtrlLoading.hasLoadingView() || showLoadingView(30, 1, 98),
      loadPlayer,
      // Signs with letters on them are drawn once.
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

  /** May be called twice. */
  override async exit(): Promise<void> {
    Play.current.end();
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

  /** The server may have confirmed a purchase meanwhile: the screens that offer some look again. */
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

/** A step whose beginning and end count as milestones of a player's first visit. */
function reported(name: string, step: Step): Step {
  return async play => {
    DI.submitCollect(`start_${name}`);
    await step(play);
    DI.submitCollect(`end_${name}`);
  };
}

async function loadProtocol(play: Play): Promise<void> {
  const { protoCoder } = DI.Net.protoMgr;
  const isReady = (await ModuleMgr.inst.loadModuleProto()) && (await protoCoder.init());
  if (!isReady) await play.giveUp(notLoaded);
}

async function connect(play: Play): Promise<void> {
  DI.submitCollect('start_connect_server');
  const isConnected = await DI.Net.connectServer();
  DI.submitCollect('end_connect_server');
  DI.submitCollect(isConnected ? 'connect_server_success' : 'connect_server_fail');
  if (!isConnected) await play.giveUp(notConnected);
}

async function loadPlayer(play: Play): Promise<void> {
  const isAnswered = await DI.ModelMgr.ModelLogin.enterGame();
  if (play.isOver || (isAnswered && DI.CacheMgr.getCmdPlayer())) return;
  if (isAnswered) FW.Log.error('CmdPlayerDataReqMsg: the answer lacks the player, a push of CmdPlayerVO');
  FW.showTip(FW.G_W('角色登入失败'));
  await leaveAfterFailure();
}

async function leaveAfterFailure(): Promise<void> {
  DI.submitCollect('account_login_fail');
  await DI.GameStateMgr.switchToLoginByMyself();
}

/** With the guide on, a new account sees its opening first, and makes the role there. */
function openRoleCreation(play: Play): Promise<void> {
  const { CtrlGuide, CtrlLogin } = DI.CtrlMgr;
  const { hideGuideOpenAni } = DI.ModelMgr.ModelPublicData.serverBackstageData.serverGameConfig;
  const isGuided = CtrlGuide.debugGuide && !hideGuideOpenAni;
  const screen = isGuided ? CtrlGuide.guideStart : CtrlLogin.regist;
  screen.load();
  return play.waitForScreen(screen);
}

/** A small game may come before the city. */
function waitForCity(play: Play): Promise<void> {
  const { CtrlMainCity } = DI.CtrlMgr;
  const isThere = () => CtrlMainCity.isEnterMainCity || isInFirstGame();
  return CtrlMainCity.mainCity.isLoad
    ? play.waitForScreen(CtrlMainCity.mainCity, isThere)
    : play.waitUntil(isThere);
}

async function waitForFonts(): Promise<void> {
  let areLoaded = false;
  void loadGameFonts().then(() => {
    areLoaded = true;
  });
  await FW.Task.waitUntil(() => areLoaded, undefined, 0, fontTimeout);
}

async function loadTables(play: Play): Promise<void> {
  const start = performance.now();
  const isReady = await DI.Ref.initAsync();
  console.log('加载ref：', `${Math.round(performance.now() - start)}ms`);
  if (!isReady) await play.giveUp(notLoaded);
}

function isInFirstGame(): boolean {
  return UIMgr.instance.getAllRunning().some(({ className }) => firstGames.includes(className));
}

/** Shows the loading page. Its bar moves on by so many percent in so many milliseconds, up to a limit. */
function showLoadingView(interval: number, percent: number, limit: number): void {
  const { CtrlLoading } = DI.CtrlMgr;
  CtrlLoading.showLoadingView();
  CtrlLoading.autoUpdateLoadingView(interval, percent, limit);
}

function pauseGuide(): void {
  DI.CtrlMgr.CtrlGuide.isEnable = false;
}
