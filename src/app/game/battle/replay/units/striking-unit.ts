import { DI } from '#app/controller/di';
import { blowKindOf } from '#platform/look/figure/blow-kind';
import { BattleUtil } from '../../battle-util';
import { liesBehind } from '../effects/battle-packages';
import { blowEffect, commonEffects } from '../effects/common-effects';
import type { EffectPlayer } from '../effects/effect-player';
import { MovingUnit } from './moving-unit';
import type { Slot } from './slot';

/** Half of what a fighter takes up: nobody is thrown out of the display. */
const halfWidth = 70;
const leastRecoil = 12;

/** From how far behind his place a fighter storms in, how far beyond it he meets the enemy, and in how much time. */
const stormFrom = 190;
const meetingWay = 46;
export const stormTime = 400;
const stepBackTime = 360;
/** His weapon is raised so long before it strikes. */
const swingTime = 160;

/** What is seen of a fighter when he strikes, and when he is struck. */
export abstract class StrikingUnit extends MovingUnit {
  protected abstract readonly slot: Slot;
  protected abstract readonly effects: EffectPlayer;

  playAttack(isSkill = false): void {
    this.view.playHeroActionByName(isSkill ? 'skill' : 'attack');
  }

  /** How his weapon is seen when it strikes. */
  blowEffect(isCritical = false): string {
    return blowEffect(blowKindOf(this.view.heroAni?.pkgName ?? ''), isCritical);
  }

  /** Plays an effect on him. What is to be read isn't mirrored. */
  playEffect(url: string, scaleX = this.isLeft ? 1 : -1): void {
    const { effectCom, groundCom } = this.view;
    this.effects.playEffectUIAni(url, liesBehind(url) ? groundCom : effectCom, { scaleX });
  }

  /** Storms in, strikes where the armies meet, and steps back to his place. */
  storm(): void {
    if (this.isDie()) return;
    const ahead = this.isLeft ? 1 : -1;
    this.showWithShadow();
    this.kickUpDust();
    this.playMove({
      from: { x: -ahead * stormFrom, y: 0 },
      to: { x: ahead * meetingWay, y: 0 },
      time: stormTime,
      onArrive: () => this.playMove({ to: { x: 0, y: 0 }, time: stepBackTime }),
    });
    const swingsAfter = BattleUtil.instance.getTimeByNormalAction(stormTime - swingTime);
    this.tools.addDelay(swingsAfter, () => this.playAttack(), this);
  }

  /** Dust, spears and a flag run in ahead of him. */
  announceEntry(): void {
    const { reinforcementsOfOurs, reinforcementsOfTheirs } = commonEffects;
    const url = this.isLeft ? reinforcementsOfOurs : reinforcementsOfTheirs;
    this.effects.playEffectUIAni(url, this.slot.pos, { scaleX: this.isLeft ? 1 : -1 });
  }

  /** Dust flies up from his place as he leaves it in a hurry. */
  kickUpDust(): void {
    this.effects.playEffectUIAni(commonEffects.hurry, this.slot.pos, { scaleX: this.isLeft ? 1 : -1 });
  }

  /** @param way - how far a blow throws him back, and @param stop - for how many milliseconds it holds him before */
  recoil(way: number, stop: number): void {
    if (this.isDie()) return;
    const { globalX, size } = this.place;
    const room = (this.isLeft ? globalX : BattleUtil.mapWidth - globalX) - halfWidth;
    const { battleSpeed: speed } = DI.ModelMgr.Modelbattle;
    // Giants hardly give way.
    const share = 1 / size ** 2;
    this.view.recoil({ way: share * Math.min(way, Math.max(room, leastRecoil)), stop: stop / 1000, speed });
  }

  /** Lets him stand still for some milliseconds where his weapon has met somebody. */
  holdBlow(holdTime: number): void {
    const { heroAni } = this.view;
    heroAni?.setSpeed(0);
    this.tools.addDelay(
      BattleUtil.instance.getTimeByNormalAction(holdTime),
      () => heroAni?.changeSpeed(),
      this,
    );
  }
}
