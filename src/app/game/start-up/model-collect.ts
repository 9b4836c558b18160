import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { EngineMain } from '#engine/engine-main';
import { HttpUtil } from '#main/http-util';
import { stage } from '#platform/stage/stage';
import { CollectType } from './collect-type';

/** With these a player stands in the city. Nobody counts as new after that. */
const lastMilestones: readonly string[] = [CollectType.account_login_ok, CollectType.load_finish];

/** Builds of this channel are tests. */
const testChannel = 'neiwang-neiwang-01';

/**
 * Reports how far new players come, so that the publisher sees where they give up. A device reports until it has come
 * to the end once. Milestones are submitted with `DI.submitCollect`.
 */
export class ModelCollect extends ModelBehavior {
  declare static readonly instance: ModelCollect;

  static readonly startKey = 'setup';
  static readonly finishKey = 'end';

  /** How the build is tracked; kept for channels that ask. */
  trackType = '';
  /** Where reports go. Nothing is sent while it is empty. */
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
