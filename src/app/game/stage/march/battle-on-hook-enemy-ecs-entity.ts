import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { SoldierAni } from '#app/unit-ani/soldier-ani';
import { MarchingUnit, stopTime } from './marching-unit';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    /** An enemy has reached the marching team. */
    [DIEventType.AUTO_BATTLE_SHOW_DIE]: [unitId: string];
  }
}

const start = 800;
/** Recoil of an enemy that is hit, before it dies. */
const recoil = { distance: 30, stop: stopTime / 1000, speed: 1 };
/** A dead enemy moves left together with the ground. In milliseconds and UI units. */
const fallTime = 1000;
const fallDistance = -180;

/** An enemy that runs towards the marching team and dies when it meets a hero. */
export class BattleOnHookEnemyECSEntity extends MarchingUnit {
  resetAni(monsterRefId: number): void {
    this.show(SoldierAni.createHero(monsterRefId, false, undefined, undefined, true));
  }

  /** Runs to its slot in this many milliseconds, then raises `AUTO_BATTLE_SHOW_DIE`. */
  playEnemMoveToBasePos(time: number): void {
    const onArrive = () => DI.DIEvent.dispatchEvent(DIEventType.AUTO_BATTLE_SHOW_DIE, this.id);
    this.walk({ from: start, to: 0, time, onArrive });
  }

  /** Plays the hit, calls `onFall`, and then the death. */
  fall(onFall: () => void): void {
    this.view.freezeHurtPose(recoil.speed);
    this.view.recoil(recoil);
    const onArrive = (): void => {
      onFall();
      this.stayBehind();
    };
    this.walk({ to: 0, time: stopTime, onArrive });
  }

  private stayBehind(): void {
    this.view.fall(recoil.speed);
    this.walk({ to: fallDistance, time: fallTime, onArrive: () => this.hide() });
  }
}
