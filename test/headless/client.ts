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

/** Milliseconds that a frame takes, and how many a test waits for at most: longer than the client waits for anything. */
const frame = 40;
const maxFrames = 4000;

/**
 * The whole client with the stand-in server in one process. Time passes for both as quickly as the machine allows, and
 * only while a test waits:
 *
 * ```ts
 * const client = await Client.start();
 * await client.tap('Login.tg_agreement');
 * await client.reads('请先阅读并同意用户协议和隐私政策');
 * ```
 */
export class Client {
  /** Set while the game server can't be reached. Its services still answer. */
  isOffline = false;
  /** Whether the guide leads the player, from his next login on. Tests of anything else do without. */
  isGuided = false;

  private readonly sockets = new Set<WebSocket>();

  private constructor(readonly world: World) {}

  /**
   * Starts the client up to its login. There is one in each test file. The server has the features that are named,
   * besides those of the first day.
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
    // The guide stays away from whoever holds this key at the login.
    const { CtrlTip } = DI.CtrlMgr;
    CtrlTip.hasSetKeyEvent = key => key === 'Alt' && !client.isGuided;
    const app = new App('');
    app.mainCom = new AppMain();
    app.start().catch(reportError);
    // On some channels the news of the server lies over it already.
    await client.reads('进入游戏');
    return client;
  }

  /** Starts it, and takes a new player into the city. */
  static async startInCity(...features: readonly string[]): Promise<Client> {
    const client = await Client.start(...features);
    await client.enterCity();
    return client;
  }

  /** Goes the way of a new player: an account, a role, the city. */
  async enterCity(): Promise<void> {
    await this.register();
    await this.tap('Login.btn_login');
    await this.tap('Regist.按钮_开始游戏');
    await this.sees('MainUITop.角色资源栏.btn_role');
  }

  /** Makes an account and logs in, as far as the player can choose a server. */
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

  /** Fills in the account dialog and logs in. */
  async logIn(): Promise<void> {
    await this.writeAccount();
    await this.tap('LoginAccount.btn_login');
    await this.until(() => DI.ModelMgr.ModelServer.tlRoleInfo, 'the roles of his account');
  }

  /** Cuts the connection to the game server. */
  loseConnection(): void {
    for (const socket of this.sockets) socket.close();
    this.sockets.clear();
  }

  // ---- What a player does and sees. Objects go by the paths that `findPlace` takes.

  async tap(path: string): Promise<void> {
    this.touch(await this.until(() => findPlace(path), `a tap on ${path}`));
    await this.pass(frame);
  }

  /** Taps on a point of the display. */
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
