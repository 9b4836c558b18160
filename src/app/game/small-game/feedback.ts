import { DI } from '#app/controller/di';
import { Pool } from '#framework/pool';
import type { TextStyleName } from '#platform/look/text-styles';
import { frames } from '#platform/time/time';
import { Clip } from '#platform/ui/clip';
import type { Component } from '#platform/ui/component';
import { Label } from '#platform/ui/label';
import { Tween } from '#platform/ui/tween';

/** Maximum number of floating numbers. More would be unreadable. */
const maxNumbers = 12;
const numberTime = 0.6;
const rise = 70;
/** Minimum milliseconds between two plays of the same sound, so that many hits at once don't get too loud. */
const soundInterval = 90;
const shakeTime = 0.35;

/** Effects, floating numbers, sounds and shaking on the field of a mini-game. */
class Feedback {
  private air: Component | undefined;
  private ground: Component | undefined;
  private readonly clips = new Map<string, Pool<Clip>>();
  private readonly labels = new Pool({
    name: 'numbers of small games',
    create: () => new Label(),
    destroy: label => label.destroy(),
  });
  private numbers = 0;
  private readonly lastSounds = new Map<string, number>();

  /**
   * @param air - layer above the field for effects, in the same coordinates
   * @param ground - layer that shakes
   */
  open(air: Component, ground: Component): void {
    this.air = air;
    this.ground = ground;
    this.numbers = 0;
  }

  /** Call it before the screen closes and destroys its children. */
  close(): void {
    if (this.ground) Tween.kill(this.ground, true);
    this.air = undefined;
    this.ground = undefined;
    for (const pool of this.clips.values()) pool.clear();
    this.labels.clear();
  }

  /** Plays an effect of `art/fx` once, centred on a point. */
  burst(effect: string, x: number, y: number, size = 1): void {
    if (!this.air) return;
    const pool = this.clipsOf(effect);
    const clip = pool.get();
    clip.setPosition(x, y);
    clip.setScale(size, size);
    this.air.addChild(clip);
    clip.play({
      times: 1,
      onEnd: () => {
        clip.removeFromParent();
        pool.put(clip);
      },
    });
  }

  /** Shows a number or word that rises from a point. */
  number(text: string, x: number, y: number, style: TextStyleName = 'hurt'): void {
    if (!this.air || this.numbers >= maxNumbers) return;
    this.numbers++;
    const label = this.labels.get();
    label.change({ text, style });
    label.setPivot(0.5, 0.5, true);
    this.air.addChild(label);
    Tween.to(0, 1, numberTime, {
      target: label,
      ease: 'cubicOut',
      onStep: share => {
        const size = 1 + 0.5 * Math.max(0, 1 - 5 * share);
        label.setPosition(x, y - rise * share);
        label.setScale(size, size);
        label.alpha = Math.min(3 * (1 - share), 1);
      },
      onEnd: () => {
        this.numbers--;
        label.removeFromParent();
        this.labels.put(label);
      },
    });
  }

  /** Shakes the ground. `strength` is the initial distance in UI units. */
  shake(strength: number): void {
    const { ground } = this;
    if (!ground) return;
    Tween.kill(ground);
    Tween.to(strength, 0, shakeTime, {
      target: ground,
      onStep: left => ground.setPosition(left * Math.cos(9 * left), left * Math.sin(7 * left)),
    });
  }

  sound(key: string): void {
    const last = this.lastSounds.get(key) ?? Number.NEGATIVE_INFINITY;
    if (!this.air || frames.now - last < soundInterval) return;
    this.lastSounds.set(key, frames.now);
    DI.CtrlMgr.CtrlAudio.playSound(key);
  }

  private clipsOf(effect: string): Pool<Clip> {
    let pool = this.clips.get(effect);
    if (!pool) {
      const create = () => {
        const clip = new Clip();
        clip.clip = `fx/${effect}`;
        return clip;
      };
      pool = new Pool({ name: `${effect} of small games`, create, destroy: clip => clip.destroy() });
      this.clips.set(effect, pool);
    }
    return pool;
  }
}

/** Shared, since only one mini-game runs at a time. */
export const feedback = new Feedback();
