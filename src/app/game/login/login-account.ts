import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import type { UserInfo } from '#app/game/sdk/user-info';
import { FW } from '#framework/fw';
import { type Credentials, recallAccount, rememberAccount } from './remembered-account';

/** Asks for the name and the password of an account of the game's own, and makes new ones. */
export class LoginAccount extends GameLayerProxy {
  /** What whoever asked for a login waits for. */
  promise: Promise<UserInfo | null> | undefined;
  pResolve: ((account: UserInfo | null) => void) | undefined;

  override getUIClass = () => LayerLoginAccount;
  override getUrl = () => 'ui://服务器选择/组件_登录_账号登录';

  /** Opens the dialog. Gives the account once the player has logged in, or nothing when he closes it. */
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

  /** Also comes when the dialog could not open. */
  override closed(): void {
    if (!this.isLoad) this.settle(null);
    super.closed();
  }

  /** Hands the outcome to whoever waits. */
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

  /** The new account still has to log in. */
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
    // The player may have closed the dialog meanwhile, and even opened it again.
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

/** A second tap must wait for the answer to the first. */
async function whileMasked<Result>(asked: Promise<Result>): Promise<Result> {
  FW.showLoading(maskKey);
  try {
    return await asked;
  } finally {
    FW.removeLoading(maskKey);
  }
}
