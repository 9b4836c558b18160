import { ScriptObject } from '#framework/script-object';
import { Clip } from '#platform/ui/clip';
import { Component } from '#platform/ui/component';
import '#platform/ui/clips/beauties';
import '#platform/ui/clips/figures';
import { SkeletonManager } from './skeleton-manager';

/**
 * A large figure with an idle animation: a hero, a beauty or a beast on a showcase screen.
 *
 * ```ts
 * const portrait = new SkeletonSpAni(row.bone.name);
 * holder.addChild(portrait.container); // the origin is between its feet
 * …
 * portrait.destroy();
 * ```
 */
export class SkeletonSpAni extends ScriptObject {
  readonly container = new Component();
  readonly skeleton = this.container.addChild(new Clip());
  /** Called on `callTarget` whenever a figure has loaded. */
  callFunc: (() => void) | undefined;
  callTarget: unknown;

  /** Number of the last request. A figure that loads after a later request is ignored. */
  private request = 0;

  constructor(name: string) {
    super();
    void this.initSkeletonSp(name);
  }

  /** Replaces the figure. */
  async initSkeletonSp(name: string): Promise<void> {
    const request = ++this.request;
    const clip = await SkeletonManager.loadSkeletonByName(name);
    if (!clip || !this.isValid || this.skeleton.destroyed || request !== this.request) return;
    this.skeleton.clip = clip;
    this.play();
    this.callFunc?.call(this.callTarget);
  }

  /** Restarts the animation. */
  play(): void {
    this.skeleton.play();
  }

  override destroy(): void {
    this.skeleton.destroy();
    this.container.destroy();
    this.callFunc = undefined;
    super.destroy();
  }
}
