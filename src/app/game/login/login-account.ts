import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import type { UserInfo } from '#app/game/sdk/user-info';
import { FW } from '#framework/fw';
import { type Credentials, recallAccount, rememberAccount } from './remembered-account';

/** Dialog for login and registration with a name and password. */
export class LoginAccount extends GameLayerProxy {
  /** Pending result of the dialog, shared by all callers. */
  promise: Promise<UserInfo | null> | undefined;
  pResolve: ((account: UserInfo | null) => void) | undefined;

  override getUIClass = () => LayerLoginAccount;
  override getUrl = () => 'ui://服务器选择/组件_登录_账号登录';

  /** Opens the dialog. Resolves to the account after login, or to null if the player closes the dialog. */
  LoadAndLogin(): Promise<UserInfo | null> {
    this.promise ??= new Promise(resolve => {
      this.pResolve = resolve;
      this.load();
    });
    return this.promise;
  }

  releasePromise(): void {
    this.promise = undefined;
    this.pResolve = undefined;
  }

  override unload(): void {
    this.settle(null);
    super.unload();
  }

  /** Also called when the dialog failed to open. */
  override closed(): void {
    if (!this.isLoad) this.settle(null);
    super.closed();
  }

  /** Resolves the pending result. */
  settle(account: UserInfo | null): void {
    const { pResolve } = this;
    this.releasePromise();
    pResolve?.(account);
  }
}

const maskKey = 'LoginAccount';

class LayerLoginAccount extends GameLayer<LoginAccount> {
  private remembered: Credentials | undefined;

  override async initAsync(): Promise<void> {
    await super.initAsync();
    this.remembered = await recallAccount();
  }

  override init(): void {
    const { com } = this;
    com.tm('label_account').text = this.remembered?.name ?? '';
    com.tm('label_password').text = this.remembered?.password ?? '';
    com.tm('label_password').setOn('submit', this.onLogin, this);
    com.tm('btn_register').setClick(this.onRegister, this);
    com.tm('btn_login').setClick(this.onLogin, this);
  }

  /** Registers an account. The player still has to log in. */
  async onRegister(): Promise<void> {
    const credentials = this.readFields();
    if (!credentials) return;
    const { name, password } = credentials;
    const result = await whileMasked(DI.SDkUti.registAccount(name, password, 'imei'));
    FW.showTip(FW.G_W(result.isOK ? '账号注册成功' : result.tip));
    if (result.isOK) await rememberAccount(credentials);
  }

  async onLogin(): Promise<void> {
    const credentials = this.readFields();
    if (!credentials) return;
    const account = await whileMasked(DI.SDkUti.login(credentials.name, credentials.password));
    if (!account.isOK) {
      FW.showTip(FW.G_W(account.tip ?? ''));
      return;
    }
    void rememberAccount(credentials);
    // The player may have closed the dialog, and even opened it again.
    if (!this.isValid) return;
    this.proxy.settle(account);
    this.unload();
  }

  private readFields(): Credentials | undefined {
    const name = this.com.tm('label_account').text.trim();
    const password = this.com.tm('label_password').text;
    if (name && password) return { name, password };
    FW.showTip(FW.G_W('请输入账号密码!'));
    return undefined;
  }
}

/** Blocks input until the request is answered. */
async function whileMasked<Result>(asked: Promise<Result>): Promise<Result> {
  FW.showLoading(maskKey);
  try {
    return await asked;
  } finally {
    FW.removeLoading(maskKey);
  }
}
