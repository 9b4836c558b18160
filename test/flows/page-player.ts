import { mkdir, writeFile } from 'node:fs/promises';
import { createCanvas, type ImageData, loadImage } from '@napi-rs/canvas';
import type * as InPage from './in-page';

/**
 * Maximum number of frames to wait for a condition: a minute on an idle machine. Busy machines draw fewer frames a
 * minute.
 */
const maxFrames = 3600;
/** Number of frames that one `hasRead` call checks. Short, because the page may reload meanwhile. */
const framesPerRead = 300;

/** Maximum number of frames for the start: the development server compiles the whole client first. */
const startTime = 7200;

/** Milliseconds between checks while the page has no frames yet. */
const interval = 20;

/** Device pixel ratio while no picture is taken. Without a graphics card, drawing takes most of the time. */
export const lowDensity = 0.1;

/** Holding this key at the login skips the guide. */
export const noGuideKey = 'AltLeft';

/** The part of Playwright's `Page` that players use. `WebDriverPage` implements it for other browsers. */
export interface PlayedPage {
  readonly mouse: { click(x: number, y: number): Promise<unknown> };
  readonly keyboard: { press(keys: string): Promise<unknown>; type(text: string): Promise<unknown> };
  evaluate<Result>(expression: string): Promise<Result>;
  screenshot(options: { scale: 'css' }): Promise<Buffer>;
  waitForTimeout(time: number): Promise<void>;
}

/** Plays the client in any browser's page. */
export class PagePlayer<Page extends PlayedPage = PlayedPage> {
  constructor(readonly page: Page) {}

  /** Waits until the client shows its first screen. */
  async seesClient(): Promise<void> {
    await this.waitFor('the client', async () => (await this.ask('readAll')).length > 0, startTime);
  }

  /** Skips the guide until the page reloads. */
  async skipGuide(): Promise<void> {
    await this.page.evaluate(`(${holdKey})('${noGuideKey}')`);
  }

  /** Taps an object as soon as it can be tapped. See `findPlace` for its path. */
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

  /** Waits until a text is visible anywhere. */
  async reads(words: string): Promise<void> {
    const look = () => this.ask('hasRead', words, framesPerRead);
    await this.waitFor(`"${words}"`, look, maxFrames / framesPerRead);
  }

  /** Accepts the agreement when the login asks for it, and opens the account dialog. */
  async agree(): Promise<void> {
    await this.tap('Login.btn_login');
    await this.reads('请先阅读并同意用户协议和隐私政策');
    await this.tap('Login.tg_agreement');
    await this.tap('Login.btn_login');
  }

  /** Creates an account in the account dialog and logs in. */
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
   * Returns a screenshot at design resolution after all pictures have been drawn.
   *
   * @param name - saves the screenshot to `shots/`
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

  /** Number of colours on the display. A black screen has one. */
  async countColours(): Promise<number> {
    const { data } = await this.takePicture();
    return new Set(new Uint32Array(data.buffer)).size;
  }

  /** Sets the device pixel ratio. Returns the previous one. */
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
    // A string, because the test runner would rewrite the import in a function.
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
      // A loading page can't answer.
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

/** Simulates a held key by repeating its keydown event before each tap. */
export function holdKey(code: string): void {
  addEventListener('pointerdown', () => dispatchEvent(new KeyboardEvent('keydown', { code })), true);
}

async function saveShot(name: string, picture: Buffer): Promise<void> {
  await mkdir('shots', { recursive: true });
  await writeFile(`shots/${name}.png`, picture);
}
