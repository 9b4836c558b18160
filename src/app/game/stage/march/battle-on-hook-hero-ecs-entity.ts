import { DI } from '#app/controller/di';
import type { CmdMonsterVO } from '#app/generated/messages';
import { SoldierAni } from '#app/unit-ani/soldier-ani';
import type { BattleOnHookEnemyECSEntity } from './battle-on-hook-enemy-ecs-entity';
import { MarchingUnit, stopTime } from './marching-unit';

const start = -360;
const runInTime = 800;

/** Milliseconds between the start of a hero's attack and the hit. */
export const hitDelay = 270;
const returnTime = 700;
/** Distance from an enemy at which a hero attacks, in UI units. */
const attackDistance = 84;
/** Vertical position of the title. */
const titleHeight = -168;

/** A hero in the marching team. He runs on the spot while the background moves. */
export class BattleOnHookHeroECSEntity extends MarchingUnit {
  nowId = 0;
  private nowSkinId = 0;
  private isSilent = false;

  /** Shows a hero with his current skin and title. Doesn't restart a hero who looks the same already. */
  setHero({ monsterRefId, titleRefId }: CmdMonsterVO): void {
    this.view.setTitle(titleRefId, titleHeight);
    const skinId = DI.ModelMgr.ModelHero.getCurSkinRefId(monsterRefId);
    if (this.isShown && monsterRefId === this.nowId && skinId === this.nowSkinId) return;
    this.nowId = monsterRefId;
    this.nowSkinId = skinId;
    this.setTalking(false);
    this.show(SoldierAni.createHero(monsterRefId, false, undefined, skinId));
    this.walk({ from: start, to: 0, time: runInTime });
  }

  /** Runs to an enemy, attacks it and returns to his slot. */
  playRunAtk(enemy: BattleOnHookEnemyECSEntity): void {
    this.view.runAtk();
    const distance = enemy.distanceTo(this) - attackDistance;
    const fallBack = () => {
      this.view.setSpeed();
      this.walk({ to: 0, time: returnTime });
    };
    const hold = () => {
      this.view.heroAni?.setSpeed(0);
      this.walk({ to: distance, time: stopTime, onArrive: fallBack });
    };
    this.walk({ to: distance, time: hitDelay, onArrive: hold });
  }

  // ---- Speech bubble

  /** Heroes don't talk any more after they have marched through the palace. */
  stopTalking(): void {
    this.isSilent = true;
    this.setTalking(false);
  }

  get canTalk(): boolean {
    return this.isShown && !this.isSilent;
  }

  say(words: string): void {
    this.slot.tm('popo.lb_tips').text = words;
    this.setTalking(true);
  }

  setTalking(talks: boolean): void {
    this.slot.tm('popo').setSelectedPage('泡泡', talks);
  }

  override hide(): void {
    super.hide();
    this.setTalking(false);
  }
}
