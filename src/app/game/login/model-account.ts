import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import type { UserInfo } from '#app/game/sdk/user-info';

/** The account that is logged in. */
export class ModelAccount extends ModelBehavior {
  declare static readonly instance: ModelAccount;

  /** Whether to keep the account when the session ends, for example after a lost connection. */
  reconnect = false;

  private userInfo: UserInfo | null = null;

  getUserInfo(): UserInfo | null {
    return this.userInfo;
  }

  setUserInfo(userInfo: UserInfo | null): void {
    this.userInfo = userInfo;
  }

  getLoginToken(): string | null {
    return this.userInfo?.loginToken ?? null;
  }

  getTimeStamp(): number | null {
    return this.userInfo?.timeStamp ?? null;
  }

  getOpenID(): string | null {
    return this.userInfo?.openId ?? null;
  }

  override async exit(): Promise<void> {
    await super.exit();
    if (!this.reconnect && DI.SDKMgr.getSDK().isNeedClearAccountWhenSwitch()) this.userInfo = null;
    this.reconnect = false;
  }
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelAccount: ModelAccount;
  }
}
