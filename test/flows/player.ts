import { createCanvas, loadImage } from '@napi-rs/canvas';
import type { Browser, Page, WebSocketRoute } from 'playwright-core';
import { createServer } from 'vite';
import { inject } from 'vitest';
import { beginEmptyWorld, launchBrowser } from './browser';
import { BuiltClient } from './built-client';
import type * as InPage from './in-page';

/**
 * Frames that the client may take for whatever a test waits for: a minute on an idle machine. A busy one draws fewer of
 * them in that time.
 */
const patience = 3600;
/** Frames in which the page looks for words before it is asked again: it may have been loaded anew meanwhile. */
const readingPatience = 300;

/** Frames that a start may take: the development server translates the whole client for the first one. */
const startTime = 7200;

/** Frames that a battle may take, and milliseconds between two taps of who follows the guide. */
const battleTime = 5400;
const readingTime = 300;

/** Milliseconds between two looks at a page that has no frames yet. */
const interval = 20;
const newRoleKey = 'Regist.按钮_开始游戏';

/** Pixels of the display for one of the page. Where no graphics card draws them, they take the time of all else. */
const density = 0.1;

/** Where a client can be opened. It needs `in-page.ts` beside it, as the development server has it. */
export interface ServedClient {
  address: string;
  close(): Promise<void>;
}

interface Start {
  /** Serves another client than the built one. */
  serve?: () => Promise<ServedClient>;
  /** Whether the guide leads the player. Tests of anything else do without. */
  isGuided?: boolean;
  /** Whether every pixel is drawn, for whoever judges pictures or the time that they take. */
  isWatched?: boolean;
}

/**
 * Plays the client in a real browser against the stand-in server, from an empty profile and an empty world:
 *
 * ```ts
 * const player = await Player.start();
 * await player.tap('Login.btn_login');
 * await player.reads('请先阅读并同意用户协议和隐私政策');
 * ```
 */
export class Player {
  /** What went wrong in the page without anybody having noticed. */
  readonly errors: string[] = [];

  private sockets: WebSocketRoute[] = [];

  private constructor(
    private readonly forgetWorld: () => void,
    private readonly client: ServedClient,
    private readonly browser: Browser,
    readonly page: Page,
  ) {}

  static async start({
    serve = serveBuilt,
    isGuided = false,
    isWatched = false,
  }: Start = {}): Promise<Player> {
    const forgetWorld = beginEmptyWorld();
    const client = await serve();
    const browser = await launchBrowser();
    const page = await browser.newPage({
      viewport: { width: 720, height: 1280 },
      deviceScaleFactor: isWatched ? 1 : density,
    });
    page.setDefaultTimeout(0);
    const player = new Player(forgetWorld, client, browser, page);
    page.on('pageerror', error => player.errors.push(error.stack ?? String(error)));
    await page.routeWebSocket(/\/server$/, socket => {
      socket.connectToServer();
      player.sockets.push(socket);
    });
    // The guide stays away from whoever holds this key at the login.
    if (!isGuided) await page.addInitScript(holdKey, 'AltLeft');
    await page.goto(client.address);
    await player.seesClient();
    return player;
  }

  async stop(): Promise<void> {
    await this.browser.close();
    await this.client.close();
    this.forgetWorld();
  }

  /** Leaves, and comes back another day. */
  async comeBack(): Promise<void> {
    await this.page.reload();
    await this.seesClient();
  }

  private async seesClient(): Promise<void> {
    await this.waitFor('the client', async () => (await this.ask('readAll')).length > 0, startTime);
  }

  /** Cuts the connection to the game server. A new one can be made at once. */
  async loseConnection(): Promise<void> {
    await Promise.all(this.sockets.splice(0).map(socket => socket.close()));
  }

  /** Taps on an object as soon as that is possible; see `findPlace` for its path. */
  async tap(path: string): Promise<void> {
    const { x, y } = await this.waitFor(`a tap on ${path}`, () => this.ask('findPlace', path));
    await this.page.mouse.click(x, y);
  }

  async write(path: string, text: string): Promise<void> {
    await this.tap(path);
    await this.page.keyboard.press('ControlOrMeta+A');
    await this.page.keyboard.type(text);
  }

  /** Waits until an object can be tapped. */
  async sees(path: string): Promise<void> {
    await this.waitFor(path, () => this.ask('findPlace', path));
  }

  /** Waits until these words stand anywhere on the display. */
  async reads(words: string): Promise<void> {
    const look = () => this.ask('hasRead', words, readingPatience);
    await this.waitFor(`"${words}"`, look, patience / readingPatience);
  }

  /** Accepts the agreement when the login has asked for it: its key presses itself once, and leads on if that is done. */
  async agree(): Promise<void> {
    await this.tap('Login.btn_login');
    await this.reads('请先阅读并同意用户协议和隐私政策');
    await this.tap('Login.tg_agreement');
    await this.tap('Login.btn_login');
  }

  /** Makes an account in the account dialog and logs in with it. */
  async register(account: string): Promise<void> {
    await this.write('LoginAccount.label_account', account);
    await this.write('LoginAccount.label_password', '#secret#');
    await this.tap('LoginAccount.btn_register');
    await this.reads('账号注册成功');
    await this.tap('LoginAccount.btn_login');
  }

  /** Does what the guide asks for and nothing else, until it has led him through everything. */
  async followGuide(): Promise<void> {
    for (;;) {
      const next = await this.waitFor(
        'a hint of the guide',
        async () => {
          const place = (await this.ask('findGuidance')) ?? (await this.ask('findPlace', newRoleKey));
          return place ?? ((await this.ask('isGuideOver')) && 'over');
        },
        battleTime,
      );
      if (next === 'over') return;
      await this.page.mouse.click(next.x, next.y);
      await this.page.waitForTimeout(readingTime);
    }
  }

  textOf(path: string): Promise<string> {
    return this.waitFor(`the text of ${path}`, () => this.ask('readText', path));
  }

  private ask<Name extends keyof typeof InPage>(
    name: Name,
    ...values: Parameters<(typeof InPage)[Name]>
  ): Promise<Awaited<ReturnType<(typeof InPage)[Name]>>> {
    // As a text: the test runner would rewrite the import for itself.
    return this.page.evaluate(
      `import('/test/flows/in-page.ts').then(page => page.${name}(...${JSON.stringify(values)}))`,
    );
  }

  /** How many colours are on the display. One that stays black has one. */
  async countColours(): Promise<number> {
    const image = await loadImage(await this.takePicture());
    const context = createCanvas(image.width, image.height).getContext('2d');
    context.drawImage(image, 0, 0);
    const { data } = context.getImageData(0, 0, image.width, image.height);
    return new Set(new Uint32Array(data.buffer)).size;
  }

  private async takePicture(path?: string): Promise<Buffer> {
    const before = await this.drawWith(1);
    await this.nextFrame();
    const picture = await this.page.screenshot({ path, scale: 'css' });
    await this.drawWith(before);
    return picture;
  }

  /** Gives the density that the page has had before. */
  private drawWith(density: number): Promise<number> {
    return this.page.evaluate(value => {
      const before = devicePixelRatio;
      Object.defineProperty(globalThis, 'devicePixelRatio', { value, configurable: true });
      dispatchEvent(new Event('resize'));
      return before;
    }, density);
  }

  private async nextFrame(): Promise<void> {
    const frame = this.page.evaluate(() => new Promise(requestAnimationFrame));
    await frame.catch(() => this.page.waitForTimeout(interval));
  }

  private async waitFor<Result>(
    what: string,
    look: () => Promise<Result>,
    looks = patience,
  ): Promise<Exclude<NonNullable<Result>, false>> {
    let failure: unknown;
    for (let looked = 0; looked < looks; looked++) {
      // While the page loads, it can't answer.
      const result = await look().catch(error => {
        failure = error;
      });
      if (result) return result as Exclude<NonNullable<Result>, false>;
      await this.nextFrame();
    }
    await this.takePicture('shots/failed-flow.png');
    throw new Error(`The player waits for ${what}. See shots/failed-flow.png.`, { cause: failure });
  }
}

/** Holds a key in the page from its start on, whatever is typed meanwhile. */
function holdKey(code: string): void {
  addEventListener('pointerdown', () => dispatchEvent(new KeyboardEvent('keydown', { code })), true);
}

const serveBuilt = (): Promise<ServedClient> => BuiltClient.serve(inject('client'));

/** Serves the sources as the development server does. */
export async function serveSources(): Promise<ServedClient> {
  const server = await createServer({ logLevel: 'error', server: { port: 0, hmr: false, watch: null } });
  await server.listen();
  return { address: server.resolvedUrls!.local[0], close: () => server.close() };
}
