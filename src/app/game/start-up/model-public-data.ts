import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import type { Offer, PayExtend } from '#app/game/recharge/pay/offer';
import { PayDesk } from '#app/game/recharge/pay/pay-desk';
import type { CmdPayBC } from '#app/generated/messages';
import { HotUpdateMgr } from '#app/hot-update/hot-update-mgr';
import { EngineMain } from '#engine/engine-main';
import { Func } from '#framework/func';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import { isOne } from './is-one';
import { LocalVersionData } from './local-version-data';
import { ServerBackstageData } from './server-backstage-data';
import { ServerDataAfterLogin } from './server-data-after-login';
import type { ServerRecord } from './server-record';

/** A notice of the publisher in the login. */
export interface GameNotice {
  title: string;
  content: string;
}

/** Facts on the device from a native shell. */
interface DeviceInfo {
  manufacturer?: string;
  versionName?: string;
  versionCode?: number | string;
  barHeight?: number;
  systemName?: string;
  systemVersion?: string;
  deviceModel?: string;
  androidVersion?: number;
}

/** Failed requests for the configuration after which the player sees a message. */
const maxSilentRetries = 3;
/** Taps on the login's hidden button that turn on the tester mode. */
const testerTaps = 5;

/**
 * Settings of this build and the publisher's configuration: the channel, switches for features, and the URLs of all
 * services. Also starts payments.
 *
 * ```ts
 * const { ModelPublicData } = DI.ModelMgr;
 * if (ModelPublicData.isDiscount) showDiscountMark();
 * ModelPublicData.creatPayOrder(offer, { rechargeType: RechargeType.Daily, id: String(refId), subId: 0 });
 * ```
 */
export class ModelPublicData extends ModelBehavior {
  declare static readonly instance: ModelPublicData;

  readonly versionData = new LocalVersionData();
  readonly serverBackstageData = new ServerBackstageData();
  readonly serverDataAfterLogin = new ServerDataAfterLogin();
  readonly deviceInfo: DeviceInfo = {};

  clickTestTime = 0;
  /** Whether the player has turned on the tester mode. */
  isCustomWhiteUser = false;

  private payDesk = new PayDesk();
  private imei: string | undefined;
  private reviewServers: readonly number[] | undefined;

  // ---- Startup

  /**
   * Loads the configuration. Retries until that succeeds, and shows a message on the first loading screen if it takes
   * long.
   */
  async init(): Promise<void> {
    const { versionData, serverBackstageData } = this;
    const { ModelCollect, ModelServer } = DI.ModelMgr;
    await versionData.init();
    ModelCollect.trackType = versionData.trackType;
    ModelCollect.collectStart();
    DI.submitCollect('end_init_local_version');
    ModelServer.initDefaultServerId(versionData.version_type);
    DI.submitCollect('start_request_server_data');
    let questions = 0;
    await serverBackstageData.requestGameInfo(versionData, () => {
      if (++questions === maxSilentRetries) {
        globalThis.tellFirstLoading?.(FW.G_W('网络不畅，正在重新连接，请稍候…'));
      }
    });
    globalThis.tellFirstLoading?.();
    const { trackUrl, hotUpdateUrl } = serverBackstageData.serverGameConfig;
    if (!trackUrl) this.error('没有配置打点url,trackUrl');
    ModelCollect.collectUrl = trackUrl;
    HotUpdateMgr.localVersion = versionData.version;
    HotUpdateMgr.inst().setHotUpdateUrl(hotUpdateUrl, serverBackstageData.getVersionName());
    DI.submitCollect('end_request_server_data');
  }

  get isInitOK(): boolean {
    return this.serverBackstageData.isLoaded;
  }

  // ---- Build and channel

  get versionType(): string | undefined {
    return this.versionData.version_type;
  }

  getLoginUrl(): string | null {
    return this.serverBackstageData.getLoginUrl();
  }

  getRegisterUrl(): string | null {
    return this.serverBackstageData.getRegisterUrl();
  }

  getServerListData(): readonly ServerRecord[] | null {
    return this.serverBackstageData.getServerListData();
  }

  getChannelCode(): string | null {
    return this.serverBackstageData.getChannelCode();
  }

  /** URL of the products on sale in this channel. */
  getPayConfigUrl(): string | null {
    if (!this.isInitOK) return null;
    return StringUtil.formatS(this.serverBackstageData.getPayConfigUrl(), [
      this.serverBackstageData.getSmallChannel(),
    ]);
  }

  getNoticeUrl(): string {
    return this.serverBackstageData.getNoticeUrl();
  }

  getLanguage(): string {
    return 'zh-CN';
  }

  /** Random id of this device, kept in local storage. */
  get Imei(): string {
    if (!this.imei) {
      this.imei = EngineMain.readLocalStorage('imei') || Func.uuid(17, null);
      EngineMain.saveLocalStorage('imei', this.imei);
    }
    return this.imei;
  }

  // ---- Reviews. While an app store reviews a version, its players see a simpler game without payments.

  /** Whether this build is under review. */
  get isTiShenVersion(): boolean {
    return this.config.tishenVerCode === String(this.versionData.versionCode);
  }

  /** Whether the chosen server or this build is under review. */
  get isTiShenServer(): boolean {
    if (!this.isInitOK) return false;
    this.reviewServers ??= this.config.tlTiShenServerId.split(',').map(id => Number.parseInt(id, 10));
    return this.isTiShenVersion || this.reviewServers.includes(DI.ModelMgr.ModelServer.serverId);
  }

  /** Whether this build accepts payments. */
  get isTishenVerCode(): boolean {
    if (!this.isInitOK) return false;
    const { limitIOSPayVerCode, tishenVerCode } = this.config;
    const excluded = (EngineMain.isIOS && limitIOSPayVerCode) || tishenVerCode;
    return excluded !== String(this.versionData.versionCode);
  }

  /** Skin for servers under review: 1 to 3, or 0 for the normal one. */
  get vestCode(): number {
    return this.isTiShenServer ? this.config.vestCode : 0;
  }

  /** Page of the controller 马甲包 for this edition's looks. */
  get vestPage(): number {
    const { freeGiftOpen } = this.config;
    return freeGiftOpen === '2' || freeGiftOpen === '3' ? 3 : this.vestCode;
  }

  get miniGameType(): string {
    return this.vestCode ? this.versionData.getMiniGameType() : '';
  }

  isWeixinEenterTiShen(): boolean {
    if (!EngineMain.isMiniGameWeiXin) return false;
    if (!this.isTiShenServer) this.error('还没选择服务器！');
    return this.isTiShenServer;
  }

  // ---- Switches of the publisher

  /** Whether paid offers show a discount badge. */
  get isDiscount(): boolean {
    return this.config.discount;
  }

  /** Whether vouchers are discounted. */
  get isDaiJinQuanDiscount(): boolean {
    return !isOne(this.config.isDaiJinQuanNoDiscount);
  }

  /** Whether new players start on a random server instead of the first. */
  get isRandomServer(): boolean {
    return !isOne(this.config.randomServer);
  }

  get autoLogin(): boolean {
    return this.config.autoLogin !== 0;
  }

  // ---- Testers

  checkWhiteUser(): boolean {
    return this.isCustomWhiteUser || !!this.serverDataAfterLogin.dataAfterLogin?.whitelistIP;
  }

  /** Whether the player is a tester and there is a newer version to test. */
  checkWhiteUserAndNextUpdate(): boolean {
    const next = this.serverBackstageData.getNextVersionCode();
    const current = this.serverBackstageData.getVersionCode();
    return this.checkWhiteUser() && current > 0 && next > current;
  }

  addClickTestTime(): void {
    this.clickTestTime++;
    this.log('clickTestTime', this.clickTestTime);
    if (this.isClickTestOK()) this.log('白名单已经开启');
  }

  isClickTestOK(): boolean {
    return this.clickTestTime >= testerTaps;
  }

  // ---- Services

  /** Verifies the channel's login and logs in to the center server. Returns whether both succeeded. */
  async getDataAfterLogin(): Promise<boolean> {
    const account = DI.ModelMgr.ModelAccount.getUserInfo();
    if (!account || !(await this.serverDataAfterLogin.sdkVerification(account))) return false;
    return this.serverDataAfterLogin.requestData(account);
  }

  /** Loads the publisher's notices; `undefined` if there are none. */
  async getGameNotice(): Promise<GameNotice[] | undefined> {
    const address = this.getNoticeUrl();
    const answer = address ? await FW.Http.get<{ list?: GameNotice[] }>(address) : undefined;
    return answer?.list?.length ? answer.list : undefined;
  }

  /**
   * Checks a text of the player for forbidden words. Returns whether it is allowed; otherwise the player has seen why
   * not.
   */
  checkWorldForbid(text: string): Promise<boolean> {
    return DI.SDKMgr.getSDK().checkWorldForbid(text);
  }

  // ---- Payment

  /**
   * Starts the payment for an offer. The goods arrive later with `CmdPayBC`.
   *
   * @param extend - identifies the offer for the server
   * @param onPaid - called on `caller` when the channel has received the payment
   * @param checkCard - whether to offer a discount card from the bag first, if vouchers aren't accepted
   * @param allowVoucher - whether vouchers are accepted
   */
  creatPayOrder(
    offer: Offer | undefined,
    extend: PayExtend = {},
    onPaid?: () => void,
    caller?: unknown,
    checkCard = true,
    allowVoucher = true,
  ): Promise<void> {
    return this.payDesk.sell(offer, extend, { checkCard, allowVoucher }, { onPaid, caller });
  }

  /** False during a payment. */
  get payFinish(): boolean {
    return this.payDesk.payFinish;
  }

  set payFinish(isFinished: boolean) {
    this.payDesk.payFinish = isFinished;
  }

  override async afterEnterGame(): Promise<void> {
    await super.afterEnterGame();
    this.listen(DI.Net, 'CmdPayBC', this.CmdPayBC);
  }

  override async exit(): Promise<void> {
    await super.exit();
    this.payDesk.destroy();
    this.payDesk = new PayDesk();
  }

  /**
   * Handles a confirmed payment. Raised without content if the result of a payment is unknown, for example after a lost
   * connection.
   */
  CmdPayBC(broadcast?: CmdPayBC): void {
    this.payDesk.confirm(broadcast);
  }

  private get config() {
    return this.serverBackstageData.serverGameConfig;
  }
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelPublicData: ModelPublicData;
  }
}
