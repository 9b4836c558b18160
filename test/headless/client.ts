import { vi } from 'vitest';
import { App } from '#app/app';
import { DI } from '#app/controller/di';
import { Log } from '#framework/log';
import { AppMain } from '#main/app-main';
import { setStrict } from '#platform/ui/strict';
import type { TextInput } from '#platform/ui/text-input';
import { rulesOf } from '#sandbox/core/rules-of';
import { World } from '#sandbox/core/world';
import { createServices } from '#test/headless/create-services';
import { findObject, findPlace, readAll } from '../flows/in-page';
import { origin, serveLocally } from '../net/local-services';
import { clock } from './clock';
import { tapAt } from './display';

/** Milliseconds of a frame, and the maximum number of frames a test waits: longer than the client's own timeouts. */
const frame = 40;
const maxFrames = 4000;

/**
 * The whole client and the stand-in server in one process. Time passes only while a test waits, as fast as the machine
 * allows:
 *
 * ```ts
 * const client = await Client.start();
 * await client.tap('Login.tg_agreement');
 * await client.reads('请先阅读并同意用户协议和隐私政策');
 * ```
 */
export class Client {
  /** Whether the game server is unreachable. HTTP services still answer. */
  isOffline = false;
  /** Whether the guide runs from the next login on. */
  isGuided = false;

  private readonly sockets = new Set<WebSocket>();

  private constructor(readonly world: World) {}

  /**
   * Starts the client up to the login, once per test file. The server has the features of the first day and the named
   * ones.
   */
  static async start(...features: readonly string[]): Promise<Client> {
    setStrict(true);
    for (const method of ['log', 'warn'] as const) {
      vi.spyOn(console, method).mockImplementation(() => {});
      vi.spyOn(Log.instance, method).mockImplementation(() => {});
    }
    vi.spyOn(Log.instance, 'error').mockImplementation(() => {});
    vi.stubGlobal('location', { href: origin, search: '' });
    createServices();
    const client = new Client(
      serveLocally(new World({ rules: await rulesOf(...features), now: () => clock.now })),
    );
    client.watchSockets();
    // Holding this key at the login skips the guide.
    const { CtrlTip } = DI.CtrlMgr;
    CtrlTip.hasSetKeyEvent = key => key === 'Alt' && !client.isGuided;
    const app = new App('');
    app.mainCom = new AppMain();
    app.start().catch(reportError);
    // On some channels the server's news already cover the login button.
    await client.reads('进入游戏');
    return client;
  }

  /** Starts the client and enters the city as a new player. */
  static async startInCity(...features: readonly string[]): Promise<Client> {
    const client = await Client.start(...features);
    await client.enterCity();
    return client;
  }

  /** Creates an account and a role, and enters the city. */
  async enterCity(): Promise<void> {
    await this.register();
    await this.tap('Login.btn_login');
    await this.tap('Regist.按钮_开始游戏');
    await this.sees('MainUITop.角色资源栏.btn_role');
  }

  /** Creates an account and logs in, up to the choice of a server. */
  async register(): Promise<void> {
    await this.tap('Login.tg_agreement');
    await this.tap('Login.btn_login');
    await this.writeAccount();
    await this.tap('LoginAccount.btn_register');
    await this.reads('账号注册成功');
    await this.logIn();
    await this.tap('LoginServerNotice.确定');
    await this.sees('Login.btn_login');
  }

  async logIn(): Promise<void> {
    await this.writeAccount();
    await this.tap('LoginAccount.btn_login');
    await this.until(() => DI.ModelMgr.ModelServer.tlRoleInfo, 'the roles of his account');
  }

  /** Closes the connection to the game server. */
  loseConnection(): void {
    for (const socket of this.sockets) socket.close();
    this.sockets.clear();
  }

  // ---- The player's actions. Paths are those of `findPlace`.

  async tap(path: string): Promise<void> {
    this.touch(await this.until(() => findPlace(path), `a tap on ${path}`));
    await this.pass(frame);
  }

  /** Taps a point of the display. */
  touch({ x, y }: { x: number; y: number }): void {
    tapAt(x, y);
  }

  async write(path: string, text: string): Promise<void> {
    await this.sees(path);
    (findObject(path) as TextInput).text = text;
  }

  async sees(path: string): Promise<void> {
    await this.until(() => findPlace(path), path);
  }

  async reads(words: string): Promise<void> {
    await this.until(() => readAll().some(text => text.includes(words)), `"${words}"`);
  }

  async pass(milliseconds: number): Promise<void> {
    for (let passed = 0; passed < milliseconds; passed += frame) await clock.turnAndLoad(frame);
  }

  async until<Result>(look: () => Result, what: string): Promise<NonNullable<Result>> {
    for (let frames = 0; frames < maxFrames; frames++) {
      const result = look();
      if (result) return result;
      await clock.turnAndLoad(frame);
    }
    throw new Error(`The player waits for ${what} and reads: ${readAll().join(' | ')}`);
  }

  private async writeAccount(): Promise<void> {
    await this.write('LoginAccount.label_account', '玄德');
    await this.write('LoginAccount.label_password', '#secret#');
  }

  private watchSockets(): void {
    const client = this;
    vi.stubGlobal(
      'WebSocket',
      class extends WebSocket {
        constructor(address: string) {
          super(address);
          client.sockets.add(this);
          if (client.isOffline) this.close();
        }
      },
    );
  }
}
