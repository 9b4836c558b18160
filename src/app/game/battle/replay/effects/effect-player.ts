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
  /** -1 mirrors the effect. */
  scaleX?: number;
  scaleY?: number;
}

interface Flight {
  from: Point;
  to: Point;
  /** Whether the projectile flies from left to right. */
  isLeft: boolean;
  /** Milliseconds at the current battle speed. */
  time: number;
}

/**
 * Plays sounds and effects. An effect is a component whose transition `t0` plays once, together with its frame
 * animations. Effects that aren't loaded yet are skipped, because they would appear too late.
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

  /** Moves a projectile between two points of the parent. Its animation repeats on the way. */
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

  /** Repeats an effect until the returned function is called. */
  playLasting(url: string, parent: Component): () => void {
    const effect = this.begin(url, parent);
    if (!effect) return () => {};
    effect.tmt('t0').play({ times: -1 });
    setSpeed(effect, DI.ModelMgr.Modelbattle.battleSpeed);
    return () => {
      if (this.playing.has(effect)) this.end(effect);
    };
  }

  /** Freezes all running effects, or lets them continue. */
  setFrozen(isStill: boolean): void {
    const speed = isStill ? 0 : DI.ModelMgr.Modelbattle.battleSpeed;
    for (const effect of this.playing) if (!effect.destroyed) setSpeed(effect, speed);
  }

  /** Plays a sound once if several fighters cause it in the same frame. */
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
    // The effect may have been destroyed together with its parent.
    FW.UIPackageMgr.deleteObject(effect, effect.destroyed ? 'destroy' : 'pool');
  }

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

/** Rotation in degrees of a picture that points to the right. Pictures from the right side are mirrored before. */
function getAngle(from: Flight['from'], to: Flight['to'], isLeft: boolean): number {
  const angle = (Math.atan2(from.y - to.y, to.x - from.x) * 180) / Math.PI;
  return (isLeft ? 360 : 180) - angle;
}
