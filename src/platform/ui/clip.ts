import { Container } from 'pixi.js';
import type { PageChange } from './design-data';
import { defineKind } from './factory';
import { Playback } from './playback';
import { reportMissing } from './strict';
import { UIObject } from './ui-object';

/** A frame animation's content: whoever has one to show registers how it is made with {@link defineClips}. */
export interface ClipFrames {
  readonly view: Container;
  readonly frameCount: number;
  /** Frames a second. */
  readonly frameRate: number;
  /** Which point of the clip's box the view's origin lies on, as a share of the size; the upper left corner without it. */
  readonly anchor?: readonly [x: number, y: number];
  /** Shows the moment of a frame; a fraction lies between two. */
  show(frame: number): void;
  /** Lights up for a moment. Not everything can. */
  flash?(): void;
}

const makers = new Map<string, (name: string) => ClipFrames | undefined>();

/** Clips named `<folder>/<name>` are made by `make`. */
export function defineClips(folder: string, make: (name: string) => ClipFrames | undefined): void {
  makers.set(folder, make);
}

interface ClipOptions {
  /** How often it runs; below 1 for ever. */
  times?: number;
  /** Called when it ran as often as asked. */
  onEnd?: () => void;
}

/** A frame animation: an effect, a unit's movement, a die. */
export class Clip extends UIObject {
  private source = '';
  private shownFrames: ClipFrames | undefined;
  private playback: Playback | undefined;
  private speed = 1;
  private currentFrame = 0;

  constructor() {
    super(new Container());
  }

  /** What it plays, as `<folder>/<name>`. */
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

  /** Colours what it shows; white leaves it as it is. */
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

  /** Lets what it shows light up for a moment, if it can. */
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
