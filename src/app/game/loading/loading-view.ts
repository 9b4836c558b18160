import { showLoginBackground } from '#app/game/login/login-background';
import { EngineMain } from '#engine/engine-main';
import { FW } from '#framework/fw';
import { ScriptObject } from '#framework/script-object';
import { ToolSet } from '#framework/tool-set';
import { openEffects } from '#framework/ui/open-effects';
import { UIOrder } from '#framework/ui/ui-order';
import { frameLoop } from '#platform/stage/frame-loop';
import type { Component } from '#platform/ui/component';
import { ProgressBar } from '#platform/ui/progress-bar';
import { Tween } from '#platform/ui/tween';
import { root } from '#platform/ui/ui-root';

interface Advance {
  /** Milliseconds between two steps. */
  readonly tick: number;
  /** Percent that a step adds. */
  readonly step: number;
  /** Percent at which the bar stops until loading has finished. */
  readonly cap: number;
  readonly nextTip: () => string;
}

/** Above each of these percentages the steps are half as long, as the remaining time is unknown. */
const slowDowns = [70, 80, 90];
const slowDownsOnPhones = [50, 60, ...slowDowns];

/** Milliseconds for which a tip is shown. */
const tipTime = 2000;

/** Seconds for which the page fades out. */
const fadeTime = 0.25;

/** Loading page with a progress bar, a percentage and changing tips. */
export class LoadingView extends ScriptObject {
  private readonly toolSet = new ToolSet();
  private progress = 0;

  private constructor(private readonly com: Component) {
    super();
  }

  /** Returns `undefined` while the UI package isn't loaded. */
  static open(): LoadingView | undefined {
    const com = FW.UIPackageMgr.createCom('ui://登录/组件_加载', 'pool');
    if (!com) return undefined;
    showLoginBackground(com);
    com.sortingOrder = UIOrder.LoadingView;
    com.alpha = 1;
    com.touchable = true;
    com.opaque = true;
    com.toFullCenterParent(root);
    FW.adjustViewFullPhone(com);
    const view = new LoadingView(com);
    view.show(0);
    spareDrawing(true);
    return view;
  }

  /** Whether to mention the gift for new players. */
  set hasGift(hasGift: boolean) {
    this.com.tm('reward').visible = hasGift;
  }

  /** Shows the progress in percent. A bar that moves by itself continues from there. */
  show(percent: number): void {
    this.progress = Math.min(Math.max(percent, 0), 100);
    const share = this.progress / 100;
    const bar = this.com.tm('bar', ProgressBar);
    const marker = this.com.tm('effect');
    bar.value = this.progress;
    marker.x = bar.x + bar.width * share - marker.width / 2;
    this.com.tm('title').text = `${Math.floor(this.progress)}%`;
  }

  /** Raises the progress to at least this percentage. */
  reach(percent: number): void {
    if (percent > this.progress) this.show(percent);
  }

  /** Moves the bar up to the cap by itself and changes the tips. */
  advance({ tick, step, cap, nextTip }: Advance): void {
    const limits = EngineMain.isMobile && !EngineMain.isNative ? slowDownsOnPhones : slowDowns;
    const showTip = (): void => {
      this.com.tm('lb_load').text = nextTip() || FW.G_W('正在进入游戏…');
    };
    const move = (): void => {
      if (this.progress >= cap) return;
      const passed = limits.filter(limit => this.progress > limit).length;
      this.show(Math.min(this.progress + step / 2 ** passed, cap));
    };
    this.toolSet.removeAll();
    this.show(0);
    showTip();
    this.toolSet.addTimer(tick, move, this);
    this.toolSet.addTimer(tipTime, showTip, this);
  }

  /** Fills the bar and fades out. */
  override destroy(): void {
    const { com } = this;
    const onEnd = (): void => FW.UIPackageMgr.deleteObject(com);
    spareDrawing(false);
    this.toolSet.removeAll();
    this.show(100);
    super.destroy();
    if (!openEffects.enabled) {
      onEnd();
      return;
    }
    com.touchable = false;
    const onStep = (alpha: number): void => {
      com.alpha = alpha;
    };
    Tween.to(1, 0, fadeTime, { target: com, onStep, onEnd });
  }
}

/** Lowers the frame rate and stops drawing the screens below, which leaves more time for loading. */
function spareDrawing(isWaiting: boolean): void {
  frameLoop.isWaiting = isWaiting;
  const screens = root.children.find(({ sortingOrder }) => sortingOrder === UIOrder.Layer);
  if (screens) screens.view.renderable = !isWaiting;
}
