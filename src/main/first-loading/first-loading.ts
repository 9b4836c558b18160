import { type Container, Sprite, Texture } from 'pixi.js';
import { storage } from '#platform/host/storage';
import { viewWidth } from '#platform/stage/fit-view';
import { stage } from '#platform/stage/stage';
import type { ClockTimer } from '#platform/time/clock';
import { timers } from '#platform/time/time';
import { retry } from '../retry';
import { LoadingBar } from './loading-bar';
import { PlainText } from './plain-text';
import { failureText, loadingText, pickFirstRunText } from './texts';

const defaultBackground = 'res/uiIcon/登录_背景2.jpg';
const barFrame = 'res/uiIcon/登录_九宫_加载底01(1)';
const barFill = 'res/uiIcon/登录_加载条01(1)';
/** Waits between the tries to load a picture, in milliseconds. After the last the screen goes on without it. */
const picturePauses = [500, 1000, 2000];

const tick = 30;
const fillTime = { firstRun: 7000, later: 2000 };
const highestFill = 0.96;
const tipTime = 3000;

const nothing = (): void => {};

interface Nodes {
  background: Sprite;
  loadingLine: PlainText;
  firstRunLine: PlainText;
  bar: LoadingBar;
}

/**
 * The screen that the player sees until the login opens: a picture, a bar that fills by itself and, on a first
 * run, tips. It is drawn with nothing but the platform, since the rest of the client is still on its way.
 */
export class FirstLoading {
  private nodes: Nodes | undefined;
  private timer: ClockTimer | undefined;
  private stopFollowingSize: (() => void) | undefined;

  /** @param loadPicture gives the picture at a path, or null when it does not load */
  constructor(private readonly loadPicture: (path: string) => Promise<Texture | null>) {}

  /** Puts the screen under `parent` and gives its background. It stays until `removeFirstLoading` is called. */
  async draw(parent: Container): Promise<Container> {
    const backgroundPath = (globalThis._loginOtherBg || defaultBackground).replace(/\.\w+$/, '');
    const [picture, frame, fill] = await Promise.all([
      this.loadOrGoWithout(backgroundPath),
      this.loadOrGoWithout(barFrame),
      this.loadOrGoWithout(barFill),
    ]);

    const background = new Sprite({ label: 'FirstLoadingSprite', texture: picture, anchor: 0.5 });
    if (picture.width > 0 && picture.width < viewWidth) background.scale.set(viewWidth / picture.width);
    const loadingLine = new PlainText('FirstTip', '#FF5F4A');
    loadingLine.text = loadingText;
    const firstRunLine = new PlainText('FirstTip2', '#FFFFFF');
    const bar = new LoadingBar(frame, fill);
    this.nodes = { background, loadingLine, firstRunLine, bar };
    parent.addChild(background, loadingLine, firstRunLine, bar);
    this.place(this.nodes);
    this.stopFollowingSize = stage.resized.add(() => this.nodes && this.place(this.nodes));
    this.letTimePass(this.nodes);

    globalThis.removeFirstLoading = () => this.remove();
    globalThis.tellFirstLoading = (text = loadingText) => {
      loadingLine.text = text;
    };
    return background;
  }

  /** Says in place of the bar that the client could not load. The player's next tap calls `tryAgain`. */
  showFailure(tryAgain: () => void): void {
    if (!this.nodes) return;
    this.timer?.stop();
    this.nodes.bar.visible = false;
    this.nodes.firstRunLine.visible = false;
    this.nodes.loadingLine.text = failureText;
    stage.pointers = {
      pointerDown: nothing,
      pointerMove: nothing,
      pointerUp: tryAgain,
      pointerCancel: nothing,
      wheel: nothing,
    };
  }

  private async loadOrGoWithout(path: string): Promise<Texture> {
    return (await retry(() => this.loadPicture(path), picturePauses)) ?? Texture.EMPTY;
  }

  /** The texts and the bar keep their distance from the bottom, however high the screen is. */
  private place({ background, loadingLine, firstRunLine, bar }: Nodes): void {
    const { width, height } = stage.view;
    background.position.set(width / 2, height / 2);
    loadingLine.position.set(width / 2, height - height / 4);
    firstRunLine.position.set(width / 2, height - 80);
    bar.position.set(width / 2, height - 150);
  }

  /** Fills the bar and, on a first run, changes the tips, on the host's timers: loading may hold up the frames. */
  private letTimePass({ bar, firstRunLine }: Nodes): void {
    const firstRun = storage.read('notfirstLoading') === undefined;
    const start = timers.now + timers.sinceTurn();
    let nextTip = tipTime;
    if (firstRun) firstRunLine.text = pickFirstRunText();
    this.timer = timers.after(
      tick,
      () => {
        const passed = timers.now - start;
        bar.fill = Math.min(passed / (firstRun ? fillTime.firstRun : fillTime.later), highestFill);
        if (!firstRun || passed < nextTip) return;
        nextTip = passed + tipTime;
        firstRunLine.text = pickFirstRunText();
      },
      -1,
    );
  }

  private remove(): void {
    console.log('removeFirstLoading');
    this.timer?.stop();
    this.stopFollowingSize?.();
    for (const node of Object.values(this.nodes ?? {})) node.destroy({ children: true });
    this.nodes = undefined;
    delete globalThis.removeFirstLoading;
    delete globalThis.tellFirstLoading;
  }
}
