import type { Browser, Page, WebSocketRoute } from 'playwright-core';
import { createServer } from 'vite';
import { inject } from 'vitest';
import { beginEmptyWorld, launchBrowser } from './browser';
import { BuiltClient } from './built-client';
import { holdKey, lowDensity, noGuideKey, PagePlayer } from './page-player';

/** Frames that a battle may take, and milliseconds between two taps of who follows the guide. */
const battleTime = 5400;
const readingTime = 300;

const newRoleKey = 'Regist.按钮_开始游戏';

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
export class Player extends PagePlayer<Page> {
  /** What went wrong in the page without anybody having noticed. */
  readonly errors: string[] = [];

  private sockets: WebSocketRoute[] = [];

  private constructor(
    private readonly deleteWorld: () => void,
    private readonly client: ServedClient,
    private readonly browser: Browser,
    page: Page,
  ) {
    super(page);
  }

  static async start({
    serve = serveBuilt,
    isGuided = false,
    isWatched = false,
  }: Start = {}): Promise<Player> {
    const deleteWorld = beginEmptyWorld();
    const client = await serve();
    const browser = await launchBrowser();
    const page = await browser.newPage({
      viewport: { width: 720, height: 1280 },
      deviceScaleFactor: isWatched ? 1 : lowDensity,
    });
    page.setDefaultTimeout(0);
    const player = new Player(deleteWorld, client, browser, page);
    page.on('pageerror', error => player.errors.push(error.stack ?? String(error)));
    await page.routeWebSocket(/\/server$/, socket => {
      socket.connectToServer();
      player.sockets.push(socket);
    });
    if (!isGuided) await page.addInitScript(holdKey, noGuideKey);
    await page.goto(client.address);
    await player.seesClient();
    return player;
  }

  async stop(): Promise<void> {
    await this.browser.close();
    await this.client.close();
    this.deleteWorld();
  }

  /** Leaves, and comes back another day. */
  async comeBack(): Promise<void> {
    await this.page.reload();
    await this.seesClient();
  }

  /** Cuts the connection to the game server. A new one can be made at once. */
  async loseConnection(): Promise<void> {
    await Promise.all(this.sockets.splice(0).map(socket => socket.close()));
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
}

const serveBuilt = (): Promise<ServedClient> => BuiltClient.serve(inject('client'));

/** Serves the sources as the development server does. */
export async function serveSources(): Promise<ServedClient> {
  const server = await createServer({ logLevel: 'error', server: { port: 0, hmr: false, watch: null } });
  await server.listen();
  return { address: server.resolvedUrls!.local[0], close: () => server.close() };
}
