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
/** Delays before a picture is loaded again, in milliseconds. After the last retry the screen does without it. */
const pictureRetryDelays = [500, 1000, 2000];

const barInterval = 30;
const fillTime = { firstRun: 7000, later: 2000 };
const maxFill = 0.96;
const tipInterval = 3000;

const nothing = (): void => {};

interface Nodes {
  background: Sprite;
  loadingLine: PlainText;
  firstRunLine: PlainText;
  bar: LoadingBar;
}

/**
 * The loading screen until the login opens: a picture, a progress bar that fills with time and, on a first run, tips.
 * It uses only the platform layer, because the other layers are still loading.
 */
export class FirstLoading {
  private nodes: Nodes | undefined;
  private timer: ClockTimer | undefined;
  private stopFollowingSize: (() => void) | undefined;

  /** @param loadPicture returns the picture at a path, or null if it doesn't load */
  constructor(private readonly loadPicture: (path: string) => Promise<Texture | null>) {}

  /** Adds the screen to `parent` and returns its background. The screen stays until `removeFirstLoading` is called. */
  async draw(parent: Container): Promise<Container> {
    const backgroundPath = (globalThis._loginOtherBg || defaultBackground).replace(/\.\w+$/, '');
    const [picture, frame, fill] = await Promise.all([
      this.loadOrEmpty(backgroundPath),
      this.loadOrEmpty(barFrame),
      this.loadOrEmpty(barFill),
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
    this.startProgress(this.nodes);

    globalThis.removeFirstLoading = () => this.remove();
    globalThis.tellFirstLoading = (text = loadingText) => {
      loadingLine.text = text;
    };
    return background;
  }

  /** Replaces the bar with an error message. The player's next tap calls `tryAgain`. */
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

  private async loadOrEmpty(path: string): Promise<Texture> {
    return (await retry(() => this.loadPicture(path), pictureRetryDelays)) ?? Texture.EMPTY;
  }

  /** Places the texts and the bar at a fixed distance from the bottom. */
  private place({ background, loadingLine, firstRunLine, bar }: Nodes): void {
    const { width, height } = stage.view;
    background.position.set(width / 2, height / 2);
    loadingLine.position.set(width / 2, height - height / 4);
    firstRunLine.position.set(width / 2, height - 80);
    bar.position.set(width / 2, height - 150);
  }

  /** Fills the bar and, on a first run, changes the tips. Uses the host's timers, because loading may delay frames. */
  private startProgress({ bar, firstRunLine }: Nodes): void {
    const firstRun = storage.read('notfirstLoading') === undefined;
    const start = timers.now + timers.sinceTurn();
    let nextTip = tipInterval;
    if (firstRun) firstRunLine.text = pickFirstRunText();
    this.timer = timers.after(
      barInterval,
      () => {
        const passed = timers.now - start;
        bar.fill = Math.min(passed / (firstRun ? fillTime.firstRun : fillTime.later), maxFill);
        if (!firstRun || passed < nextTip) return;
        nextTip = passed + tipInterval;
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
