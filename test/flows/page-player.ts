import { mkdir, writeFile } from 'node:fs/promises';
import { createCanvas, type ImageData, loadImage } from '@napi-rs/canvas';
import type * as InPage from './in-page';

/**
 * Frames that the client may take for whatever a test waits for: a minute on an idle machine. A busy one draws fewer of
 * them in that time.
 */
const maxFrames = 3600;
/** Frames in which the page looks for words before it is asked again: it may have been loaded anew meanwhile. */
const framesPerRead = 300;

/** Frames that a start may take: the development server translates the whole client for the first one. */
const startTime = 7200;

/** Milliseconds between two looks at a page that has no frames yet. */
const interval = 20;

/** Pixels of the display for one of the page. Where no graphics card draws them, they take the time of all else. */
export const lowDensity = 0.1;

/** The guide stays away from players who hold this key at the login. */
export const noGuideKey = 'AltLeft';

/** What a player needs of a page. Playwright's have it, and `WebDriverPage` for other browsers. */
export interface PlayedPage {
  readonly mouse: { click(x: number, y: number): Promise<unknown> };
  readonly keyboard: { press(keys: string): Promise<unknown>; type(text: string): Promise<unknown> };
  evaluate<Result>(expression: string): Promise<Result>;
  screenshot(options: { scale: 'css' }): Promise<Buffer>;
  waitForTimeout(time: number): Promise<void>;
}

/** Plays the client in the page of any browser. */
export class PagePlayer<Page extends PlayedPage = PlayedPage> {
  constructor(readonly page: Page) {}

  /** Waits until the client has opened its first screen. */
  async seesClient(): Promise<void> {
    await this.waitFor('the client', async () => (await this.ask('readAll')).length > 0, startTime);
  }

  /** Does without the guide, until the page is loaded anew. */
  async skipGuide(): Promise<void> {
    await this.page.evaluate(`(${holdKey})('${noGuideKey}')`);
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
    const look = () => this.ask('hasRead', words, framesPerRead);
    await this.waitFor(`"${words}"`, look, maxFrames / framesPerRead);
  }

  /** Accepts the agreement when the login has asked for it, and goes on to the account dialog. */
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

  textOf(path: string): Promise<string> {
    return this.waitFor(`the text of ${path}`, () => this.ask('readText', path));
  }

  /**
   * The pixels of the page, one for each unit of the design, when all pictures are drawn.
   *
   * @param name - keeps the picture in `shots/`
   */
  async takePicture(name?: string): Promise<ImageData> {
    const before = await this.drawWith(1);
    await this.nextFrame();
    await this.waitFor('all pictures', () => this.ask('isDrawn'));
    await this.nextFrame();
    const shot = await this.page.screenshot({ scale: 'css' });
    await this.drawWith(before);
    if (name) await saveShot(name, shot);
    const image = await loadImage(shot);
    const context = createCanvas(image.width, image.height).getContext('2d');
    context.drawImage(image, 0, 0);
    return context.getImageData(0, 0, image.width, image.height);
  }

  /** How many colours are on the display. One that stays black has one. */
  async countColours(): Promise<number> {
    const { data } = await this.takePicture();
    return new Set(new Uint32Array(data.buffer)).size;
  }

  /** Sets how many pixels are drawn for one of the page. Returns the number until then. */
  drawWith(density: number): Promise<number> {
    return this.page.evaluate(`(() => {
      const before = devicePixelRatio;
      Object.defineProperty(globalThis, 'devicePixelRatio', { value: ${density}, configurable: true });
      dispatchEvent(new Event('resize'));
      return before;
    })()`);
  }

  protected ask<Name extends keyof typeof InPage>(
    name: Name,
    ...values: Parameters<(typeof InPage)[Name]>
  ): Promise<Awaited<ReturnType<(typeof InPage)[Name]>>> {
    // As a text: the test runner would rewrite the import for itself.
    return this.page.evaluate(
      `import('/test/flows/in-page.ts').then(page => page.${name}(...${JSON.stringify(values)}))`,
    );
  }

  protected async waitFor<Result>(
    what: string,
    look: () => Promise<Result>,
    looks = maxFrames,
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
    await this.drawWith(1);
    await this.nextFrame();
    await saveShot('failed-flow', await this.page.screenshot({ scale: 'css' }));
    throw new Error(`The player waits for ${what}. See shots/failed-flow.png.`, { cause: failure });
  }

  private async nextFrame(): Promise<void> {
    const frame = this.page.evaluate('new Promise(requestAnimationFrame)');
    await frame.catch(() => this.page.waitForTimeout(interval));
  }
}

/** Holds a key in the page from its start on, whatever is typed meanwhile. */
export function holdKey(code: string): void {
  addEventListener('pointerdown', () => dispatchEvent(new KeyboardEvent('keydown', { code })), true);
}

async function saveShot(name: string, picture: Buffer): Promise<void> {
  await mkdir('shots', { recursive: true });
  await writeFile(`shots/${name}.png`, picture);
}
