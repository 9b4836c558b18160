/*
 * Sends login events and chat lines to a publisher's report service over HTTP. Both methods first
 * ask `isReporting`, then gather data from the other models, post it, and let `check` turn the
 * answer into a boolean and a log entry. They need the address in the settings and the matching
 * channel adapter.
 */
import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { CmdChatChannel } from '#app/generated/enums';
import { settings } from '#app/utils/settings';
import { TimeUtil } from '#app/utils/time-util';
import { FW } from '#framework/fw';
import { SDK_TYPE } from './sdk-type';

interface ReportAnswer {
  /** 200 on success. */
  code?: number;
  message?: string;
}

/** Reports logins and chats to the publisher of the WeChat edition. Does nothing in other editions. */
export class ModelWx extends ModelBehavior {
  /**
   * Only narrows the type. Without `declare`, a field of its own could be created here and hide an
   * inherited instance.
   */
  declare static readonly instance: ModelWx;

  /** The publisher's name for this game. */
  get GameKey(): string {
    return settings.weixinGameKey;
  }

  /** @param event - such as "login" */
  async sendLoginOrLogout(event: string): Promise<boolean> {
    // Leaves before any data is read, so `false` means either "not reported" or "rejected".
    if (!this.isReporting) return false;
    const { uid } = DI.ModelMgr.ModelAccount.getUserInfo() ?? {};
    const ts = DI.ModelMgr.ModelTime.serverTime;
    // The account's `uid` also serves as the session id.
    const report = { account: uid, event, sessionid: uid, ts };
    return this.check(event, await FW.Http.post(`${settings.weixinReportUrl}/app/sdk/v1/loginout`, report));
  }

  async sendChatlog(message: string, channel: CmdChatChannel): Promise<boolean> {
    if (!this.isReporting) return false;
    const { ModelAccount, ModelServer, ModelTime } = DI.ModelMgr;
    const { uid, ip = '' } = ModelAccount.getUserInfo() ?? {};
    const player = DI.CacheMgr.getCmdPlayer();
    // The channel goes out as the name of its enum member, not as its number, and the time as
    // formatted text rather than the `ts` of login reports.
    const line = {
      gameKey: this.GameKey,
      account: uid,
      serverId: String(ModelServer.serverId),
      serverName: ModelServer.getServerName(ModelServer.serverId),
      roleId: String(player?.playerId),
      roleName: player?.nickname,
      level: player?.level,
      ip,
      channel: CmdChatChannel[channel],
      msgType: 1,
      msg: message,
      createTime: TimeUtil.time2String2_(ModelTime.millisecondServerTime),
    };
    // The line is wrapped in an array, so the body is a list even for a single message.
    return this.check('chat', await FW.Http.postJson(`${settings.weixinReportUrl}/chatlog/log`, [line]));
  }

  private get isReporting(): boolean {
    // Both conditions matter: an address alone doesn't enable reports in an edition with another
    // user type.
    return !!settings.weixinReportUrl && DI.SDKMgr.getSDK().getUserType() === SDK_TYPE.Weixin;
  }

  /**
   * A missing answer counts as a failure, like any code other than 200.
   */
  private check(event: string, answer: ReportAnswer | undefined): boolean {
    const isAccepted = answer?.code === 200;
    if (isAccepted) this.log('上报成功', event);
    else this.log('上报失败', event, answer?.message);
    return isAccepted;
  }
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelWx: ModelWx;
  }
}
