import type { Browser, Page, WebSocketRoute } from 'playwright-core';
import { createServer } from 'vite';
import { inject } from 'vitest';
import { beginEmptyWorld, launchBrowser } from './browser';
import { BuiltClient } from './built-client';
import { holdKey, lowDensity, noGuideKey, PagePlayer } from './page-player';

/** Maximum number of frames for a battle, and milliseconds between taps while following the guide. */
const battleTime = 5400;
const readingTime = 300;

const newRoleKey = 'Regist.按钮_开始游戏';

/** A served client with `in-page.ts`, which the development server also provides. */
export interface ServedClient {
  address: string;
  close(): Promise<void>;
}

interface Start {
  /** Serves another client. Default: the built one. */
  serve?: () => Promise<ServedClient>;
  /** Whether the guide runs. */
  isGuided?: boolean;
  /** Draws at full resolution, for tests of pictures or frame times. */
  isWatched?: boolean;
}

/**
 * Plays the client in Chromium against the stand-in server, with an empty profile and an empty world:
 *
 * ```ts
 * const player = await Player.start();
 * await player.tap('Login.btn_login');
 * await player.reads('请先阅读并同意用户协议和隐私政策');
 * ```
 */
export class Player extends PagePlayer<Page> {
  /** Uncaught errors of the page. */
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

  /** Reloads the page and waits for the client. */
  async comeBack(): Promise<void> {
    await this.page.reload();
    await this.seesClient();
  }

  /** Closes the connection to the game server. The client can reconnect at once. */
  async loseConnection(): Promise<void> {
    await Promise.all(this.sockets.splice(0).map(socket => socket.close()));
  }

  /** Taps only what the guide asks for, until the guide is over. */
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

/** Serves the sources with the development server. */
export async function serveSources(): Promise<ServedClient> {
  const server = await createServer({ logLevel: 'error', server: { port: 0, hmr: false, watch: null } });
  await server.listen();
  return { address: server.resolvedUrls!.local[0], close: () => server.close() };
}
