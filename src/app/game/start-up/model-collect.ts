import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { EngineMain } from '#engine/engine-main';
import { HttpUtil } from '#main/http-util';
import { stage } from '#platform/stage/stage';
import { CollectType } from './collect-type';

/** Milestones after which the player is in the city and no longer counts as new. */
const lastMilestones: readonly string[] = [CollectType.account_login_ok, CollectType.load_finish];

/** Channel of test builds. */
const testChannel = 'neiwang-neiwang-01';

/**
 * Reports the milestones of new players, so that the publisher sees where they give up. Each device reports until it
 * has reached the last milestone once. Use `DI.submitCollect`.
 */
export class ModelCollect extends ModelBehavior {
  declare static readonly instance: ModelCollect;

  static readonly startKey = 'setup';
  static readonly finishKey = 'end';

  /** Kind of tracking, for channels that need it. */
  trackType = '';
  /** URL of the reports. If it is empty, nothing is sent. */
  collectUrl = '';

  private isClosed = false;

  collectStart(): void {
    this.collect(ModelCollect.startKey);
  }

  collectFinish(): void {
    this.collect(ModelCollect.finishKey);
  }

  submitCollect(milestone: string | undefined): void {
    if (!milestone) return;
    this.collect(milestone);
    if (lastMilestones.includes(milestone)) this.collectFinish();
  }

  collect(milestone: string): void {
    const { startKey, finishKey } = ModelCollect;
    if (milestone === startKey && EngineMain.readLocalStorage(finishKey) === '1') this.isClosed = true;
    if (this.isClosed) return;
    this.send(milestone);
    if (milestone !== finishKey) return;
    this.isClosed = true;
    EngineMain.saveLocalStorage(finishKey, '1');
  }

  private send(milestone: string): void {
    const { ModelAccount, ModelPublicData, ModelServer } = DI.ModelMgr;
    const { versionData, deviceInfo } = ModelPublicData;
    const isIOSShell = EngineMain.isNative && EngineMain.isIOS;
    if (isIOSShell || !this.collectUrl || versionData.channel === testChannel) return;
    void HttpUtil.httpGet(this.collectUrl, {
      APIVersion: '0.6.0',
      udId: DI.SDKMgr.getDeviceId(),
      serverId: ModelAccount.getUserInfo() ? String(ModelServer.serverId) : '',
      kingdom: milestone,
      phylum: 0,
      status: undefined,
      source: EngineMain.sDeviceInfo || 'browser',
      creative: versionData.channel,
      clientVersion: '1.0.0',
      gameId: '6',
      phone: deviceInfo.deviceModel ?? '',
      system: deviceInfo.systemVersion ?? '',
      ratio: `${stage.view.width}*${stage.view.height}`,
      extra: '',
      simulator: 0,
    });
  }
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelCollect: ModelCollect;
  }
}
