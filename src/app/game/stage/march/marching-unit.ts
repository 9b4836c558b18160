import { BattleHeroECSCom } from '#app/game/battle/replay/units/battle-hero-ecs-com';
import { type SoldierAni, SoldierAniPlayAction } from '#app/unit-ani/soldier-ani';
import { ECSEntity } from '#framework/ecs/ecs-entity';
import { Component } from '#platform/ui/component';
import { Tween } from '#platform/ui/tween';

/** Milliseconds that hero and enemy pause when one hits the other. */
export const stopTime = 80;

interface Walk {
  /** Start position relative to the slot. Default: the current position. */
  from?: number;
  to: number;
  /** In milliseconds. */
  time: number;
  onArrive?: () => void;
}

/** Base class of heroes and enemies in the march. Their animation only exists while they are visible. */
export abstract class MarchingUnit extends ECSEntity {
  readonly view: BattleHeroECSCom;

  /**
   * @param slot - component with the parts `pos` for the unit and `di` for the ground below it
   * @param isLeft - whether the unit belongs to the player's team, which faces right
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

  /** Returns the horizontal distance to another unit's slot; negative if that is further right. */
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
