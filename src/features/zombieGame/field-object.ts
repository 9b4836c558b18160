import { FieldUnit } from '#app/game/small-game/field-unit';
import type { LaneRecord } from '#app/ref/rows/zombie-game';
import type { Component } from '#platform/ui/component';
import { middleOf, playerMargin } from './field';
import type { BattleDataZombieGame } from './zombie-battle';

/** Initial lower edge, above the visible field. */
const initialFoot = -30;
/** Pixels in front of its lower edge in which it touches the player. */
const reach = 30;
/** Pixels behind the player at which it has left the field and is removed. */
const removalDistance = playerMargin + 40;

/** Anything that moves towards the player on a lane. */
export abstract class ZombieGameObject extends FieldUnit {
  constructor(
    parent: Component,
    protected readonly record: LaneRecord | undefined,
    protected readonly row: number,
    protected readonly lane: number,
    protected readonly battle: BattleDataZombieGame,
    url: string,
  ) {
    super(parent, url);
    this.com.alpha = 1;
    this.com.setPosition(middleOf(lane) - this.com.width / 2, initialFoot - this.com.height);
  }

  /** Lower edge in the field's coordinates. */
  get foot(): number {
    return this.com.y + this.com.height;
  }

  get middle(): number {
    return this.com.x + this.com.width / 2;
  }

  override update(elapsed: number): void {
    if (!this.battle.isRunning) return;
    this.move(elapsed / 1000);
    const ahead = this.foot - (this.field.height - playerMargin);
    if (ahead > -reach && ahead < this.depth && this.isInWay) this.meet();
    if (!this.die && ahead > removalDistance + this.depth) this.destroy();
  }

  /** How far it extends back from its lower edge. */
  protected get depth(): number {
    return 50;
  }

  /** Whether the player would run into it. */
  protected get isInWay(): boolean {
    return this.battle.player?.lane === this.lane;
  }

  protected abstract move(seconds: number): void;

  /** Called on every frame while the player touches it. */
  protected abstract meet(): void;
}
