import { DI } from '#app/controller/di';
import { hitKindOf } from '#platform/look/figure/hit-kind';
import { BattleUtil } from '../../battle-util';
import { isBehindFighter } from '../effects/battle-packages';
import { commonEffects, weaponEffect } from '../effects/common-effects';
import type { EffectPlayer } from '../effects/effect-player';
import { MovingUnit } from './moving-unit';
import type { Slot } from './slot';

/** Half of a fighter's width. Limits pushes so that nobody leaves the screen. */
const halfWidth = 70;
const minRecoil = 12;

/**
 * For `storm`: distances behind and in front of the fighter's own position in pixels, and the duration in milliseconds.
 */
const stormFrom = 190;
const meetingDistance = 46;
export const stormTime = 400;
const stepBackTime = 360;
/** Milliseconds between the start of the attack animation and the hit. */
const swingTime = 160;

/** Animations of a fighter's attacks and of hits on it. */
export abstract class StrikingUnit extends MovingUnit {
  protected abstract readonly slot: Slot;
  protected abstract readonly effects: EffectPlayer;

  playAttack(isSkill = false): void {
    this.view.playHeroActionByName(isSkill ? 'skill' : 'attack');
  }

  /** Effect of a basic attack with the fighter's weapon. */
  weaponEffect(isCritical = false): string {
    return weaponEffect(hitKindOf(this.view.heroAni?.pkgName ?? ''), isCritical);
  }

  /** Plays an effect on the fighter. Pass a `scaleX` of 1 or -1 to control mirroring. */
  playEffect(url: string, scaleX = this.isLeft ? 1 : -1): void {
    const { effectCom, groundCom } = this.view;
    this.effects.playEffectUIAni(url, isBehindFighter(url) ? groundCom : effectCom, { scaleX });
  }

  /** Charges to the middle, attacks there and returns. */
  storm(): void {
    if (this.isDie()) return;
    const ahead = this.isLeft ? 1 : -1;
    this.showWithShadow();
    this.kickUpDust();
    this.playMove({
      from: { x: -ahead * stormFrom, y: 0 },
      to: { x: ahead * meetingDistance, y: 0 },
      time: stormTime,
      onArrive: () => this.playMove({ to: { x: 0, y: 0 }, time: stepBackTime }),
    });
    const swingsAfter = BattleUtil.instance.getTimeByNormalAction(stormTime - swingTime);
    this.tools.addDelay(swingsAfter, () => this.playAttack(), this);
  }

  /** Plays the effect that announces reinforcements. */
  announceEntry(): void {
    const { reinforcementsOfOurs, reinforcementsOfTheirs } = commonEffects;
    const url = this.isLeft ? reinforcementsOfOurs : reinforcementsOfTheirs;
    this.effects.playEffectUIAni(url, this.slot.pos, { scaleX: this.isLeft ? 1 : -1 });
  }

  /** Plays a cloud of dust at the fighter's position. */
  kickUpDust(): void {
    this.effects.playEffectUIAni(commonEffects.hurry, this.slot.pos, { scaleX: this.isLeft ? 1 : -1 });
  }

  /**
   * Pushes the fighter back after a hit.
   *
   * @param way - distance in pixels
   * @param stop - milliseconds before the movement
   */
  recoil(way: number, stop: number): void {
    if (this.isDie()) return;
    const { globalX, size } = this.place;
    const room = (this.isLeft ? globalX : BattleUtil.mapWidth - globalX) - halfWidth;
    const { battleSpeed: speed } = DI.ModelMgr.Modelbattle;
    // Large fighters move less.
    const share = 1 / size ** 2;
    this.view.recoil({
      distance: share * Math.min(way, Math.max(room, minRecoil)),
      stop: stop / 1000,
      speed,
    });
  }

  /** Freezes the attack animation for some milliseconds when it hits. */
  freezeAttack(holdTime: number): void {
    const { heroAni } = this.view;
    heroAni?.setSpeed(0);
    this.tools.addDelay(
      BattleUtil.instance.getTimeByNormalAction(holdTime),
      () => heroAni?.changeSpeed(),
      this,
    );
  }
}
