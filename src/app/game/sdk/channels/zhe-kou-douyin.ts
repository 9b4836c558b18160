/*
 * Connects the game on Douyin to the channel's script, found in a global object. `init` stores
 * that object in `sdkObj` and starts it, and login, payment, role reports and text checks all go
 * through it afterwards. Its callbacks become promises through `ask`. A login also sets
 * `last_login_time`, which later role reports send along.
 */
import type { CmdPlayerVO } from '#app/generated/messages';
import { TimeUtil } from '#app/utils/time-util';
import { Func } from '#framework/func';
import { ask, loginTimeout, noTimeout } from '../ask';
import type { LoginOutcome, PaymentOutcome, RoleReport } from '../channel-sdk';
import type { Adapters } from '../editions';
import { DouyinSdkBase } from '../hosts/douyin-sdk-base';
import { askMirraAboutText, type MirraMiniGame, toMirraPayment, toMirraRole } from '../hosts/mirra-mini-game';
import { SendInfoType } from '../sdk-interface';
import type { SdkPayParam } from '../sdk-pay-param';
import { SDK_TYPE } from '../sdk-type';

interface MirraAccount {
  uid: string;
  uname?: string;
  token?: string;
}

/** Adapter for the discount channel on Douyin. */
export class ZheKouDouyin extends DouyinSdkBase<{ gameid: number; appkey: string }> {
  protected override readonly defaults = { gameid: 452, appkey: '' };
  private sdkObj: MirraMiniGame | undefined;
  /** Time of the last login in milliseconds. */
  private last_login_time = 0;

  override getUserType(): SDK_TYPE {
    return SDK_TYPE.ZKdouyin;
  }

  override isLocalSDK(): boolean {
    return true;
  }

  override async init(): Promise<void> {
    this.sdkObj = (globalThis as { sdk_obj_dy_FLIMSDK?: MirraMiniGame }).sdk_obj_dy_FLIMSDK;
    await super.init();
    const { gameid, appkey } = this.settings;
    // The script starts after the base class, with the values then in `settings`.
    this.sdkObj?.initSDK(gameid, appkey, true, () => this.log('初始化结束'));
  }

  protected override async logIn(): Promise<LoginOutcome> {
    const answer = await ask<unknown>(answer => this.sdkObj!.getSDKLogin(answer), loginTimeout);
    // The answer may be JSON text or a ready object, and both forms lead to the same account. An
    // empty result becomes an object without a uid.
    const account = typeof answer === 'string' ? Func.getJsonDataByStr<MirraAccount>(answer) : answer;
    const { uid, uname = '', token } = (account ?? {}) as MirraAccount;
    // Only a login with a token counts. Otherwise the time of the previous one stays, or 0 if
    // there was none.
    if (token) this.last_login_time = TimeUtil.now();
    return { openId: uid, uid, name: uname, token, loginToken: token, timeStamp: this.last_login_time };
  }

  protected override async takePayment(order: SdkPayParam, player: CmdPlayerVO): Promise<PaymentOutcome> {
    const request = toMirraPayment(order, player);
    // Paying may take the player any length of time, so there is no time limit. The content of the
    // answer is ignored: 'answered' says only that one came.
    await ask<unknown>(answer => this.sdkObj!.sdkPay(request, answer), noTimeout);
    return 'answered';
  }

  protected override report(role: RoleReport): void {
    const { kind, player } = role;
    const more = {
      power: String(player.power),
      type: kind === SendInfoType.createRole ? 1 : 2,
      party_name: player.guildName || '',
      last_login_time: String(this.last_login_time),
    };
    this.sdkObj!.sdkRoleInfo({ ...toMirraRole(role), ...more }, () => this.log('上报角色信息', kind));
  }

  protected override async allowsText(text: string): Promise<boolean> {
    if (!text) return true;
    const answer = (await askMirraAboutText(this.sdkObj!, text)) as { prob?: number } | null;
    // Only a `prob` of exactly 0 allows the text. An answer of null or one without `prob` rejects
    // it.
    return answer?.prob === 0;
  }
}

export const adapters: Adapters = { ZheKouDouyin };
