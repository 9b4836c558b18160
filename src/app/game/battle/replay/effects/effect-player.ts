import { UIAniUtil } from '#app/base/ui-ani-util';
import { DI } from '#app/controller/di';
import { FW } from '#framework/fw';
import { Log } from '#framework/log';
import type { Point } from '#platform/point';
import { frames } from '#platform/time/time';
import { Clip } from '#platform/ui/clip';
import type { Component } from '#platform/ui/component';
import { Tween } from '#platform/ui/tween';

interface EffectPlace {
  x?: number;
  y?: number;
  /** −1 mirrors. */
  scaleX?: number;
  scaleY?: number;
}

interface Flight {
  from: Point;
  to: Point;
  /** Whether it was sent from the left. */
  isLeft: boolean;
  /** Milliseconds, at the speed that the player has chosen. */
  time: number;
}

/**
 * Plays sounds and shows effects: components whose transition `t0` plays once, together with their frame animations.
 * What is not loaded is left out, since it would come too late.
 *
 * ```ts
 * effects.playEffectUIAni('ui://普攻/组件_特效_命中', unit.view.effectCom);
 * ```
 */
export class EffectPlayer {
  private readonly playing = new Set<Component>();
  private readonly playedAt = new Map<string, number>();

  playEffectUIAni(
    url: string,
    parent: Component,
    { x = 0, y = 0, scaleX = 1, scaleY = 1 }: EffectPlace = {},
  ): void {
    const effect = this.begin(url, parent);
    if (!effect) return;
    effect.setScale(scaleX, scaleY);
    effect.setPosition(x, y);
    UIAniUtil.playComMovieAni(effect);
    effect.tmt('t0').play({ onEnd: () => this.end(effect) });
    setSpeed(effect, DI.ModelMgr.Modelbattle.battleSpeed);
  }

  /** Sends something from one point of the parent to another. It plays again and again on its way. */
  playFlyEffectUIAni(url: string, parent: Component, { from, to, isLeft, time }: Flight): void {
    const bullet = this.begin(url, parent);
    if (!bullet) return;
    bullet.setScale(isLeft ? 1 : -1, 1);
    bullet.rotation = getAngle(from, to, isLeft);
    bullet.tmt('t0').play({ times: -1 });
    setSpeed(bullet, DI.ModelMgr.Modelbattle.battleSpeed);
    Tween.to([from.x, from.y], [to.x, to.y], time / 1000, {
      target: bullet,
      ease: 'linear',
      onStep: (x, y) => bullet.setPosition(x, y),
      onEnd: () => this.end(bullet),
    });
  }

  /** Shows an effect again and again. @returns ends it */
  playLasting(url: string, parent: Component): () => void {
    const effect = this.begin(url, parent);
    if (!effect) return () => {};
    effect.tmt('t0').play({ times: -1 });
    setSpeed(effect, DI.ModelMgr.Modelbattle.battleSpeed);
    return () => {
      if (this.playing.has(effect)) this.end(effect);
    };
  }

  /** Lets all that is seen stand still, or go on. */
  setStill(isStill: boolean): void {
    const speed = isStill ? 0 : DI.ModelMgr.Modelbattle.battleSpeed;
    for (const effect of this.playing) if (!effect.destroyed) setSpeed(effect, speed);
  }

  /** Plays a sound. Of several that are the same and sound together one is enough. */
  playSound(key: string | undefined): void {
    if (!key || this.playedAt.get(key) === frames.now) return;
    this.playedAt.set(key, frames.now);
    DI.CtrlMgr.CtrlAudio.playSay(key);
  }

  private begin(url: string, parent: Component): Component | undefined {
    const effect = FW.UIPackageMgr.createCom(url, 'pool');
    if (!effect) {
      Log.instance.warn('技能没加载完不播放!', url);
      return undefined;
    }
    this.playing.add(effect);
    return parent.addChild(effect);
  }

  private end(effect: Component): void {
    this.playing.delete(effect);
    // It may have gone with whom it was seen on.
    FW.UIPackageMgr.deleteObject(effect, effect.destroyed ? 'destroy' : 'pool');
  }

  /** Ends all that is still to be seen. */
  destroy(): void {
    for (const effect of this.playing) {
      Tween.kill(effect);
      this.end(effect);
    }
  }
}

function setSpeed(effect: Component, speed: number): void {
  effect.tmt('t0').timeScale = speed;
  for (const child of effect.children) if (child instanceof Clip) child.timeScale = speed;
}

/** How far a picture that points to the right is turned, in degrees. One sent from the right is mirrored before. */
function getAngle(from: Flight['from'], to: Flight['to'], isLeft: boolean): number {
  const angle = (Math.atan2(from.y - to.y, to.x - from.x) * 180) / Math.PI;
  return (isLeft ? 360 : 180) - angle;
}
