import { DI } from '#app/controller/di';
import type { CmdMonsterVO } from '#app/generated/messages';
import { SoldierAni } from '#app/unit-ani/soldier-ani';
import type { BattleOnHookEnemyECSEntity } from './battle-on-hook-enemy-ecs-entity';
import { MarchingUnit, stopTime } from './marching-unit';

const start = -360;
const runInTime = 800;

/** Milliseconds from when he leaps at an enemy until his blow meets. */
export const blowTime = 270;
const returnTime = 700;
/** How far his weapon reaches. */
const reach = 84;
/** His title stands above his head. */
const titleHeight = -168;

/** A hero of the player who marches. He runs on the spot while the land passes by. */
export class BattleOnHookHeroECSEntity extends MarchingUnit {
  nowId = 0;
  private nowSkinId = 0;
  private isSilent = false;

  /** Lets a hero run here as he looks now. One who does already runs on. */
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

  /** Leaps at an enemy, strikes him down and falls back to his place. */
  playRunAtk(enemy: BattleOnHookEnemyECSEntity): void {
    this.view.runAtk();
    const distance = enemy.distanceTo(this) - reach;
    const fallBack = () => {
      this.view.setSpeed();
      this.walk({ to: 0, time: returnTime });
    };
    const hold = () => {
      this.view.heroAni?.setSpeed(0);
      this.walk({ to: distance, time: stopTime, onArrive: fallBack });
    };
    this.walk({ to: distance, time: blowTime, onArrive: hold });
  }

  // ---- What he says

  /** Whoever has marched through the palace keeps silent from then on. */
  silence(): void {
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
