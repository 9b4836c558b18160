/*
 * Registers accounts and logs them in over HTTP. Each public method leaves the checks and the
 * request to a private one, which reports a failure as a plain message, and then logs the outcome
 * and wraps it in a result with `isOK`. The addresses are read anew for each call and must pass
 * `isPrivateAddress` before a name and password are sent.
 */
import { DI } from '#app/controller/di';
import { FW } from '#framework/fw';
import { ScriptObject } from '#framework/script-object';
import { isPrivateAddress } from '#platform/host/private-address';
import { SDK_TYPE } from './sdk-type';
import type { UserInfo } from './user-info';

/** Result of a registration. */
type Registration =
  | { readonly isOK: true; readonly name: string; readonly password: string }
  | { readonly isOK: false; readonly tip: string };

interface RegisterAnswer {
  /** Error code; `undefined` on success. */
  code?: number;
  content?: string;
  desc?: string;
}

/**
 * Here `status` 1 means success, unlike the registration's `code`, where 0 or no value does.
 */
interface LoginAnswer {
  status?: number;
  message?: string;
  desc?: string;
  data?: { id?: number | string; name: string; token: string; lastTime: number; creatTime: number };
}

/**
 * Client of the game's own account service. Use it as `DI.SDkUti`. Errors don't throw: `isOK` is false then, and `tip`
 * has the reason.
 */
export class SDKUtil extends ScriptObject {
  static readonly instance = new SDKUtil();

  /**
   * The defaults allow a registration without name and password, which `register` marks with
   * `status` 0.
   */
  async registAccount(name = '', password = '', mobileKey = ''): Promise<Registration> {
    const tip = await this.register(name, password, mobileKey);
    // Compared with `undefined` rather than tested for truth, so that even an empty message would
    // count as a failure.
    if (tip === undefined) {
      this.log('账号注册成功');
      return { isOK: true, name, password };
    }
    this.error(tip);
    return { isOK: false, tip };
  }

  async login(name: string, password: string): Promise<UserInfo> {
    const result = await this.requestLogin(name, password);
    // A string is the error message; anything else is the finished account.
    if (typeof result !== 'string') {
      this.log('账号登录成功');
      return result;
    }
    this.error(result);
    // Fills the fields with neutral values. Check `isOK` to detect a failure, not `uid`, which is
    // 0 after a successful login too.
    return { isOK: false, tip: result, uid: 0, key: '', channelId: '', creatTime: 0, name: '' };
  }

  /** Registers an account. Returns an error message, or `undefined` on success. */
  private async register(name: string, password: string, mobileKey: string): Promise<string | undefined> {
    const { ModelPublicData } = DI.ModelMgr;
    const address = ModelPublicData.getRegisterUrl() ?? '';
    if (!isPrivateAddress(address)) return notPrivate();
    const answer = await FW.Http.post<RegisterAnswer>(address, {
      name,
      password,
      status: name || password ? 1 : 0,
      userType: SDK_TYPE.OsTra,
      channelName: ModelPublicData.getChannelCode(),
      mobileKey,
    });
    if (!answer) return '账号注册失败. fail,regist account';
    // `||` also skips empty texts: code 1 with an empty `content` and the `desc` "taken" gives
    // "taken".
    return answer.code ? answer.content || answer.desc || 'regist account error' : undefined;
  }

  /** Returns the account, or an error message. */
  private async requestLogin(name: string, password: string): Promise<UserInfo | string> {
    // Unlike a registration, a login needs both values, and stops here before it reads the
    // address.
    if (!name) return 'fail name null';
    if (!password) return 'fail password null';
    const address = DI.ModelMgr.ModelPublicData.getLoginUrl() ?? '';
    if (!isPrivateAddress(address)) return notPrivate();
    this.log(address);
    const answer = await FW.Http.get<LoginAnswer>(address, { name, password, userType: SDK_TYPE.OsTra });
    if (!answer) return '账号登录失败. result null';
    if (answer.status !== 1) return answer.message || answer.desc || 'login account error';
    // Missing data, a missing id, 0 and an empty id are all treated as no account, despite the
    // successful status.
    return answer.data?.id ? toUserInfo(answer.data) : '账号登录失败. loginUrl: data.id null';
  }
}

/**
 * The service issues one token, which serves as both `token` and `loginToken`. `lastTime` becomes
 * the `timeStamp` that belongs to it.
 */
function toUserInfo({ id, name, token, lastTime, creatTime }: NonNullable<LoginAnswer['data']>): UserInfo {
  return {
    openId: String(id),
    timeStamp: lastTime,
    creatTime,
    name,
    userType: SDK_TYPE.OsTra,
    token,
    loginToken: token,
    isOK: true,
    uid: 0,
    key: '',
    channelId: '',
  };
}

/**
 * Shared by both requests, so that they fail with the same message, which reaches the caller as
 * `tip`.
 */
function notPrivate(): string {
  return FW.G_W('为了您的账号安全，请使用https访问');
}
