import { Container } from 'pixi.js';
import type { PageChange } from './design-data';
import { defineKind } from './factory';
import { Playback } from './playback';
import { reportMissing } from './strict';
import { UIObject } from './ui-object';

/** Content of a frame animation. Register the function that creates it with {@link defineClips}. */
export interface ClipFrames {
  readonly view: Container;
  readonly frameCount: number;
  /** Frames per second. */
  readonly frameRate: number;
  /**
   * The point of the clip's box where the view's origin lies, as a share of the size. Default: the upper left corner.
   */
  readonly anchor?: readonly [x: number, y: number];
  /** Shows a frame. Fractions are moments between two frames. */
  show(frame: number): void;
  /** Flashes white for a moment, if the content supports that. */
  flash?(): void;
}

const makers = new Map<string, (name: string) => ClipFrames | undefined>();

/** Registers the function that creates the clips named `<folder>/<name>`. */
export function defineClips(folder: string, make: (name: string) => ClipFrames | undefined): void {
  makers.set(folder, make);
}

interface ClipOptions {
  /** Number of runs; below 1 for endless. Default: endless. */
  times?: number;
  /** Called after the last run. */
  onEnd?: () => void;
}

/** A frame animation, such as an effect, a unit's movement or a die. */
export class Clip extends UIObject {
  private source = '';
  private shownFrames: ClipFrames | undefined;
  private playback: Playback | undefined;
  private speed = 1;
  private currentFrame = 0;

  constructor() {
    super(new Container());
  }

  /** Name of the animation: `<folder>/<name>`. */
  get clip(): string {
    return this.source;
  }
  set clip(source: string) {
    if (source === this.source) return;
    this.source = source;
    this.stop();
    this.playback = undefined;
    this.shownFrames?.view.destroy({ children: true });
    const [folder, ...name] = source.split('/');
    const shown = makers.get(folder)?.(name.join('/'));
    this.shownFrames = shown;
    if (!shown) {
      if (source) reportMissing('clip', `${this.path()} ${source}`);
      return;
    }
    this.view.addChild(shown.view);
    this.placeFrames();
    this.playback = new Playback(shown.frameCount / shown.frameRate, {
      isGone: () => this.destroyed,
      onTime: (_from, to) => this.showFrame(to * shown.frameRate),
    });
    this.playback.timeScale = this.speed;
    this.showFrame(0);
  }

  private placeFrames(): void {
    const [x, y] = this.shownFrames?.anchor ?? [0, 0];
    this.shownFrames?.view.position.set(x * this.width, y * this.height);
  }

  protected override resized(): void {
    this.placeFrames();
  }

  /** Tint. White leaves the colours unchanged. */
  set color(color: string) {
    this.view.tint = color;
  }

  override applyChange({ color = '#FFFFFF' }: PageChange): void {
    this.color = color;
  }

  get frameCount(): number {
    return this.shownFrames?.frameCount ?? 0;
  }

  get frame(): number {
    return Math.floor(this.currentFrame);
  }
  set frame(frame: number) {
    this.stop();
    this.showFrame(frame);
  }

  get playing(): boolean {
    return this.playback?.playing ?? false;
  }

  get timeScale(): number {
    return this.speed;
  }
  set timeScale(scale: number) {
    this.speed = scale;
    if (this.playback) this.playback.timeScale = scale;
  }

  /** Plays from the first frame. */
  play({ times = -1, onEnd }: ClipOptions = {}): void {
    this.playback?.start(times, onEnd);
  }

  stop(): void {
    this.playback?.stop();
  }

  /** Flashes white for a moment, if the animation supports that. */
  flash(): void {
    this.shownFrames?.flash?.();
  }

  private showFrame(frame: number): void {
    this.currentFrame = Math.min(frame, this.frameCount - 1);
    this.shownFrames?.show(this.currentFrame);
  }

  override destroy(): void {
    this.stop();
    super.destroy();
  }
}

defineKind('clip', data => {
  const clip = new Clip();
  clip.clip = data.clip;
  if (data.playing !== false) clip.play();
  return clip;
});
