import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { SoldierAni } from '#app/unit-ani/soldier-ani';
import { MarchingUnit, stopTime } from './marching-unit';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    /** An enemy has run into the marching team. */
    [DIEventType.AUTO_BATTLE_SHOW_DIE]: [unitId: string];
  }
}

const start = 800;
/** How an enemy trembles under a blow before he falls. */
const blow = { distance: 30, stop: stopTime / 1000, speed: 1 };
/** While he falls, the team leaves him behind as fast as the land. */
const fallTime = 1000;
const leftBehind = -180;

/** An enemy who runs towards the march, and into the blade of whoever runs opposite to him. */
export class BattleOnHookEnemyECSEntity extends MarchingUnit {
  resetAni(monsterRefId: number): void {
    this.show(SoldierAni.createHero(monsterRefId, false, undefined, undefined, true));
  }

  /** Runs to his place within so many milliseconds, and tells that he is there. */
  playEnemMoveToBasePos(time: number): void {
    const onArrive = () => DI.DIEvent.dispatchEvent(DIEventType.AUTO_BATTLE_SHOW_DIE, this.id);
    this.walk({ from: start, to: 0, time, onArrive });
  }

  /** Is struck, and falls a moment later. */
  fall(onFall: () => void): void {
    this.view.bend(blow.speed);
    this.view.recoil(blow);
    const onArrive = (): void => {
      onFall();
      this.stayBehind();
    };
    this.walk({ to: 0, time: stopTime, onArrive });
  }

  private stayBehind(): void {
    this.view.fall(blow.speed);
    this.walk({ to: leftBehind, time: fallTime, onArrive: () => this.hide() });
  }
}
