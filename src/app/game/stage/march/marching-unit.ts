import { BattleHeroECSCom } from '#app/game/battle/replay/units/battle-hero-ecs-com';
import { type SoldierAni, SoldierAniPlayAction } from '#app/unit-ani/soldier-ani';
import { ECSEntity } from '#framework/ecs/ecs-entity';
import { Component } from '#platform/ui/component';
import { Tween } from '#platform/ui/tween';

/** Milliseconds that those stand still of whom one has struck the other. */
export const stopTime = 80;

interface Walk {
  /** Seen from his place; where he is now without it. */
  from?: number;
  to: number;
  /** Milliseconds. */
  time: number;
  onArrive?: () => void;
}

/** One who runs in the march, or towards it. He has a body only while he can be seen. */
export abstract class MarchingUnit extends ECSEntity {
  readonly view: BattleHeroECSCom;

  /**
   * @param slot - his place, with the parts `pos` between his feet and `di` on the ground
   * @param isLeft - whether he belongs to the own team, which looks to the right
   */
  constructor(
    id: string,
    protected readonly slot: Component,
    private readonly isLeft: boolean,
  ) {
    super(id);
    this.view = this.addCom(new BattleHeroECSCom(undefined, slot.tm('di')));
    slot.tm('pos', Component).addChild(this.view.armyHeroCom);
    this.view.showDie();
  }

  get isShown(): boolean {
    return this.view.diCom.visible;
  }

  /** How far his place is to the right of somebody else's. */
  distanceTo({ slot }: MarchingUnit): number {
    return this.slot.x - slot.x;
  }

  protected show(body: SoldierAni | undefined): void {
    this.view.resetAni();
    if (body) this.view.setHeroAni(body, 0, 0, this.isLeft);
    this.view.showLive();
    this.view.playHeroActionAuto(SoldierAniPlayAction.move);
  }

  hide(): void {
    Tween.kill(this);
    this.view.resetAni();
    this.view.showDie();
  }

  protected walk({ from = this.view.armyHeroCom.x, to, time, onArrive }: Walk): void {
    Tween.kill(this);
    const { armyHeroCom } = this.view;
    armyHeroCom.x = from;
    Tween.to(from, to, time / 1000, {
      target: this,
      ease: 'linear',
      onStep: x => {
        armyHeroCom.x = x;
      },
      onEnd: onArrive,
    });
  }

  override destroy(): void {
    Tween.kill(this);
    super.destroy();
  }
}
